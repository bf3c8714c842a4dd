import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';

import { expectAnyPress } from '@/app/navigation/quickPresses';
import { TextInput, useSender } from '@/Common/forms';
import { useNoWayBack } from '@/Common/useNoWayBack';
import { Button } from '@/design/Button';
import { BodyText } from '@/design/text';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';
import { tellSavedAfterAll } from '@/state';

import { SubmissionError } from '../../cancel/SubmissionError';
import { getName } from '../../gateway/records';
import { leadToTalk } from '../../talkState';
import { type BookingDetails, bookings, getDrafts, tellBooking } from './book';
import { BookingHelp } from './BookingHelp';
import { ConfirmationButtonView } from './ConfirmationButtonView';
import { describeFailure } from './describeFailure';

const MAX_LENGTH = 1000;
/** How long the confirmation can be read before Talk comes. In milliseconds. */
const CONFIRMATION_TIME = 2000;

/** Books, with a message to the practitioner. Whoever has left it is told by a toast how that ended. */
export const RequestMessageForm = (details: BookingDetails) => {
  const { t } = useTranslation('talk');
  const navigation = useNavigation();
  const { practitioner, selectedSlot } = details;
  const [message, setMessage] = useState(() => getDrafts().get(practitioner.id) ?? '');
  const [status, setStatus] = useState<'open' | 'booked' | 'read'>('open');
  const {
    submit,
    isSending,
    message: failure,
  } = useSender(bookings, { onFailure: (error) => describeFailure(error, details.user.id) });
  const isTooLong = message.length > MAX_LENGTH;

  const successText = t(selectedSlot ? 'booking_flow.button.booking_success' : 'session.request_sent.title');

  useNoWayBack(isSending);
  // From a booking the only way is on.
  usePreventRemove(status === 'booked', () => setStatus('read'));

  const write = (text: string) => {
    getDrafts().set(practitioner.id, text);
    setMessage(text);
  };

  const book = async () => {
    const booked = await submit({ ...details, message });
    if (!booked) return;
    setMessage(booked.message);
    setStatus('booked');
    const isThisOne = booked.practitioner.id === practitioner.id && booked.selectedSlot?.start === selectedSlot?.start;
    if (!isThisOne || !navigation.isFocused()) tellBooking(booked);
    // The practitioner has got an earlier press's words.
    else if (booked.message !== message) tellSavedAfterAll();
  };

  const openTalk = useEffectEvent(() => leadToTalk(navigation.getParent()));
  useEffect(() => {
    if (status === 'read') openTalk();
    if (status !== 'booked') return undefined;
    const timer = setTimeout(() => {
      // Whoever has opened something else above it stays there.
      if (!navigation.isFocused()) return;
      expectAnyPress();
      setStatus('read');
    }, CONFIRMATION_TIME);
    return () => clearTimeout(timer);
  }, [status, navigation]);

  return (
    <>
      <TextInput
        autoCapitalize="none"
        editable={status === 'open' && !isSending}
        error={isTooLong ? `Max ${MAX_LENGTH} characters` : undefined}
        label={t('booking_flow.practitioner_request.label')}
        multiline
        onBlur={() => undefined}
        onChangeText={write}
        placeholder={t('booking_flow.practitioner_request.message_placeholder')}
        style={styles.message}
        testID="practitioner-request-message"
        validateOnBlur
        value={message}
      />
      <BodyText sizes={[FontSizes.fontSize12]}>
        {t('booking_flow.emergency_text', { practitionerName: getName(practitioner) })}
      </BodyText>
      {failure && <SubmissionError message={failure.title} />}
      <BookingHelp />
      {status === 'open' ? (
        <Button
          disabled={isTooLong}
          loading={isSending}
          onPress={book}
          testID="practitioner-booking-submit-button"
          title={t('booking_flow.button.confirm')}
        />
      ) : (
        <ConfirmationButtonView title={successText} />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  message: { minHeight: 120 },
});

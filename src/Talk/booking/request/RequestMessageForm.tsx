import { CommonActions, useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';

import { logException } from '@/app/logging';
import { expectAnyPress } from '@/app/navigation/quickPresses';
import { RouteName } from '@/app/navigation/routeNames';
import { TextInput } from '@/Common/forms';
import { Button } from '@/design/Button';
import { BodyText } from '@/design/text';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

import { SubmissionError } from '../../cancel/SubmissionError';
import { getName } from '../../gateway/records';
import { useOneAtATime } from '../../hooks/useOneAtATime';
import { createTalkState } from '../../talkState';
import { book, type Booking, createBookingSender } from './book';
import { BookingHelp } from './BookingHelp';
import { ConfirmationButtonView } from './ConfirmationButtonView';

const MAX_LENGTH = 1000;
/** How long the confirmation can be read before Talk comes. In milliseconds. */
const CONFIRMATION_TIME = 2000;

/** Books, with a message to the practitioner. */
export const RequestMessageForm = ({ practitioner, selectedSlot, user }: Omit<Booking, 'message'>) => {
  const { t } = useTranslation('talk');
  const navigation = useNavigation();
  const [message, setMessage] = useState('');
  const [status, setStatus] = useState<'open' | 'sending' | 'failed' | 'booked' | 'read'>('open');
  const [sendBooking] = useState(createBookingSender);
  const isTooLong = message.length > MAX_LENGTH;

  const isBooked = status === 'booked' || status === 'read';

  // Whoever left now wouldn't learn how it went, and might book again. From a booking the only way is on.
  usePreventRemove(status === 'sending' || status === 'booked', () => {
    if (status === 'booked') setStatus('read');
  });

  const submit = useOneAtATime(async () => {
    setStatus('sending');
    try {
      await book({ practitioner, selectedSlot, message, user }, sendBooking);
      setStatus('booked');
    } catch (error) {
      logException(error);
      setStatus('failed');
    }
  });

  const openTalk = useEffectEvent(() =>
    navigation.getParent()?.dispatch(
      CommonActions.reset({
        index: 0,
        routes: [
          {
            name: RouteName.AppMain,
            params: { assumeSuccessfulTalkAuthCheck: true },
            state: createTalkState(RouteName.Talk),
          },
        ],
      }),
    ),
  );
  useEffect(() => {
    if (status === 'read') openTalk();
    if (status !== 'booked') return undefined;
    const timer = setTimeout(() => {
      expectAnyPress();
      setStatus('read');
    }, CONFIRMATION_TIME);
    return () => clearTimeout(timer);
  }, [status]);

  return (
    <>
      <TextInput
        autoCapitalize="none"
        editable={status === 'open' || status === 'failed'}
        error={isTooLong ? `Max ${MAX_LENGTH} characters` : undefined}
        label={t('booking_flow.practitioner_request.label')}
        multiline
        onBlur={() => undefined}
        onChangeText={setMessage}
        placeholder={t('booking_flow.practitioner_request.message_placeholder')}
        style={styles.message}
        testID="practitioner-request-message"
        validateOnBlur
        value={message}
      />
      <BodyText sizes={[FontSizes.fontSize12]}>
        {t('booking_flow.emergency_text', { practitionerName: getName(practitioner) })}
      </BodyText>
      {status === 'failed' && <SubmissionError message={t('booking_flow.submission_error')} />}
      <BookingHelp />
      {isBooked ? (
        <ConfirmationButtonView title={t('booking_flow.button.booking_success')} />
      ) : (
        <Button
          disabled={isTooLong}
          loading={status === 'sending'}
          onPress={submit}
          testID="practitioner-booking-submit-button"
          title={t('booking_flow.button.confirm')}
        />
      )}
    </>
  );
};

const styles = StyleSheet.create({
  message: { minHeight: 120 },
});

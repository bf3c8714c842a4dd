import { CommonActions, useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';

import { logException } from '@/app/logging';
import { expectAnyPress } from '@/app/navigation/quickPresses';
import { RouteName } from '@/app/navigation/routeNames';
import { TextInput } from '@/Common/forms';
import { Button } from '@/design/Button';
import { BodyText } from '@/design/text';
import { showToast } from '@/design/Toast';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

import { SubmissionError } from '../../cancel/SubmissionError';
import { getName } from '../../gateway/records';
import { useOneAtATime } from '../../hooks/useOneAtATime';
import { createTalkState } from '../../talkState';
import { type BookingDetails, prepareBooking } from './book';
import { BookingHelp } from './BookingHelp';
import { ConfirmationButtonView } from './ConfirmationButtonView';

const MAX_LENGTH = 1000;
/** How long the confirmation can be read before Talk comes. In milliseconds. */
const CONFIRMATION_TIME = 2000;

/** What wasn't sent yet, by who writes to whom. It outlives the form, until somebody is booked. */
const drafts = new Map<string, string>();

/** Books, with a message to the practitioner. Whoever has left it is told by a toast how that ended. */
export const RequestMessageForm = (details: BookingDetails) => {
  const { t } = useTranslation('talk');
  const navigation = useNavigation();
  const draftKey = [details.user.id, details.practitioner.id].join();
  const [message, setMessage] = useState(drafts.get(draftKey) ?? '');
  const [status, setStatus] = useState<'open' | 'sending' | 'failed' | 'booked' | 'read'>('open');
  const [book] = useState(() => prepareBooking(details));
  const isTooLong = message.length > MAX_LENGTH;

  const isBooked = status === 'booked' || status === 'read';
  const successText = t(details.selectedSlot ? 'booking_flow.button.booking_success' : 'session.request_sent.title');

  // From a booking the only way is on.
  usePreventRemove(status === 'booked', () => setStatus('read'));

  const write = (text: string) => {
    drafts.set(draftKey, text);
    setMessage(text);
  };

  const submit = useOneAtATime(async () => {
    setStatus('sending');
    // Those that are written from now on belong to other bookings.
    drafts.clear();
    try {
      setMessage(await book(message, navigation.isFocused));
      setStatus('booked');
      if (!navigation.isFocused()) showToast({ text: successText });
    } catch (error) {
      logException(error);
      if (!drafts.has(draftKey)) drafts.set(draftKey, message);
      setStatus('failed');
      if (!navigation.isFocused()) showToast({ type: 'error', text: t('booking_flow.submission_error') });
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
        editable={status === 'open' || status === 'failed'}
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
        {t('booking_flow.emergency_text', { practitionerName: getName(details.practitioner) })}
      </BodyText>
      {status === 'failed' && <SubmissionError message={t('booking_flow.submission_error')} />}
      <BookingHelp />
      {isBooked ? (
        <ConfirmationButtonView title={successText} />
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

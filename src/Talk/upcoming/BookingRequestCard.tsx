import { useState } from 'react';
import { StyleSheet } from 'react-native';

import { Card } from '@/design/Card';
import { Touchable } from '@/design/pressables';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

import { CancelEventRequestModal } from '../cancel/CancelEventRequestModal';
import type { EventData } from '../meeting/getEventData';
import { SessionCardHeading } from './SessionCardHeading';
import { RequestSentText } from './RequestSentText';

export const BookingRequestCard = ({ id, data }: { id: string; data: EventData }) => {
  const { t } = useTranslation('talk');
  const { text } = useTheme().colors;
  const [isCancelling, setIsCancelling] = useState(false);

  return (
    <Card style={styles.card}>
      <SessionCardHeading data={data}>
        <Touchable
          accessibilityLabel={t('session.cancel_session_request.accessibility_label.cancel_session_request')}
          onPress={() => setIsCancelling(true)}
          style={styles.cancel}
          testID="cancel-session-request-button"
        >
          <BodyText color={text.link} sizes={[FontSizes.fontSize14]}>
            {t('session.cancel_session_request.button.cancel')}
          </BodyText>
        </Touchable>
      </SessionCardHeading>
      <RequestSentText data={data} />
      <CancelEventRequestModal eventRequestId={id} isOpen={isCancelling} setIsOpen={setIsCancelling} />
    </Card>
  );
};

const styles = StyleSheet.create({
  card: { gap: 16, padding: 16 },
  cancel: { alignItems: 'flex-end', minWidth: 48, minHeight: 48, padding: 12 },
});

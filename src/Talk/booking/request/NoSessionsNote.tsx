import { StyleSheet } from 'react-native';

import { Alert } from '@/design/Alert';
import { useTranslation } from '@/localisation';

import { useGetSessionsRemaining } from '../../hooks/useGetSessionsRemaining';

/**
 * Nobody should first write about what troubles them and then hear that it can't be booked. They may still try: the service
 * decides.
 */
export const NoSessionsNote = () => {
  const { t } = useTranslation('talk');
  const { hasUsedUpSessions, loading } = useGetSessionsRemaining();

  if (!hasUsedUpSessions || loading) return null;
  return (
    <Alert outerStyle={styles.note} title={t('onboarding_notification.session_limits', { count: 0 })} variant="info" />
  );
};

const styles = StyleSheet.create({ note: { marginBottom: 16 } });

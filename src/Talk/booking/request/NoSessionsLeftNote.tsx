import { StyleSheet } from 'react-native';

import { Alert } from '@/design/Alert';
import { useTranslation } from '@/localisation';

import { useGetSessionsRemaining } from '../../hooks/useGetSessionsRemaining';

/**
 * Warns a user who has no sessions left. The user can still submit the booking, because the service decides whether to
 * accept it.
 */
export const NoSessionsLeftNote = () => {
  const { t } = useTranslation('talk');
  const { hasUsedUpSessions, loading } = useGetSessionsRemaining();

  if (!hasUsedUpSessions || loading) return null;
  return (
    <Alert outerStyle={styles.note} title={t('onboarding_notification.session_limits', { count: 0 })} variant="info" />
  );
};

const styles = StyleSheet.create({ note: { marginBottom: 16 } });

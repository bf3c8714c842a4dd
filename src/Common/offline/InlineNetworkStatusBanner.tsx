import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTranslation } from '@/localisation';

import { StatusBanner } from './StatusBanner';
import { useOfflineStatus } from './useOfflineStatus';

/** Shows a banner below its children while the app is offline. For screens that also work offline. */
export const InlineNetworkStatusBanner = ({ children }: PropsWithChildren) => {
  const { t } = useTranslation('shared');

  return (
    <View style={styles.filling}>
      {children}
      <StatusBanner title={t('offline_status_banner.title')} visible={useOfflineStatus()} />
    </View>
  );
};

const styles = StyleSheet.create({ filling: { flex: 1 } });

import { useNavigation } from '@react-navigation/native';
import { useMemo, useState, useSyncExternalStore } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { type ChatDraft, FeatureUnavailable, useAssistantSupport } from '@/Assistant';
import { contentContainerStyle } from '@/design/ContentContainer';
import { useTranslation } from '@/localisation';
import { network } from '@/platform/network';

import { MainNavHeader } from '../header/MainNavHeader';
import { later } from './later';
import { ModularHomeScreen } from './ModularHomeScreen';
import { createModularHomeNavigationHandlers, type HomeNavigation } from './navigationHandlers';

const DownloadsView = later.screen((parts) => parts.DownloadsView);

const notices = { failed: 'something_went_wrong', unsupported: 'non_supported_app_version' } as const;

const OfflineHome = () => {
  const navigation = useNavigation<HomeNavigation>();
  const { onNavigateToolItem } = useMemo(() => createModularHomeNavigationHandlers(navigation), [navigation]);

  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <ScrollView contentContainerStyle={styles.downloads}>
        <DownloadsView navigation={navigation} onNavigateToolItem={onNavigateToolItem} />
      </ScrollView>
    </SafeAreaView>
  );
};

/** Asks anew when the connection is back. */
const ConnectedHome = ({ draft }: { draft: ChatDraft }) => {
  const { t } = useTranslation('assistant');
  const { support, askAgain } = useAssistantSupport();

  if (support === 'supported') return <ModularHomeScreen draft={draft} />;
  return (
    <SafeAreaView style={styles.screen}>
      {support === 'loading' ? (
        <FeatureUnavailable isLoading />
      ) : (
        <>
          <MainNavHeader style={styles.header} />
          <FeatureUnavailable
            hideLeaveButton
            onTryAgain={support === 'failed' ? askAgain : undefined}
            subtitle={t(`${notices[support]}.subtitle`)}
            title={t(`${notices[support]}.title`)}
          />
        </>
      )}
    </SafeAreaView>
  );
};

/** Home, or what there is without a connection, or why there is none. */
export const ModularHomeScreenWrapper = () => {
  const { isConnected } = useSyncExternalStore(network.onChange, network.current);
  // What somebody is writing must not go with the connection.
  const [draft, setDraft] = useState('');

  return isConnected ? <ConnectedHome draft={{ initialText: draft, onLeave: setDraft }} /> : <OfflineHome />;
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  downloads: { ...contentContainerStyle, flexGrow: 1, paddingTop: 32 },
  header: { marginTop: 14, marginHorizontal: 20, marginBottom: -10 },
});

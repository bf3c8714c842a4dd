import { useNavigation } from '@react-navigation/native';
import { useSyncExternalStore } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { AssistantVersionNotice, useAssistantAvailability } from '@/Assistant';
import { contentContainerStyle } from '@/design/ContentContainer';
import { network } from '@/platform/network';

import { MainNavHeader } from '../header/MainNavHeader';
import { lazyHomeComponents } from './lazyHomeComponents';
import { ModularHomeScreen } from './ModularHomeScreen';
import { createModularHomeNavigationHandlers, type HomeNavigation } from './navigationHandlers';

const DownloadsView = lazyHomeComponents.createScreen((parts) => parts.DownloadsView);

const OfflineHome = () => {
  const navigation = useNavigation<HomeNavigation>();
  const { onNavigateToolItem } = createModularHomeNavigationHandlers(navigation);

  return (
    <SafeAreaView edges={['top', 'left', 'right']} style={styles.screen}>
      <ScrollView contentContainerStyle={styles.downloads}>
        <DownloadsView navigation={navigation} onNavigateToolItem={onNavigateToolItem} />
      </ScrollView>
    </SafeAreaView>
  );
};

/** Shows the normal Home tab, or a notice if the AI coach doesn't support this version of the app. */
const ConnectedHome = () => {
  const assistant = useAssistantAvailability();

  if (assistant.availability === 'supported') return <ModularHomeScreen />;
  return (
    <SafeAreaView style={styles.screen}>
      {assistant.availability !== 'loading' && <MainNavHeader style={styles.header} />}
      <AssistantVersionNotice assistant={assistant} hideLeaveButton />
    </SafeAreaView>
  );
};

/** Shows the Home tab, which contains only the downloads while the device is offline. */
export const ModularHomeScreenWrapper = () => {
  const { isConnected } = useSyncExternalStore(network.onChange, network.current);

  return isConnected ? <ConnectedHome /> : <OfflineHome />;
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  downloads: { ...contentContainerStyle, flexGrow: 1, paddingTop: 32 },
  header: { marginTop: 14, marginHorizontal: 20, marginBottom: -10 },
});

import { StyleSheet, View } from 'react-native';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';

import { readingStyle } from '@/design/ContentContainer';
import { useTheme } from '@/design/theme';

import { HeaderButtons } from '../../components/notices/HeaderButtons';
import { ChatScreen } from './ChatScreen';
import { SupportNotice } from './SupportNotice';
import { useAssistantSupport } from './useAssistantSupport';

/** Below the input, and enough for an iPhone's bar. The buttons of some Android phones take more. */
const ROOM_BELOW = 24;

/** The chat, or why there is none. */
export const ChatScreenVersionWrapper = () => {
  const { primary } = useTheme().colors.background;
  const { bottom } = useSafeAreaInsets();
  const assistant = useAssistantSupport();
  const isSupported = assistant.support === 'supported';

  return (
    <SafeAreaView
      edges={isSupported ? ['left', 'right'] : undefined}
      style={[styles.screen, { backgroundColor: primary }]}
    >
      {isSupported && (
        <View style={[styles.chat, { paddingBottom: Math.max(0, bottom - ROOM_BELOW) }]}>
          <ChatScreen />
        </View>
      )}
      {assistant.support === 'loading' && <HeaderButtons includeAboutButton={false} top={0} />}
      <SupportNotice assistant={assistant} />
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  chat: { ...readingStyle, flex: 1 },
});

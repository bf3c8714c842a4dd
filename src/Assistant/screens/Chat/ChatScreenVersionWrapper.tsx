import { StyleSheet, View } from 'react-native';
import { SafeAreaView, useSafeAreaInsets } from 'react-native-safe-area-context';

import { readableWidthStyle } from '@/design/ContentContainer';
import { useTheme } from '@/design/theme';

import { HeaderButtons } from '../../components/notices/HeaderButtons';
import { ChatScreen } from './ChatScreen';
import { AssistantVersionNotice } from './AssistantVersionNotice';
import { useAssistantAvailability } from './useAssistantAvailability';

/**
 * Height of the margin below the chat input. Extra padding is only needed for Android navigation bars that are higher
 * than this margin.
 */
const INPUT_BOTTOM_MARGIN = 24;

/** Shows the chat, or a notice if the AI coach doesn't support this version of the app. */
export const ChatScreenVersionWrapper = () => {
  const { primary } = useTheme().colors.background;
  const { bottom } = useSafeAreaInsets();
  const assistant = useAssistantAvailability();
  const isSupported = assistant.availability === 'supported';

  return (
    <SafeAreaView
      edges={isSupported ? ['left', 'right'] : undefined}
      style={[styles.screen, { backgroundColor: primary }]}
    >
      {isSupported && (
        <View style={[styles.chat, { paddingBottom: Math.max(0, bottom - INPUT_BOTTOM_MARGIN) }]}>
          <ChatScreen />
        </View>
      )}
      {assistant.availability === 'loading' && <HeaderButtons includeAboutButton={false} top={0} />}
      <AssistantVersionNotice assistant={assistant} />
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  chat: { ...readableWidthStyle, flex: 1 },
});

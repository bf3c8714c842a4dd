import { StyleSheet, View } from 'react-native';

import { ChatbotKey, ChatInput, useConversationHistory } from '@/Assistant';
import { readableWidthStyle } from '@/design/ContentContainer';
import { LinearGradient } from '@/design/LinearGradient';
import { useTheme } from '@/design/theme';

/** Chat input at the bottom of the Home tab. A gradient fades out the page behind the input. */
export const QiroFooter = () => {
  const { primary } = useTheme().colors.background;
  const conversation = useConversationHistory({ initialChunkSize: 0 });

  return (
    <View style={styles.footer}>
      <LinearGradient
        aria-hidden
        end={[1, 0.5]}
        start={[1, 1]}
        stops={[
          { at: 0.6, color: primary },
          { at: 1, color: primary, opacity: 0 },
        ]}
        style={styles.fade}
      />
      <View style={styles.input}>
        <ChatInput
          addMessageSource="modular-home-chat-input"
          canSubmit={conversation.canSubmit}
          chatModelId={ChatbotKey.default}
          navigateToChatLUI
          onSubmit={conversation.addMessageWithTransparencyCheck}
        />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  // Lets the user press the parts of the page that are visible beside the chat input.
  footer: { position: 'absolute', right: 0, bottom: 0, left: 0, pointerEvents: 'box-none' },
  fade: { position: 'absolute', right: 0, bottom: 0, left: 0, height: 80, pointerEvents: 'none' },
  input: { ...readableWidthStyle, paddingVertical: 10, paddingHorizontal: 22, pointerEvents: 'box-none' },
});

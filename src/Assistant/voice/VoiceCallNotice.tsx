import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { LeaveChatButton } from './CallButton';
import { VoiceLayout } from './VoiceLayout';

/** Shows an error or a loading indicator before a voice call, with a button to leave. */
export const VoiceCallNotice = ({ children, onLeaveChat }: PropsWithChildren<{ onLeaveChat: () => void }>) => (
  <VoiceLayout>
    <View style={styles.notice}>{children}</View>
    <View style={styles.button}>
      <LeaveChatButton onPress={onLeaveChat} />
    </View>
  </VoiceLayout>
);

const styles = StyleSheet.create({
  notice: { flex: 1, justifyContent: 'center' },
  button: { alignItems: 'flex-end' },
});

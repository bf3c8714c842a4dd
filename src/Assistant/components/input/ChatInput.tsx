import { memo, useRef, useState } from 'react';
import { StyleSheet, type TextInput as PlatformTextInput, View } from 'react-native';

import { useAccessibilityService } from '@/design/accessibility';
import { createFontStyle } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes, LineHeights } from '@/design/tokens';
import { useTranslation } from '@/localisation';
import { TextInput } from '@/platform/textInput';

import { getDrafts } from '../../state/drafts';
import { ChatButton, type ChatButtonProps } from './ChatButton';

/** Above and below the field. */
export const CHAT_INPUT_INNER_CONTAINER_VERTICAL_PADDING = 12;

const MAX_HEIGHT = 120;
/** That of two lines, with the space around them. */
const MULTILINE_HEIGHT = 40 + 2 * CHAT_INPUT_INNER_CONTAINER_VERTICAL_PADDING;

interface Props extends Omit<ChatButtonProps, 'field' | 'isEmpty' | 'takeText'> {
  placeholder?: string;
  accessibilityLabel?: string;
}

/** Where one writes to the coach, or starts a call while nothing is written. */
export const ChatInput = memo(function ChatInput({ placeholder, accessibilityLabel, ...buttonProps }: Props) {
  const { addMessageSource } = buttonProps;
  const { t } = useTranslation('assistant');
  const { colors, typography } = useTheme();
  const { isBoldTextEnabled } = useAccessibilityService();
  const [text, setText] = useState(() => getDrafts().get(addMessageSource) ?? '');
  const [contentHeight, setContentHeight] = useState(0);
  const field = useRef<PlatformTextInput>(null);

  // For the button, which would be drawn again with each letter if it were given the text.
  const written = useRef(text);
  const write = (newText: string) => {
    written.current = newText;
    setText(newText);
    getDrafts().set(addMessageSource, newText);
  };
  const takeText = () => {
    const taken = written.current;
    write('');
    return taken;
  };

  // A browser doesn't report the height of a field that was emptied.
  const isMultiline = text !== '' && contentHeight >= MULTILINE_HEIGHT;

  return (
    <View
      style={[
        styles.container,
        {
          borderRadius: isMultiline ? 12 : 32,
          backgroundColor: colors.assistant.input.background,
          boxShadow: `0 16px 32px ${colors.boxShadow}`,
        },
      ]}
    >
      <TextInput
        accessibilityLabel={accessibilityLabel ?? t('chat.input.label')}
        multiline
        onChangeText={write}
        onContentSizeChange={({ nativeEvent }) => setContentHeight(nativeEvent.contentSize.height)}
        placeholder={placeholder ?? t('chat.input.placeholder')}
        placeholderTextColor={colors.text.placeholder}
        ref={field}
        selectionColor={colors.border.secondary}
        style={[
          styles.field,
          createFontStyle({
            size: FontSizes.fontSize16,
            weight: typography.fontWeights.regular,
            isBoldTextEnabled,
          }),
          { color: colors.text.primary, fontFamily: typography.bodyText.fontFamily },
        ]}
        value={text}
      />
      <ChatButton {...buttonProps} field={field} isEmpty={!text} takeText={takeText} />
    </View>
  );
});

const styles = StyleSheet.create({
  container: { flexDirection: 'row', alignItems: 'center', width: '100%', maxHeight: MAX_HEIGHT },
  // The space around the text belongs to the field, so that a tap there is one on the field.
  field: {
    flex: 1,
    minWidth: 0,
    maxHeight: MAX_HEIGHT,
    paddingVertical: CHAT_INPUT_INNER_CONTAINER_VERTICAL_PADDING,
    paddingLeft: 20,
    paddingRight: 16,
    // The caret tells where one is. A browser's ring would cut through the frame.
    outlineStyle: 'solid',
    outlineWidth: 0,
    lineHeight: LineHeights.lineHeight20,
  },
});

import { useNavigation } from '@react-navigation/native';
import { memo, useCallback, useEffect, useLayoutEffect, useState } from 'react';
import { StyleSheet, type TextInputContentSizeChangeEvent, View } from 'react-native';

import { shieldFromQuickPress } from '@/app/navigation/quickPresses';
import { RouteName } from '@/app/navigation/routeNames';
import { useAccessibilityService } from '@/design/accessibility';
import { QiroArrow, QiroVoiceIcon } from '@/design/icons';
import { createFontStyle } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes, LineHeights } from '@/design/tokens';
import { useTranslation } from '@/localisation';
import { device } from '@/platform/device';
import { permissions } from '@/platform/permissions';
import { TextInput } from '@/platform/textInput';
import { useUserEntitlements } from '@/Services/entitlements';

import type { ChatbotKey } from '../../__generated__/client/vocabulary';
import { getDrafts } from '../../state/drafts';
import type { NewMessage } from '../../state/messages';
import { useShowVoiceDisclaimer } from '../../voiceDisclaimerTiming';
import { RoundButton } from './RoundButton';

/** Above and below the field. */
export const CHAT_INPUT_INNER_CONTAINER_VERTICAL_PADDING = 12;

const MAX_HEIGHT = 120;
/** That of two lines, with the space around them. */
const MULTILINE_HEIGHT = 40 + 2 * CHAT_INPUT_INNER_CONTAINER_VERTICAL_PADDING;

const useCanRecord = (isWanted: boolean) => {
  const [canRecord, setCanRecord] = useState(true);

  useEffect(() => {
    if (!isWanted) return;
    permissions.check(['microphone']).then(
      ({ microphone }) => setCanRecord(microphone !== 'unavailable'),
      () => undefined,
    );
  }, [isWanted]);

  return canRecord;
};

interface Props {
  onSubmit: (message: NewMessage, source: string, chatModelId?: ChatbotKey) => void;
  /** Says in analytics where the message was written. */
  addMessageSource: string;
  canSubmit: boolean;
  placeholder?: string;
  accessibilityLabel?: string;
  /** Whoever writes elsewhere is taken to the chat. */
  navigateToChatLUI?: boolean;
  chatModelId?: ChatbotKey;
}

/** Where one writes to the coach, or starts a call while nothing is written. */
export const ChatInput = memo(function ChatInput({
  onSubmit,
  addMessageSource,
  canSubmit,
  placeholder,
  accessibilityLabel,
  navigateToChatLUI = false,
  chatModelId,
}: Props) {
  const { t } = useTranslation('assistant');
  const navigation = useNavigation();
  const { colors, typography } = useTheme();
  const { isBoldTextEnabled } = useAccessibilityService();
  const { qiroVoice } = useUserEntitlements().entitlements;
  const canRecord = useCanRecord(qiroVoice);
  const { shouldShowVoiceDisclaimer } = useShowVoiceDisclaimer();
  const [text, setText] = useState(() => getDrafts().get(addMessageSource) ?? '');
  const [contentHeight, setContentHeight] = useState(0);

  useEffect(() => void getDrafts().set(addMessageSource, text), [addMessageSource, text]);

  // A browser lays out the page and measures the field again whenever it gets another function.
  const keepHeight = useCallback(
    ({ nativeEvent }: TextInputContentSizeChangeEvent) => setContentHeight(nativeEvent.contentSize.height),
    [],
  );

  const openCoach = (params: ReactNavigation.RootParamList[typeof RouteName.AssistantNavigator]) =>
    navigation.navigate(RouteName.App, {
      screen: RouteName.AppMain,
      params: { screen: RouteName.AssistantNavigator, params },
    });

  const send = () => {
    const message: NewMessage = {
      id: device.uuid(),
      createdAt: new Date().toISOString(),
      content: text,
      type: 'text',
    };
    onSubmit(message, addMessageSource, chatModelId);
    setText('');
    device.dismissKeyboard();
    if (navigateToChatLUI) openCoach({ screen: RouteName.AssistantChat, params: { skipFollowUp: true } });
  };

  const startCall = () =>
    openCoach({ screen: shouldShowVoiceDisclaimer ? RouteName.AssistantVoiceDisclaimer : RouteName.AssistantVoice });

  const isVoiceOffered = qiroVoice && canRecord && !text && chatModelId !== 'onboarding';
  // One button takes the other's place.
  useLayoutEffect(shieldFromQuickPress, [isVoiceOffered]);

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
        onChangeText={setText}
        onContentSizeChange={keepHeight}
        placeholder={placeholder ?? t('chat.input.placeholder')}
        placeholderTextColor={colors.text.placeholder}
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
      {/* A screen reader that stands at the one must not press the other. */}
      {isVoiceOffered ? (
        <RoundButton
          accessibilityLabel={t('chat.voice_button.label')}
          disabled={!canSubmit}
          Icon={QiroVoiceIcon}
          key="call"
          onPress={startCall}
        />
      ) : (
        <RoundButton
          accessibilityLabel={t('chat.submit.label')}
          disabled={!canSubmit || !text}
          Icon={QiroArrow}
          key="send"
          onPress={send}
        />
      )}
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

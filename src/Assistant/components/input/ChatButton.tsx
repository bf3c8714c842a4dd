import { useNavigation } from '@react-navigation/native';
import { type RefObject, useEffect, useLayoutEffect, useState } from 'react';
import type { TextInput } from 'react-native';

import { shieldFromQuickPress } from '@/app/navigation/quickPresses';
import { RouteName } from '@/app/navigation/routeNames';
import { QiroArrow, QiroVoiceIcon } from '@/design/icons';
import { useTranslation } from '@/localisation';
import { device } from '@/platform/device';
import { permissions } from '@/platform/permissions';
import { leaveField } from '@/platform/textInput';
import { useUserEntitlements } from '@/Services/entitlements';

import type { ChatbotKey } from '../../__generated__/client/vocabulary';
import type { NewMessage } from '../../state/messages';
import { useShowVoiceDisclaimer } from '../../voiceDisclaimerTiming';
import { RoundButton } from './RoundButton';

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

export interface ChatButtonProps {
  field: RefObject<TextInput | null>;
  isEmpty: boolean;
  /** Gives what is written, and empties the field. */
  takeText: () => string;
  onSubmit: (message: NewMessage, source: string, chatModelId?: ChatbotKey) => void;
  /** Says in analytics where the message was written. */
  addMessageSource: string;
  canSubmit: boolean;
  /** Whoever writes elsewhere is taken to the chat. */
  navigateToChatLUI?: boolean;
  chatModelId?: ChatbotKey;
}

/** Sends what is written, or starts a call while nothing is. */
export const ChatButton = ({
  field,
  isEmpty,
  takeText,
  onSubmit,
  addMessageSource,
  canSubmit,
  navigateToChatLUI = false,
  chatModelId,
}: ChatButtonProps) => {
  const { t } = useTranslation('assistant');
  const navigation = useNavigation();
  const { qiroVoice } = useUserEntitlements().entitlements;
  const canRecord = useCanRecord(qiroVoice);
  const { shouldShowVoiceDisclaimer } = useShowVoiceDisclaimer();

  const openCoach = (params: ReactNavigation.RootParamList[typeof RouteName.AssistantNavigator]) =>
    navigation.navigate(RouteName.App, {
      screen: RouteName.AppMain,
      params: { screen: RouteName.AssistantNavigator, params },
    });

  const send = () => {
    const message: NewMessage = {
      id: device.uuid(),
      createdAt: new Date().toISOString(),
      content: takeText(),
      type: 'text',
    };
    onSubmit(message, addMessageSource, chatModelId);
    if (navigateToChatLUI) {
      device.dismissKeyboard();
      openCoach({ screen: RouteName.AssistantChat, params: { skipFollowUp: true } });
    } else {
      leaveField(field);
    }
  };

  const startCall = () =>
    openCoach({ screen: shouldShowVoiceDisclaimer ? RouteName.AssistantVoiceDisclaimer : RouteName.AssistantVoice });

  const isVoiceOffered = qiroVoice && canRecord && isEmpty && chatModelId !== 'onboarding';
  // One button takes the other's place.
  useLayoutEffect(shieldFromQuickPress, [isVoiceOffered]);

  // A screen reader that stands at the one must not press the other.
  return isVoiceOffered ? (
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
      disabled={!canSubmit || isEmpty}
      Icon={QiroArrow}
      key="send"
      onPress={send}
    />
  );
};

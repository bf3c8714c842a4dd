import { useQuery } from '@apollo/client/react';
import { useNavigation } from '@react-navigation/native';
import type { NativeStackScreenProps } from '@react-navigation/native-stack';
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { outside } from '@/app/navigation/outside';
import { RouteName } from '@/app/navigation/routeNames';
import { Alert } from '@/design/Alert';
import { Button, ButtonVariant } from '@/design/Button';
import { BubbleLoader } from '@/design/loaders';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { openHelpFolder } from '@/help';
import { findUrgentFolder } from '@/help/core';
import { Trans, useTranslation } from '@/localisation';
import { audioRooms } from '@/platform/audioRooms';
import { device } from '@/platform/device';
import { useUserEntitlements } from '@/Services/entitlements';

import type { AssistantParamList } from '../routes';
import { QIRO_HELP_FOLDER_QUERY } from './helpFolderQuery';
import { setupVoiceForegroundService } from './room/foregroundService';
import { VoiceRoomContainer } from './room/VoiceRoomContainer';
import { SettingsLink } from './SettingsLink';
import { useVoiceCallStages } from './useVoiceCallStages';
import { useVoicePermissions } from './useVoicePermissions';
import { VoiceNotice } from './VoiceNotice';

setupVoiceForegroundService();
audioRooms.setUp();

type Props = NativeStackScreenProps<AssistantParamList, 'AssistantVoice'>;

/** A call with the coach, and what comes before it. */
export const VoiceScreen = ({ navigation }: Props) => {
  const { t } = useTranslation('assistant');
  const app = useNavigation();
  const { secondary } = useTheme().colors.text;
  const permissions = useVoicePermissions();
  const { microphone } = permissions;
  const { stage, hasTalked, handleStart, prepare, handleError } = useVoiceCallStages(microphone === 'granted');
  const { tevoliHelp } = useUserEntitlements().entitlements;
  const urgentFolder = findUrgentFolder(useQuery(QIRO_HELP_FOLDER_QUERY).data?.helpContentRoot);

  const isRefused = microphone === 'blocked' || microphone === 'denied';
  const hasFailed = stage.name === 'failed' || permissions.hadError;

  /** The chat is opened anew, so that it loads what was said. */
  const leaveChat = () => {
    const chat = { name: RouteName.AssistantChat, params: { showVoiceFeedbackNotification: hasTalked } };
    // Another stack in its place would leave the call in the browser's history.
    navigation.reset({ ...navigation.getState(), index: 0, routes: [{ ...chat, key: device.uuid() }] });
  };

  const openHelp = () => {
    if (tevoliHelp) app.navigate(RouteName.App, { screen: RouteName.TevoliHelp });
    else openHelpFolder(app, urgentFolder);
  };

  const leave = useEffectEvent(leaveChat);
  useEffect(() => {
    // The ways back lead to the chat as it was before the call. An iPhone's swipe can't be led elsewhere.
    navigation.setOptions({ gestureEnabled: false });
    const stopWaiting = navigation.addListener('beforeRemove', (event) => {
      if (!['GO_BACK', 'POP'].includes(event.data.action.type)) return;
      event.preventDefault();
      leave();
    });
    // Nobody is listened to from behind another screen.
    const stopWatching = navigation.addListener('blur', () => leave());
    return () => {
      stopWaiting();
      stopWatching();
    };
  }, [navigation]);

  useEffect(() => {
    if (microphone === 'unavailable') navigation.popTo(RouteName.AssistantChat, undefined, { merge: true });
  }, [microphone, navigation]);

  if (isRefused) {
    return (
      <VoiceNotice onLeaveChat={leaveChat}>
        <Alert
          orientation="vertical"
          title={
            <Trans
              components={{
                settings_link: (
                  <SettingsLink i18nKey="voice.microphone_permissions.link" sizes={[FontSizes.fontSize16]} />
                ),
              }}
              i18nKey={`assistant:voice.microphone_permissions.${outside.hasSettings ? 'label' : 'label_without_link'}`}
            />
          }
          variant="error"
        />
      </VoiceNotice>
    );
  }
  if (hasFailed) {
    return (
      <VoiceNotice onLeaveChat={leaveChat}>
        <Alert
          orientation="vertical"
          outerStyle={styles.failure}
          title={t('voice.access_token.header')}
          variant="error"
        >
          <Button
            onPress={permissions.hadError ? permissions.retry : prepare}
            style={styles.retry}
            title={t('voice.access_token.retry_button.label')}
            variant={ButtonVariant.Outlined}
          />
        </Alert>
      </VoiceNotice>
    );
  }
  if (stage.name === 'calling') {
    return (
      <VoiceRoomContainer
        canStartForegroundService={permissions.canStayInBackground}
        onError={handleError}
        onHelpRequired={openHelp}
        onLeaveChat={leaveChat}
        onStart={handleStart}
        showHelpButton={tevoliHelp || Boolean(urgentFolder)}
        voiceAccessToken={stage.token}
      />
    );
  }
  return (
    <VoiceNotice onLeaveChat={leaveChat}>
      <View>
        <BubbleLoader bubbleColor={secondary} size={8} />
      </View>
    </VoiceNotice>
  );
};

const styles = StyleSheet.create({
  failure: { width: '75%', alignSelf: 'center' },
  retry: { marginTop: 16 },
});

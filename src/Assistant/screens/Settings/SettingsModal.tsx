import { type RouteProp, StackActions, useNavigation } from '@react-navigation/native';

import { RouteName } from '@/app/navigation/routeNames';
import { Broom, Feedback, Information } from '@/design/icons';
import { BubbleLoader } from '@/design/loaders';
import { useTheme } from '@/design/theme';
import { TransparentModal } from '@/design/TransparentModal';
import { COACH_SETTINGS_SURVEY_URL } from '@/env';
import { useTranslation } from '@/localisation';

import { useFeedbackSurvey } from '../../components/feedback/useFeedbackSurvey';
import { hasFeedbackSurveys } from '../../hasFeedbackSurveys';
import { useConversationHistory } from '../../hooks/useConversationHistory';
import type { AssistantFullScreenParamList } from '../../routes';
import { SettingsRow } from './SettingsRow';

interface Props {
  route: RouteProp<AssistantFullScreenParamList, 'AssistantSettings'>;
}

export const SettingsModal = ({ route }: Props) => {
  const { t, i18n } = useTranslation('assistant');
  const { text } = useTheme().colors;
  const navigation = useNavigation();
  const { messages } = useConversationHistory();
  const { openSurvey, isOpening } = useFeedbackSurvey(COACH_SETTINGS_SURVEY_URL);

  return (
    <TransparentModal accessibilityLabel={t('voice.microphone_permissions.link')}>
      {isOpening ? (
        <BubbleLoader bubbleColor={text.secondary} size={8} />
      ) : (
        <>
          <SettingsRow
            Icon={Information}
            label={t('modals.about_qiro.title')}
            onPress={() =>
              navigation.dispatch(StackActions.replace(RouteName.AssistantSettingsAbout, { canGoBack: true }))
            }
          />
          {hasFeedbackSurveys(i18n.language) && (
            <SettingsRow
              Icon={Feedback}
              label={t('modals.settings.feedback_button.label')}
              onPress={() => void openSurvey()}
            />
          )}
          {messages.length > 0 && (
            <SettingsRow
              Icon={Broom}
              isDestructive
              label={t('modals.settings.clear_chat_button.label')}
              onPress={() =>
                navigation.dispatch(StackActions.replace(RouteName.AssistantSettingsClearChat, route.params))
              }
            />
          )}
        </>
      )}
    </TransparentModal>
  );
};

import { type NavigationProp, type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { KeyboardAvoidingView } from '@/design/inputs';
import { useTranslation } from '@/localisation';

import { VoiceFeedbackNotification } from '../../components/feedback/VoiceFeedbackNotification';
import { hasFeedbackSurveys } from '../../hasFeedbackSurveys';
import type { AssistantParamList } from '../../routes';
import { ConversationView } from './ConversationView';

/** The conversation with the AI coach. After a voice call, a notification asks for feedback. */
export const ChatScreen = () => {
  const { setParams } = useNavigation<NavigationProp<AssistantParamList, 'AssistantChat'>>();
  const { params } = useRoute<RouteProp<AssistantParamList, 'AssistantChat'>>();
  const { language } = useTranslation().i18n;

  return (
    <KeyboardAvoidingView keyboardVerticalOffset={0} style={styles.screen}>
      {params?.showVoiceFeedbackNotification && hasFeedbackSurveys(language) && (
        <VoiceFeedbackNotification onDismiss={() => setParams({ showVoiceFeedbackNotification: false })} />
      )}
      <ConversationView />
    </KeyboardAvoidingView>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1 } });

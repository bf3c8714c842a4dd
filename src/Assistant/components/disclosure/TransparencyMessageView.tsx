import { useQuery } from '@apollo/client/react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

import { ASSISTANT_USER_QUERY } from '../../core';
import { EdgeFade } from '../../screens/Chat/EdgeFade';
import { AssistantIcon } from '../messages/AssistantIcon';
import { ConfirmationButton } from './ConfirmationButton';
import { QiroDisclaimer } from './QiroDisclaimer';

interface Props {
  handleAcknowledgeButtonPress: () => void;
}

/** AI disclosure that the user must acknowledge before sending the first message to the AI coach. */
export const TransparencyMessageView = ({ handleAcknowledgeButtonPress }: Props) => {
  const { t } = useTranslation('assistant');
  const { background, text } = useTheme().colors;
  const { bottom } = useSafeAreaInsets();
  const name = useQuery(ASSISTANT_USER_QUERY).data?.user?.firstName;

  return (
    <View style={styles.screen}>
      <View style={styles.screen}>
        <ScrollView contentContainerStyle={styles.message}>
          <AssistantIcon />
          <BodyText color={text.primary} sizes={[FontSizes.fontSize16]}>
            {name ? t('chat.transparency_message.text', { name }) : t('chat.transparency_message.text_no_name')}
          </BodyText>
          <View style={[styles.disclaimers, { backgroundColor: background.secondary }]}>
            <QiroDisclaimer />
          </View>
        </ScrollView>
        <EdgeFade at="bottom" height="5%" />
      </View>
      <View style={[styles.footer, { paddingBottom: Math.max(30, bottom + 10) }]}>
        <ConfirmationButton onPress={handleAcknowledgeButtonPress} title={t('chat.transparency_message.button_text')} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  message: { paddingRight: 24, paddingBottom: 40 },
  footer: { marginRight: 24 },
  disclaimers: { marginTop: 16, padding: 16, borderRadius: 12 },
});

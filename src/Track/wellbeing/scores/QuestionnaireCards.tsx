import { StyleSheet } from 'react-native';

import { Card } from '@/design/Card';
import { Clock } from '@/design/icons';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { Trans, useTranslation } from '@/localisation';

import { LinkCard } from '../../LinkCard';
import { getIndexFrequencyText, useNavigateToQuestionnaire } from '../rules';

/** Card that the user presses to open the questionnaire. Shown when the user can take the questionnaire again. */
export const AccessQuestionnaireCard = ({ indexFrequency }: { indexFrequency: number }) => {
  const { t } = useTranslation(['insights', 'track']);

  return (
    <LinkCard
      onPress={useNavigateToQuestionnaire()}
      text={t('track:wellbeing.access_questionnaire_card.text', {
        questionnaire_frequency: getIndexFrequencyText(indexFrequency, t),
      })}
    />
  );
};

export const CountdownToQuestionnaireCard = ({ days }: { days: number }) => {
  const { colors } = useTheme();

  return (
    <Card bgColor={colors.background.secondary} style={styles.countdown}>
      <Clock height={16} primaryColor={colors.text.primary} width={16} />
      <BodyText sizes={[FontSizes.fontSize14]} style={styles.text}>
        <Trans components={{}} count={days} i18nKey="track:wellbeing.countdown_to_questionnaire_card.text" />
      </BodyText>
    </Card>
  );
};

const styles = StyleSheet.create({
  countdown: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flex: 1 },
});

import { StyleSheet, View } from 'react-native';

import { Button } from '@/design/Button';
import { Lock } from '@/design/icons';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

import type { SeriesDayEntry } from '../data/dayRules';

type State = Pick<SeriesDayEntry, 'complete' | 'locked' | 'started'>;

const getVariant = ({ complete, locked, started }: State) => {
  if (complete) return 'complete_variant';
  if (locked) return 'locked_variant';
  return started ? 'continue_variant' : 'begin_variant';
};

interface SeriesDayCardButtonProps extends State {
  day: number;
  onPress: (source: string) => void;
}

export const SeriesDayCardButton = ({ day, onPress, ...state }: SeriesDayCardButtonProps) => {
  const { t } = useTranslation('courses');
  const { button, typography } = useTheme();
  const { locked } = state;
  const text = t(`course_day.card_button.${getVariant(state)}.text`, { day_number: day });
  const color = button.primary[locked ? 'disabled' : 'default'].textColor;

  return (
    <Button
      accessibilityLabel={text}
      disabled={locked}
      onPress={() => onPress('series-day-card-button')}
      style={styles.button}
      testID="button"
    >
      <View style={styles.content}>
        {locked && <Lock height={23} primaryColor={color} width={23} />}
        <BodyText color={color} sizes={[FontSizes.fontSize16]} weight={typography.fontWeights.medium}>
          {text}
        </BodyText>
      </View>
    </Button>
  );
};

const styles = StyleSheet.create({
  button: { marginHorizontal: 16, marginBottom: 20 },
  content: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});

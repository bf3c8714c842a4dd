import { StyleSheet } from 'react-native';

import { PressableScale } from '@/design/pressables';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';
import type { enGB } from '@/localisation/catalogues/en-GB';

export type CancellationReason = keyof typeof enGB.talk.session.cancellation_reason_type;

interface ReasonButtonProps {
  reason: CancellationReason;
  isChosen: boolean;
  onPress: () => void;
}

export const CancellationReasonButton = ({ reason, isChosen, onPress }: ReasonButtonProps) => {
  const { t } = useTranslation('talk');
  const { border, brand, text } = useTheme().colors;
  const label = t(`session.cancellation_reason_type.${reason}`);

  return (
    <PressableScale
      accessibilityLabel={label}
      accessibilityRole="radio"
      aria-checked={isChosen}
      onPress={onPress}
      style={[
        styles.row,
        { borderColor: border.secondary },
        isChosen && [styles.chosen, { borderColor: brand.primary }],
      ]}
    >
      <BodyText color={isChosen ? text.primary : text.secondary} sizes={[FontSizes.fontSize16]}>
        {label}
      </BodyText>
    </PressableScale>
  );
};

const styles = StyleSheet.create({
  // The negative margin keeps the button's size the same despite the thicker border.
  chosen: { borderWidth: 2, margin: -1 },
  row: {
    justifyContent: 'center',
    minHeight: 48,
    borderWidth: 1,
    borderRadius: 12,
    paddingVertical: 8,
    paddingHorizontal: 16,
  },
});

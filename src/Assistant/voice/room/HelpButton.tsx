import { StyleSheet } from 'react-native';

import { PhoneRounded } from '@/design/icons';
import { Touchable } from '@/design/pressables';
import { useMinimumTouchTargetSize } from '@/design/responsive';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes, staticPalette } from '@/design/tokens';
import { useTranslation } from '@/localisation';

/** Button for users who need urgent help during a voice call. */
export const HelpButton = ({ onHelpRequired }: { onHelpRequired: () => void }) => {
  const { t } = useTranslation('assistant');
  const { colors, typography } = useTheme();
  const label = t('voice.help_button.label');

  return (
    <Touchable
      {...useMinimumTouchTargetSize()}
      accessibilityLabel={label}
      onPress={onHelpRequired}
      style={[styles.pill, { backgroundColor: colors.background.error }]}
    >
      <PhoneRounded height={12} primaryColor={staticPalette.black} width={12} />
      <BodyText color={staticPalette.black} sizes={[FontSizes.fontSize12]} weight={typography.fontWeights.semiBold}>
        {label}
      </BodyText>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-end',
    gap: 6,
    paddingVertical: 8,
    paddingHorizontal: 12,
    borderRadius: 100,
  },
});

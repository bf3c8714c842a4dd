import { StyleSheet, View } from 'react-native';

import { Cross } from '@/design/icons';
import { IconButton, Touchable } from '@/design/pressables';
import { getHitSlopForSize } from '@/design/responsive';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

import { useDefaultAssignFocus } from '../hooks/useDefaultAssignFocus';

interface Props {
  onFilterClose: () => void;
  onFilterClear: () => void;
}

export const FilterHeader = ({ onFilterClose, onFilterClear }: Props) => {
  const { t } = useTranslation(['talk', 'shared']);
  const { colors, typography } = useTheme();
  const { medium } = typography.fontWeights;
  const { focusRef } = useDefaultAssignFocus();

  return (
    <View style={[styles.header, { borderColor: colors.border.primary }]}>
      <IconButton accessibilityLabel={t('shared:header.close_toolbar.a11y_label')} onPress={onFilterClose}>
        <Cross height={16} primaryColor={colors.text.primary} width={16} />
      </IconButton>
      <BodyText
        accessibilityRole="header"
        color={colors.text.primary}
        ref={focusRef}
        sizes={[FontSizes.fontSize18]}
        style={styles.title}
        weight={medium}
      >
        {t('booking_flow.practitioner_filters.refine')}
      </BodyText>
      <Touchable
        accessibilityLabel={t('action.clear')}
        hitSlop={getHitSlopForSize({ width: 40, height: 25 })}
        onPress={onFilterClear}
        style={{ borderBottomWidth: 1, borderColor: colors.text.link }}
        testID="filter-header-clear-button"
      >
        <BodyText color={colors.text.link} sizes={[FontSizes.fontSize16]} weight={medium}>
          {t('action.clear')}
        </BodyText>
      </Touchable>
    </View>
  );
};

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    borderBottomWidth: 1,
    paddingVertical: 16,
    paddingLeft: 6,
    paddingRight: 16,
  },
  title: { flex: 1 },
});

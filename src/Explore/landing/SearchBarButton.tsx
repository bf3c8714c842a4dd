import { StyleSheet, View, type ViewProps } from 'react-native';

import { Search } from '@/design/icons';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes, LineHeights } from '@/design/tokens';
import { useTranslation } from '@/localisation';

export const SearchBoxButton = ({ style, ...props }: ViewProps) => {
  const { background, border, boxShadow } = useTheme().colors;

  return (
    <View
      {...props}
      style={[
        styles.pill,
        { backgroundColor: background.input, borderColor: border.secondary, boxShadow: `0 2px 4px ${boxShadow}` },
        style,
      ]}
    />
  );
};

export const SearchIcon = () => <Search height={14} primaryColor={useTheme().colors.text.secondary} width={14} />;

/** Looks like the text field of the search screen, but can't be edited. */
export const SearchBarButton = () => {
  const { t } = useTranslation('explore');
  const { fontWeights } = useTheme().typography;

  return (
    <View pointerEvents="none" style={styles.container}>
      <SearchBoxButton>
        <SearchIcon />
        <BodyText lineHeight={LineHeights.lineHeight20} sizes={[FontSizes.fontSize16]} weight={fontWeights.medium}>
          {t('search.placeholder_text')}
        </BodyText>
      </SearchBoxButton>
    </View>
  );
};

const styles = StyleSheet.create({
  container: { flexDirection: 'row', width: '100%' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    width: '100%',
    minHeight: 40,
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 30,
  },
});

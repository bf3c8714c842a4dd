import { memo, type ReactNode } from 'react';
import { StyleSheet, type TextProps, View } from 'react-native';

import { HideAccessibilityElements } from '@/design/accessibility';
import type { Icon } from '@/design/icons';
import { PressableScale } from '@/design/pressables';
import { useWindowSize } from '@/design/responsive';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

import { CardIcon } from './CardIcon';
import { getCategoryTileLayout, TILE_PADDING } from './categoryGrid';

type Content =
  | { text: string; children?: undefined; accessibilityLabel?: undefined }
  | { text?: undefined; children: ReactNode; accessibilityLabel: string };

type Props = Content & {
  Icon?: Icon;
  onPress: () => void;
  /** The tile's position in the grid, which determines its margins. */
  index: number;
  twoCategoryColumns?: boolean;
  longestWordWidth?: number;
};

const sizes = [FontSizes.fontSize16];

export const CategoryLabel = (props: TextProps) => {
  const { colors, typography } = useTheme();
  return (
    <BodyText
      {...props}
      align="center"
      color={colors.text.primary}
      sizes={sizes}
      weight={typography.fontWeights.medium}
    />
  );
};

/** A tile in the grid of content categories. */
export const CategoryButton = memo(function CategoryButton({
  Icon,
  text,
  children,
  accessibilityLabel,
  onPress,
  ...gridPosition
}: Props) {
  const { t } = useTranslation('explore');
  const { colors } = useTheme();
  const { width } = useWindowSize();

  return (
    <PressableScale
      accessibilityHint={text && t('category_button.category.a11y_hint', { title: text })}
      accessibilityLabel={text ?? accessibilityLabel}
      onPress={onPress}
      style={[
        styles.tile,
        { backgroundColor: colors.background.secondary },
        getCategoryTileLayout(width, gridPosition),
      ]}
    >
      {Icon && (
        <HideAccessibilityElements>
          <CardIcon Icon={Icon} />
        </HideAccessibilityElements>
      )}
      <View style={styles.row}>{text ? <CategoryLabel style={styles.text}>{text}</CategoryLabel> : children}</View>
    </PressableScale>
  );
});

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    minHeight: 70,
    marginBottom: 10,
    paddingVertical: 8,
    paddingHorizontal: TILE_PADDING,
    borderRadius: 12,
  },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', maxWidth: '100%' },
  // Allows line breaks within a long word, which would otherwise overflow the tile at large text sizes.
  text: { flexShrink: 1 },
});

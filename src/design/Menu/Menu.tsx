import { memo } from 'react';
import { StyleSheet, View } from 'react-native';

import { HideAccessibilityElements } from '../accessibility';
import { Chevron, type Icon } from '../icons';
import { DynamicIcon } from '../icons/DynamicIcon';
import { BodyText, HeadingText } from '../text';
import { useTheme } from '../theme';
import { FontSizes } from '../tokens';
import { MenuItemButton } from './MenuItemButton';
import { MenuItemsWrapper } from './MenuItemsWrapper';

export interface MenuItem {
  /** Needed if several items have the same title. */
  id?: string;
  title: string;
  subtitle?: string;
  icon?: Icon;
  onPress: () => void;
  a11yLabel?: string;
  /** Shown at the end of the row instead of the arrow. */
  actionLabel?: string;
}

const Title = ({ title, subtitle, icon }: MenuItem) => {
  const { colors, typography } = useTheme();
  const { bold, regular } = typography.fontWeights;
  const text = (
    <BodyText
      color={colors.text.primary}
      sizes={sizes.title}
      style={!subtitle && styles.title}
      weight={subtitle || icon ? bold : regular}
    >
      {title}
    </BodyText>
  );
  if (!subtitle) return text;
  return (
    <View style={styles.titles}>
      {text}
      <BodyText color={colors.text.primary} sizes={sizes.note} style={styles.subtitle}>
        {subtitle}
      </BodyText>
    </View>
  );
};

const Row = memo(function Row({ isLastItem, ...item }: MenuItem & { isLastItem: boolean }) {
  const { text } = useTheme().colors;
  const { title, subtitle = '', icon, onPress, a11yLabel = title, actionLabel } = item;

  return (
    <MenuItemButton
      accessibilityHint={subtitle}
      accessibilityLabel={a11yLabel}
      isLastItem={isLastItem}
      onPress={onPress}
    >
      {icon && (
        <HideAccessibilityElements style={styles.icon}>
          <DynamicIcon Icon={icon} primaryColor={text.primary} />
        </HideAccessibilityElements>
      )}
      <Title {...item} />
      <View style={styles.end}>
        {actionLabel ? (
          <BodyText color={text.link} sizes={sizes.note} style={styles.action}>
            {actionLabel}
          </BodyText>
        ) : (
          <Chevron height={10} primaryColor={text.secondary} secondaryColor={text.secondary} width={6} />
        )}
      </View>
    </MenuItemButton>
  );
});

interface Props {
  title?: string;
  items: readonly MenuItem[];
}

export const Menu = memo(function Menu({ title, items }: Props) {
  const { semiBold } = useTheme().typography.fontWeights;

  return (
    <View>
      {title && (
        <HeadingText sizes={sizes.title} style={styles.heading} weight={semiBold}>
          {title}
        </HeadingText>
      )}
      <MenuItemsWrapper>
        {items.map((item, index) => (
          <Row key={item.id ?? item.title} {...item} isLastItem={index === items.length - 1} />
        ))}
      </MenuItemsWrapper>
    </View>
  );
});

const sizes = { title: [FontSizes.fontSize14], note: [FontSizes.fontSize12] };

const styles = StyleSheet.create({
  heading: { marginBottom: 12 },
  icon: { marginRight: 14 },
  // Allows a long title to wrap. Otherwise it would push the arrow out of the row.
  title: { flexShrink: 1 },
  titles: { maxWidth: '65%' },
  subtitle: { marginTop: 5 },
  end: { marginLeft: 'auto', paddingLeft: 8 },
  action: { top: 2 },
});

import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { HideAccessibilityElements } from '@/design/accessibility';
import { ArrowRightThick, type Icon } from '@/design/icons';
import { DynamicIcon } from '@/design/icons/DynamicIcon';
import { Touchable } from '@/design/pressables';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';

type Content =
  | { text: string; accessibilityLabel?: string; children?: undefined }
  | { text?: undefined; accessibilityLabel: string; children: ReactNode };

type Props = Content & {
  LeftIcon?: Icon;
  RightIcon?: Icon;
  onPress: () => void;
  testID?: string;
  variant?: 'default' | 'outlined';
  bgColor?: string;
};

const useVariantStyles = (variant: NonNullable<Props['variant']>): ViewStyle => {
  const { border } = useTheme().colors;
  return { default: { borderWidth: 0 }, outlined: { borderWidth: 1, borderColor: border.secondary } }[variant];
};

export const CardButton = ({
  LeftIcon,
  RightIcon = ArrowRightThick,
  text,
  children,
  onPress,
  accessibilityLabel = text ?? '',
  testID,
  variant = 'default',
  bgColor,
}: Props) => {
  const { colors } = useTheme();

  return (
    <Touchable
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      style={[styles.card, { backgroundColor: bgColor ?? colors.background.card }, useVariantStyles(variant)]}
      testID={testID}
    >
      {LeftIcon && (
        <HideAccessibilityElements>
          <DynamicIcon
            Icon={LeftIcon}
            height={20}
            primaryColor={colors.text.link}
            secondaryColor={colors.background.primary}
            style={styles.left}
            width={20}
          />
        </HideAccessibilityElements>
      )}
      <View style={styles.content}>
        {text ? (
          <BodyText color={colors.text.primary} sizes={[14]} style={styles.text}>
            {text}
          </BodyText>
        ) : (
          children
        )}
      </View>
      <HideAccessibilityElements>
        <DynamicIcon
          Icon={RightIcon}
          height={24}
          primaryColor={colors.text.link}
          secondaryColor={colors.text.inverse}
          style={styles.right}
          width={24}
        />
      </HideAccessibilityElements>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 16,
    paddingHorizontal: 14,
    borderRadius: 10,
    boxShadow: '0 2px 4px rgba(0, 0, 0, 0.08)',
  },
  left: { marginRight: 12 },
  content: { flex: 1 },
  text: { flexShrink: 1 },
  right: { marginLeft: 12 },
});

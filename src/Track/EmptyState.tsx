import { StyleSheet, View } from 'react-native';

import { HideAccessibilityElements } from '@/design/accessibility';
import { Button, ButtonVariant } from '@/design/Button';
import type { Icon } from '@/design/icons';
import { BodyText, HeadingText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

interface EmptyStateProps {
  emptyStateIcon?: Icon;
  title: string;
  description: string;
  buttonTitle: string;
  onButtonPress: () => void;
}

/** Shown to a user who has no scores or check-ins yet. */
export const EmptyState = ({
  emptyStateIcon: Icon,
  title,
  description,
  buttonTitle,
  onButtonPress,
}: EmptyStateProps) => {
  const { colors, typography } = useTheme();

  return (
    <View style={styles.block} testID="empty-state">
      {Icon && (
        <HideAccessibilityElements>
          <Icon height={32} primaryColor={colors.text.primary} secondaryColor={colors.text.primary} width={32} />
        </HideAccessibilityElements>
      )}
      <HeadingText align="center" sizes={[FontSizes.fontSize18]} weight={typography.fontWeights.medium}>
        {title}
      </HeadingText>
      <BodyText align="center" sizes={[FontSizes.fontSize14]}>
        {description}
      </BodyText>
      <Button onPress={onButtonPress} style={styles.button} title={buttonTitle} variant={ButtonVariant.V2} />
    </View>
  );
};

const styles = StyleSheet.create({
  block: { alignItems: 'center', gap: 12 },
  button: { marginTop: 12 },
});

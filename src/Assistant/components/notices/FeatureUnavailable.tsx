import { StyleSheet, View } from 'react-native';

import { AlertRegion } from '@/design/accessibility';
import { Button, ButtonVariant } from '@/design/Button';
import { ExclamationCircle } from '@/design/icons';
import { BubbleLoader } from '@/design/loaders';
import { HeadingText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';
import { useUserEntitlements } from '@/Services/entitlements';

import LeaveChatButton from './LeaveChatButton';

interface Props {
  /** Whether to show only a loading indicator. */
  isLoading?: boolean;
  title?: string;
  subtitle?: string;
  hideLeaveButton?: boolean;
  onTryAgain?: () => void;
}

/** Replaces the conversation while the AI coach is unavailable. */
export const FeatureUnavailable = ({
  isLoading = false,
  title,
  subtitle,
  hideLeaveButton = false,
  onTryAgain,
}: Props) => {
  const { t } = useTranslation('assistant');
  const { colors, typography } = useTheme();
  const { qiro } = useUserEntitlements().entitlements;

  if (isLoading) {
    return (
      <View style={styles.notice}>
        <BubbleLoader bubbleColor={colors.text.secondary} size={8} />
      </View>
    );
  }

  return (
    <View style={styles.notice}>
      <ExclamationCircle primaryColor={colors.border.error} style={styles.icon} />
      <AlertRegion>
        <HeadingText align="center" sizes={[FontSizes.fontSize20]} weight={typography.fontWeights.bold}>
          {title}
        </HeadingText>
        <HeadingText accessibilityRole="text" align="center" sizes={[FontSizes.fontSize14]} style={styles.subtitle}>
          {subtitle}
        </HeadingText>
      </AlertRegion>
      {onTryAgain && (
        <Button
          onPress={onTryAgain}
          style={styles.button}
          title={t('chat.try_again_button.label')}
          variant={ButtonVariant.Outlined}
        />
      )}
      {qiro && !hideLeaveButton && <LeaveChatButton />}
    </View>
  );
};

const styles = StyleSheet.create({
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 20 },
  icon: { marginBottom: 8 },
  subtitle: { marginTop: 8, marginBottom: 20 },
  button: { marginBottom: 20 },
});

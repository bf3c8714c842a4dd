import { StyleSheet, View } from 'react-native';

import { AlertRegion } from '@/design/accessibility';
import { ExclamationCircle } from '@/design/icons';
import { Touchable } from '@/design/pressables';
import { useMinimumTouchTargetSize } from '@/design/responsive';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

/** Replaces all sections of the Home tab after an error. */
export const ErrorState = ({ onRetry }: { onRetry: () => void }) => {
  const { t } = useTranslation('homepage');
  const { colors, typography } = useTheme();
  const { regular, semiBold } = typography.fontWeights;
  const retry = t('modular_homepage.error_state.try_again_button.label');

  return (
    <View style={styles.block}>
      <View style={styles.icon}>
        <ExclamationCircle
          aria-hidden
          height={FontSizes.fontSize24}
          primaryColor={colors.border.error}
          width={FontSizes.fontSize24}
        />
      </View>
      <AlertRegion>
        <BodyText
          align="center"
          color={colors.text.primary}
          sizes={[FontSizes.fontSize20]}
          style={styles.title}
          weight={semiBold}
        >
          {t('modular_homepage.error_state.title')}
        </BodyText>
        <BodyText align="center" sizes={[FontSizes.fontSize14]} style={styles.subtitle} weight={regular}>
          {t('modular_homepage.error_state.subtitle')}
        </BodyText>
      </AlertRegion>
      <Touchable
        {...useMinimumTouchTargetSize()}
        accessibilityLabel={retry}
        onPress={onRetry}
        style={[styles.button, { backgroundColor: colors.background.inverse }]}
      >
        <BodyText color={colors.text.inverse} sizes={[FontSizes.fontSize16]} weight={regular}>
          {retry}
        </BodyText>
      </Touchable>
    </View>
  );
};

const styles = StyleSheet.create({
  block: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 20 },
  icon: { padding: 10 },
  title: { marginBottom: 4 },
  subtitle: { marginBottom: 16 },
  button: { paddingVertical: 8, paddingHorizontal: 16, borderRadius: 100 },
});

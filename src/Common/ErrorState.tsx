import { StyleSheet } from 'react-native';

import { AlertRegion, HideAccessibilityElements } from '@/design/accessibility';
import { DatabaseError } from '@/design/icons';
import { BodyText, HeadingText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { useTranslation } from '@/localisation';

interface Props {
  title?: string;
  description?: string;
}

/** An error message without a retry button, for errors that a retry can't fix. */
export const ErrorState = ({ title, description }: Props) => {
  const { t } = useTranslation('shared');
  const { colors, typography } = useTheme();

  return (
    <AlertRegion style={styles.block}>
      <HideAccessibilityElements style={styles.picture}>
        <DatabaseError height={27} primaryColor={colors.text.primary} secondaryColor={colors.text.primary} width={27} />
      </HideAccessibilityElements>
      <HeadingText align="center" sizes={[18]} style={styles.title} weight={typography.fontWeights.bold}>
        {title || t('errors.messages.oops_something_wrong')}
      </HeadingText>
      <BodyText align="center" color={colors.text.primary} sizes={[16]}>
        {description || t('errors.messages.unexpected')}
      </BodyText>
    </AlertRegion>
  );
};

const styles = StyleSheet.create({
  block: { alignItems: 'center', justifyContent: 'center', minHeight: 356, paddingHorizontal: 20 },
  picture: { marginBottom: 16 },
  title: { marginBottom: 12 },
});

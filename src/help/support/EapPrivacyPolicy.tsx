import { StyleSheet, View } from 'react-native';

import { logException } from '@/app/logging';
import { openUrl } from '@/app/navigation/openUrl';
import { track } from '@/app/tracking';
import { HideAccessibilityElements } from '@/design/accessibility';
import { MOBILE_PADDING } from '@/design/ContentContainer';
import { OpenLink } from '@/design/icons';
import { BodyText } from '@/design/text';
import { TextLink } from '@/design/TextLink';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

import type { SupportProvider } from './useSupportServices';

interface Props {
  provider: SupportProvider | undefined;
  countryCode: string | undefined;
}

const sizes = [FontSizes.fontSize12];

export const EapPrivacyPolicy = ({ provider, countryCode }: Props) => {
  const { t } = useTranslation('help');
  const { colors, typography } = useTheme();
  const { displayName, privacyPolicyUrl } = provider ?? {};
  if (!displayName || !privacyPolicyUrl) return null;

  const openPolicy = () => {
    track('help_eap_privacy_policy_clicked', { privacyPolicyLink: privacyPolicyUrl, countryCode });
    void openUrl(privacyPolicyUrl, true).catch(logException);
  };

  return (
    <View style={[styles.footer, { borderColor: colors.border.secondary }]}>
      <BodyText align="center" sizes={sizes}>
        {t('eap_privacy.description')}
      </BodyText>
      <View style={styles.row}>
        <BodyText sizes={sizes}>{t('eap_privacy.privacy_link.description')}</BodyText>
        <TextLink
          accessibilityLabel={t('eap_privacy.privacy_link.a11y_label', { displayName })}
          color={colors.text.secondary}
          onPress={openPolicy}
          sizes={sizes}
          style={styles.link}
          weight={typography.fontWeights.semiBold}
        >
          {displayName}
        </TextLink>
        <HideAccessibilityElements>
          <OpenLink height={12} primaryColor={colors.text.secondary} width={12} />
        </HideAccessibilityElements>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  footer: { gap: 8, borderTopWidth: 1, paddingVertical: 24, paddingHorizontal: MOBILE_PADDING },
  link: { paddingVertical: 12 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: 4 },
});

import { StyleSheet, View } from 'react-native';

import { logException } from '@/app/logging';
import { openUrl } from '@/app/navigation/openUrl';
import { BodyText } from '@/design/text';
import { TextLink } from '@/design/TextLink';
import { useTheme } from '@/design/theme';
import { BorderRadii, FontSizes } from '@/design/tokens';
import { Trans, useTranslation } from '@/localisation';

const sizes = [FontSizes.fontSize14];

export const HelpDisclaimer = () => {
  const { t } = useTranslation('help');
  const { border } = useTheme().colors;
  const openSupportPage = () => void openUrl(t('help_disclaimer.support_page_link.url'), true).catch(logException);

  return (
    <View style={[styles.box, { borderColor: border.secondary }]}>
      <BodyText sizes={sizes}>
        <Trans
          components={{
            link_text: (
              <TextLink
                accessibilityHint={t('help_disclaimer.support_page_link.a11y_hint')}
                onPress={openSupportPage}
                sizes={sizes}
              />
            ),
          }}
          i18nKey="help:help_disclaimer.disclaimer_text"
        />
      </BodyText>
    </View>
  );
};

const styles = StyleSheet.create({
  box: { marginVertical: 16, borderWidth: 1, borderRadius: BorderRadii.radius16, padding: 16 },
});

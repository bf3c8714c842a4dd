import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { getItem, LocalStoreKey } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { openUrl } from '@/app/navigation/openUrl';
import { track } from '@/app/tracking';
import { Button } from '@/design/Button';
import { Question } from '@/design/icons';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { useTranslation } from '@/localisation';

const openHelp = async (url: string) => {
  await openUrl(url);
  const subdomain = await getItem(LocalStoreKey.Subdomain);
  if (subdomain) track('faq-clicked', { subdomain });
  else track('faq-clicked');
};

/** Shows a link to the FAQ for users who can't sign in. */
export const HelpCentre = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const { t } = useTranslation('shared');
  const { button } = useTheme();
  const { textColor } = button.primary.default;
  const label = t('auth_wrapper_help_centre.faq_link.a11y_label');

  return (
    <View style={[styles.block, style]}>
      <BodyText sizes={[16]} style={styles.text}>
        {t('auth_wrapper_help_centre.need_help.text')}
      </BodyText>
      <View style={styles.row}>
        <Button
          accessibilityHint={label}
          accessibilityLabel={label}
          onPress={() => void openHelp(t('auth_wrapper_help_centre.faq_link.url')).catch(logException)}
          style={styles.button}
        >
          <View style={styles.content}>
            <Question height={22} primaryColor={textColor} width={22} />
            <BodyText color={textColor} sizes={[14]} style={styles.label}>
              {t('auth_wrapper_help_centre.faq_link.text')}
            </BodyText>
          </View>
        </Button>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  block: { flexGrow: 0, flexShrink: 0, minHeight: 75, marginTop: 20 },
  text: { marginBottom: 10 },
  row: { flexDirection: 'row', width: '100%' },
  button: { flex: 1, borderRadius: 24 },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', paddingHorizontal: 10 },
  label: { paddingLeft: 3 },
});

import { StyleSheet, View } from 'react-native';

import { logException } from '@/app/logging';
import { openUrl } from '@/app/navigation/openUrl';
import { HideAccessibilityElements } from '@/design/accessibility';
import { Info } from '@/design/icons';
import { BodyText, type ResponsiveTextProps } from '@/design/text';
import { TextLink } from '@/design/TextLink';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { SUPPORT_EMAIL } from '@/env';
import { Trans } from '@/localisation';

const sizes = [FontSizes.fontSize12];

const writeToSupport = () => void openUrl(`mailto:${SUPPORT_EMAIL}`).catch(logException);

/** The text is always black, because its box stays light in the dark theme. */
const DisclaimerText = ({ isBold = false, ...props }: ResponsiveTextProps & { isBold?: boolean }) => {
  const { colors, typography } = useTheme();
  const { bold, regular } = typography.fontWeights;
  return (
    <BodyText
      color={colors.staticPalette.black}
      lineHeight={18}
      sizes={sizes}
      weight={isBold ? bold : regular}
      {...props}
    />
  );
};

/** Warns the user that the employer can see who completes the course. */
export const AlertDisclaimer = ({ seriesTitle }: { seriesTitle: string }) => {
  const { colors, typography } = useTheme();
  const { black, blue } = colors.staticPalette;
  const emphasis = <DisclaimerText isBold />;

  return (
    <View style={[styles.box, { backgroundColor: blue.blue100, borderColor: blue.blue300 }]} testID="alert-disclaimer">
      <HideAccessibilityElements>
        <Info height={16} primaryColor={black} width={16} />
      </HideAccessibilityElements>
      <DisclaimerText style={styles.text}>
        <Trans
          components={{
            bold: emphasis,
            bold_text: emphasis,
            email_link: (
              <TextLink
                color={blue.blue700}
                lineHeight={18}
                onPress={writeToSupport}
                sizes={sizes}
                testID="email-link"
                weight={typography.fontWeights.bold}
              />
            ),
          }}
          i18nKey="courses:overview.tracking_alert_disclaimer.text"
          values={{ series_title: seriesTitle, support_email: SUPPORT_EMAIL }}
        />
      </DisclaimerText>
    </View>
  );
};

const styles = StyleSheet.create({
  box: { flexDirection: 'row', gap: 10, marginBottom: 24, borderWidth: 1, borderRadius: 13, padding: 12 },
  text: { flex: 1 },
});

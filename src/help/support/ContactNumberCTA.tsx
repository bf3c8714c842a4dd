import { StyleSheet, View } from 'react-native';

import { Button } from '@/design/Button';
import { Phone } from '@/design/icons';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';
import { useTranslation } from '@/localisation';

interface Props {
  /** Phone number on the button. If omitted, the button opens a list of phone numbers. */
  contactNumber?: string;
  onPress: () => void;
}

export const ContactNumberCTA = ({ contactNumber, onPress }: Props) => {
  const { t } = useTranslation('help');
  const { inverse } = useTheme().colors.text;

  return (
    <Button
      accessibilityLabel={
        contactNumber
          ? t('eap_service.contact_button.a11y_label', { contactNumber })
          : t('eap_service.contact_button.open_drawer.a11y_label')
      }
      onPress={onPress}
      size="medium"
      style={styles.button}
      testID={contactNumber && `test-contact-number-${contactNumber}`}
    >
      <View style={styles.row}>
        <Phone height={16} primaryColor={inverse} width={16} />
        <BodyText color={inverse} sizes={[FontSizes.fontSize16]} style={styles.text}>
          {contactNumber ?? t('eap_service.contact_button.open_drawer.button_text')}
        </BodyText>
      </View>
    </Button>
  );
};

const styles = StyleSheet.create({
  button: { alignSelf: 'stretch' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flexShrink: 1 },
});

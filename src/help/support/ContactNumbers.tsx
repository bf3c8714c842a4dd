import { StyleSheet, View } from 'react-native';

import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

import { type PhonedSupportService, callNumber } from './callNumber';
import { ContactNumberCTA } from './ContactNumberCTA';
import type { ContactNumber } from './useSupportServices';

interface Props {
  numbers: readonly ContactNumber[];
  service: PhonedSupportService;
}

export const ContactNumbers = ({ numbers, service }: Props) => {
  const { primary } = useTheme().colors.text;

  return (
    <View style={styles.numbers}>
      {numbers.map(({ id, label, contactNumber }) => (
        <View key={id} style={styles.number}>
          <BodyText color={primary} sizes={[FontSizes.fontSize18]}>
            {label}
          </BodyText>
          <ContactNumberCTA contactNumber={contactNumber} onPress={() => callNumber(contactNumber, service)} />
        </View>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ numbers: { gap: 24 }, number: { gap: 8 } });

import { StyleSheet, View } from 'react-native';

import { HideAccessibilityElements } from '@/design/accessibility';
import { Info } from '@/design/icons';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

export const ChartDescription = ({ description }: { description: string }) => (
  <View style={styles.row}>
    <HideAccessibilityElements style={styles.icon}>
      <Info height={14} primaryColor={useTheme().colors.text.primary} width={14} />
    </HideAccessibilityElements>
    <BodyText sizes={[FontSizes.fontSize12]} style={styles.text}>
      {description}
    </BodyText>
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8 },
  icon: { marginTop: 2 },
  text: { flex: 1 },
});

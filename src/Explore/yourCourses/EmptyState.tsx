import { ScrollView, StyleSheet, View } from 'react-native';

import { BodyText, HeadingText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

export const EmptyState = ({ title, body }: { title: string; body: string }) => (
  <ScrollView contentContainerStyle={styles.area}>
    <View style={styles.block}>
      <HeadingText
        align="center"
        sizes={[FontSizes.fontSize18]}
        style={styles.title}
        weight={useTheme().typography.fontWeights.medium}
      >
        {title}
      </HeadingText>
      <BodyText align="center" sizes={[FontSizes.fontSize14]}>
        {body}
      </BodyText>
    </View>
  </ScrollView>
);

const styles = StyleSheet.create({
  area: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 20 },
  block: { maxWidth: 220 },
  title: { marginBottom: 12 },
});

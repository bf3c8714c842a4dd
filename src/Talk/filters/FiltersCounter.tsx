import { StyleSheet, View } from 'react-native';

import { BodyText } from '@/design/text';
import { FontSizes, staticPalette } from '@/design/tokens';

/** Badge with the number of selected filters, shown after a button's text. */
export const FiltersCounter = ({ count }: { count: number }) =>
  count > 0 && (
    <View style={styles.badge}>
      <BodyText color={staticPalette.white} sizes={[FontSizes.fontSize12]}>
        {count > 9 ? '9+' : count}
      </BodyText>
    </View>
  );

const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 20,
    minHeight: 20,
    marginLeft: 8,
    borderRadius: 20,
    paddingHorizontal: 4,
    backgroundColor: staticPalette.black,
  },
});

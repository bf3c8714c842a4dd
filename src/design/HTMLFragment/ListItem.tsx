import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { BodyText, type ResponsiveTextProps } from '../text';
import { useTheme } from '../theme';
import type { ListItemPosition } from './types';

interface Props extends Pick<ResponsiveTextProps, 'sizes'> {
  positionInList?: ListItemPosition;
  mark?: string;
  distance?: number;
}

/** A list item with its bullet or number. `children` can include nested lists. */
export const ListItem = ({ positionInList, mark = '•', sizes, distance = 8, children }: PropsWithChildren<Props>) => {
  const { primary, secondary } = useTheme().colors.text;
  const isBullet = mark === '•' || mark === '◦';

  return (
    <View style={[styles.item, { marginBottom: positionInList?.isLastInNestedList ? 0 : distance }]}>
      {/* Screen readers announce the number of a list item, but not a bullet. */}
      <BodyText aria-hidden={isBullet} color={isBullet ? primary : secondary} sizes={sizes} style={styles.mark}>
        {mark}
      </BodyText>
      <View style={styles.lines}>{children}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  item: { flexDirection: 'row' },
  mark: { marginHorizontal: 10 },
  lines: { flex: 1, gap: 8 },
});

import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

import { BodyText, type ResponsiveTextProps } from '../text';
import { useTheme } from '../theme';
import type { ListPlace } from './types';

interface Props extends Pick<ResponsiveTextProps, 'sizes'> {
  place?: ListPlace;
  mark?: string;
  /** To the next point. */
  distance?: number;
}

/** A point of a list. Its lines, and the lists within it, stand beside its mark. */
export const ListItem = ({ place, mark = '•', sizes, distance = 8, children }: PropsWithChildren<Props>) => {
  const { primary, secondary } = useTheme().colors.text;
  const isBullet = mark === '•' || mark === '◦';

  return (
    <View style={[styles.item, { marginBottom: place?.endsOuterItem ? 0 : distance }]}>
      {/* A number is worth hearing. */}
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

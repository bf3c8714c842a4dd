import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';

import { Card } from '../Card';
import { useTheme } from '../theme';

export const MenuItemsWrapper = ({ children }: PropsWithChildren) => (
  <Card bgColor={useTheme().colors.background.secondary} style={styles.rows}>
    {children}
  </Card>
);

const styles = StyleSheet.create({
  rows: { paddingVertical: 0, paddingHorizontal: 16 },
});

import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';

import { BodyText, HeadingText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

export const LocationTitle = (props: ComponentProps<typeof HeadingText>) => (
  <HeadingText sizes={[FontSizes.fontSize18]} weight={useTheme().typography.fontWeights.bold} {...props} />
);

export const LocationCopy = (props: ComponentProps<typeof BodyText>) => (
  <BodyText sizes={[FontSizes.fontSize16]} style={styles.copy} {...props} />
);

const styles = StyleSheet.create({
  copy: { marginTop: 12 },
});

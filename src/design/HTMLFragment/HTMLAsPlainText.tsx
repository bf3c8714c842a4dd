import { StyleSheet, View } from 'react-native';

import { BodyText } from '../text';
import { FontSizes } from '../tokens';
import { extractTextLines } from './extractTextLines';
import type { HTMLFragmentProps } from './types';

export const HTMLAsPlainText = ({ html, fontStyle }: Pick<HTMLFragmentProps, 'html' | 'fontStyle'>) => (
  <View style={styles.lines}>
    {extractTextLines(html).map((line, index) => (
      <BodyText key={index} sizes={[FontSizes.fontSize16]} style={fontStyle}>
        {line}
      </BodyText>
    ))}
  </View>
);

const styles = StyleSheet.create({ lines: { gap: 8 } });

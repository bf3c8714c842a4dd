import type { ReactElement } from 'react';
import { StyleSheet } from 'react-native';

import { Touchable } from '../pressables';
import { isWiderThanXS } from '../responsive';
import { BodyText } from '../text';
import { useTheme } from '../theme';
import { FontSizes } from '../tokens';
import type { ShownToast } from './showToast';

interface LayoutProps {
  text: string;
  onPress: () => void;
}

const Box = ({ text, onPress, backgroundColor, textColor }: LayoutProps & Record<`${string}Color`, string>) => (
  <Touchable accessibilityLabel={text} onPress={onPress} style={[styles.box, { backgroundColor }]}>
    <BodyText color={textColor} sizes={[FontSizes.fontSize16]} weight={useTheme().typography.fontWeights.medium}>
      {text}
    </BodyText>
  </Touchable>
);

type Layout = (props: LayoutProps) => ReactElement;

const SuccessToast: Layout = (props) => <Box {...props} {...useTheme().colors.toast} />;

export const toastLayouts: Partial<Record<ShownToast['type'], Layout>> = { success: SuccessToast };

export const PlainToast: Layout = (props) => {
  const { background, text } = useTheme().colors;
  return <Box {...props} backgroundColor={background.inverse} textColor={text.inverse} />;
};

const styles = StyleSheet.create({
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    width: isWiderThanXS() ? 'auto' : '85%',
    maxWidth: '90%',
    padding: 16,
    borderRadius: 12,
  },
});

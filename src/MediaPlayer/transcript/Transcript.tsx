import { ScrollView, type ScrollViewProps, StyleSheet } from 'react-native';

import { Button } from '@/design/Button';
import HTMLFragment, { type HTMLFragmentProps } from '@/design/HTMLFragment';

import { useGridMargin } from '../usePlayerLook';

export interface TranscriptProps
  extends
    Pick<HTMLFragmentProps, 'html' | 'tagsStyles'>,
    Pick<ScrollViewProps, 'onLayout' | 'onScroll' | 'onContentSizeChange' | 'scrollEventThrottle'> {
  /** Without one the text stands alone. */
  buttonTitle?: string;
  onButtonPress?: () => void;
  buttonDisabled?: boolean;
}

const Transcript = ({
  html,
  tagsStyles,
  buttonTitle,
  onButtonPress,
  buttonDisabled = false,
  ...scrolling
}: TranscriptProps) => (
  <ScrollView {...scrolling} contentContainerStyle={{ padding: useGridMargin() }} style={styles.screen}>
    <HTMLFragment html={html} tagsStyles={tagsStyles} />
    {buttonTitle && (
      <Button disabled={buttonDisabled} onPress={onButtonPress} style={styles.button} title={buttonTitle} />
    )}
  </ScrollView>
);

export default Transcript;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  button: { marginTop: 24 },
});

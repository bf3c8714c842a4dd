import { StyleSheet, View, type ViewProps } from 'react-native';

/** Between the content of a screen and its sides, in points. */
export const MOBILE_PADDING = 20;

/** Also for the content of scrolling screens. */
export const contentContainerStyle = { alignItems: 'stretch', paddingHorizontal: MOBILE_PADDING } as const;

/** For forms and dialogs, whose fields and buttons would be as wide as a tablet. */
export const formStyle = { alignSelf: 'center', width: '100%', maxWidth: 560 } as const;

/** For a conversation, whose lines would be too long to read on a tablet. */
export const readingStyle = { alignSelf: 'center', width: '100%', maxWidth: 680 } as const;

interface Props extends ViewProps {
  fillParent?: boolean;
}

const PaddedContentContainer = ({ fillParent = false, style, ...props }: Props) => (
  <View {...props} style={[contentContainerStyle, fillParent && styles.filling, style]} />
);

export default PaddedContentContainer;

const styles = StyleSheet.create({
  filling: { flex: 1 },
});

import { StyleSheet } from 'react-native';

import { keyPresses } from './pressables';
import { BodyText, type ResponsiveTextProps } from './text';
import { useTheme } from './theme';

interface Props extends ResponsiveTextProps {
  onPress: () => void;
}

/** Words that lead somewhere, also in the middle of a text. */
export const TextLink = ({ style, ...props }: Props) => (
  <BodyText
    accessibilityRole="link"
    color={useTheme().colors.text.link}
    {...keyPresses.link}
    {...props}
    style={[styles.link, style]}
  />
);

const styles = StyleSheet.create({
  // Not everybody sees the colour.
  link: { textDecorationLine: 'underline' },
});

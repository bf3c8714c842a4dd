import { StyleSheet } from 'react-native';

import { keyboardHandlersByRole } from './pressables';
import { BodyText, type ResponsiveTextProps } from './text';
import { useTheme } from './theme';

interface Props extends ResponsiveTextProps {
  onPress: () => void;
}

export const TextLink = ({ style, ...props }: Props) => (
  <BodyText
    accessibilityRole="link"
    color={useTheme().colors.text.link}
    {...keyboardHandlersByRole.link}
    {...props}
    style={[styles.link, style]}
  />
);

const styles = StyleSheet.create({
  // The underline marks the link for users who can't distinguish its colour.
  link: { textDecorationLine: 'underline' },
});

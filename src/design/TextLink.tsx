import { BodyText, type ResponsiveTextProps } from './text';
import { useTheme } from './theme';

interface Props extends ResponsiveTextProps {
  onPress: () => void;
}

/** Words that lead somewhere, also in the middle of a text. */
export const TextLink = ({ onPress, ...props }: Props) => {
  // A browser presses real links by Enter, but not these.
  const keyboard = { onKeyDown: ({ key }: { key: string }) => key === 'Enter' && onPress() };

  return (
    <BodyText accessibilityRole="link" color={useTheme().colors.text.link} {...keyboard} {...props} onPress={onPress} />
  );
};

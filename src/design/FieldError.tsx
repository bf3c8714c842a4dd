import { BodyText } from './text';
import { useTheme } from './theme';

export const FieldError = ({ message }: { message: string }) => (
  <BodyText
    accessibilityLiveRegion="polite"
    accessibilityRole="alert"
    color={useTheme().colors.text.error}
    sizes={[14]}
  >
    {message}
  </BodyText>
);

import { StyleSheet } from 'react-native';

import type { Icon as IconComponent } from '@/design/icons';
import { Touchable } from '@/design/pressables';
import { useMinimumTouchTargetSize } from '@/design/responsive';
import { useTheme } from '@/design/theme';

interface Props {
  accessibilityLabel: string;
  disabled: boolean;
  Icon: IconComponent;
  onPress: () => void;
}

/** Round button at the end of the chat input, such as the send button. */
export const RoundButton = ({ Icon, disabled, ...props }: Props) => {
  const { background, text } = useTheme().colors;

  return (
    <Touchable
      {...useMinimumTouchTargetSize()}
      {...props}
      disabled={disabled}
      style={[styles.button, { backgroundColor: disabled ? background.skeleton : background.inverse }]}
    >
      <Icon height={16} primaryColor={text.inverse} width={16} />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  button: { margin: 12, marginLeft: 0, padding: 8, borderRadius: 100 },
});

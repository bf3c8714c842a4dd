import { StyleSheet } from 'react-native';

import { Touchable } from '@/design/pressables';
import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

interface Props {
  title: string;
  onPress: () => void;
}

export const ConfirmationButton = ({ title, onPress }: Props) => {
  const { background, text } = useTheme().colors;

  return (
    <Touchable
      accessibilityLabel={title}
      onPress={onPress}
      style={[styles.button, { backgroundColor: background.inverse }]}
    >
      <BodyText align="center" color={text.inverse} sizes={[FontSizes.fontSize16]}>
        {title}
      </BodyText>
    </Touchable>
  );
};

const styles = StyleSheet.create({
  button: { padding: 12, borderRadius: 100 },
});

import { StyleSheet, View, type ViewProps } from 'react-native';

import { useTheme } from '../theme';

interface Props extends ViewProps {
  bgColor?: string;
  bordered?: boolean;
}

export const Card = ({ bgColor, bordered = false, style, ...props }: Props) => {
  const { background, border } = useTheme().colors;

  return (
    <View
      {...props}
      style={[
        styles.panel,
        { backgroundColor: bgColor ?? background.card },
        bordered && { borderWidth: 1, borderColor: border.secondary },
        style,
      ]}
    />
  );
};

const styles = StyleSheet.create({
  panel: { borderRadius: 14, padding: 12 },
});

import { StyleSheet } from 'react-native';

import type { Icon, IconProps } from '@/design/icons';
import { DynamicIcon } from '@/design/icons/DynamicIcon';
import { useTheme } from '@/design/theme';

/** The icon of a content category. */
export const CardIcon = ({ style, ...props }: IconProps & { Icon: Icon }) => {
  const { text } = useTheme().colors;
  return <DynamicIcon primaryColor={text.primary} secondaryColor={text.link} {...props} style={[styles.icon, style]} />;
};

const styles = StyleSheet.create({
  icon: { minWidth: 22, minHeight: 22, aspectRatio: 1, marginVertical: 4 },
});

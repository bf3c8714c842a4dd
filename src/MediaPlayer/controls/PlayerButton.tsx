import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import type { Icon } from '@/design/icons';
import { DynamicIcon } from '@/design/icons/DynamicIcon';
import { Touchable } from '@/design/pressables';

import { usePlayerControlsColor } from '../usePlayerLook';

export interface PlayerButtonProps {
  onPress: () => void;
  isAudioPlayer?: boolean;
  style?: StyleProp<ViewStyle>;
}

interface Props extends PlayerButtonProps {
  Icon: Icon;
  iconSize: number;
  width: number;
  label: string;
  hint: string;
  testID: string;
  hitSlop?: number;
}

export const PlayerButton = ({ Icon, iconSize, width, label, hint, isAudioPlayer = false, style, ...props }: Props) => (
  <Touchable
    {...props}
    accessibilityHint={hint}
    accessibilityLabel={label}
    activeOpacity={0.75}
    style={[styles.area, { width }, style]}
  >
    <DynamicIcon height={iconSize} Icon={Icon} primaryColor={usePlayerControlsColor(isAudioPlayer)} width={iconSize} />
  </Touchable>
);

const styles = StyleSheet.create({
  // Buttons can shrink on small phones, where they wouldn't all fit otherwise.
  area: { flexShrink: 1, minWidth: 44, height: 52, alignItems: 'center', justifyContent: 'center' },
});

import { memo } from 'react';
import { StyleSheet } from 'react-native';

import { LinearGradient } from '@/design/LinearGradient';
import { useTheme } from '@/design/theme';

interface Props {
  at: 'top' | 'bottom';
  height: `${number}%`;
}

export const EdgeFade = memo(function Fade({ at, height }: Props) {
  const color = useTheme().colors.background.primary;
  const [start, end] = at === 'top' ? [1, 0] : [0, 1];

  return (
    <LinearGradient
      aria-hidden
      stops={[
        { at: 0, color, opacity: start },
        { at: 1, color, opacity: end },
      ]}
      style={[styles.fade, { height, [at]: 0 }]}
    />
  );
});

const styles = StyleSheet.create({
  fade: { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' },
});

import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { BodyText } from '@/design/text';
import { useTheme } from '@/design/theme';
import { FontSizes } from '@/design/tokens';

export const PROGRESS_TOOLTIP_WIDTH = 160;

interface Props {
  isVisible: boolean;
  /** Moves the tooltip's text box sideways to keep it on the screen. The tooltip's arrow doesn't move. */
  shift?: number;
  children: ReactNode;
}

export const MediaProgressBarTooltip = ({ isVisible, shift = 0, children }: Props) => {
  const { background, text } = useTheme().colors;
  const [opacity] = useState(() => new Animated.Value(0));

  useEffect(() => {
    Animated.timing(opacity, { toValue: isVisible ? 1 : 0, duration: 250, useNativeDriver: true }).start();
  }, [opacity, isVisible]);

  return (
    <Animated.View aria-hidden style={[styles.tooltip, { opacity }]}>
      <View style={[styles.box, { left: shift, backgroundColor: background.inverse }]}>
        <BodyText align="center" color={text.inverse} numberOfLines={1} sizes={[FontSizes.fontSize16]}>
          {children}
        </BodyText>
      </View>
      <View style={[styles.arrow, { borderTopColor: background.inverse }]} />
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  tooltip: { position: 'absolute', bottom: 44, width: PROGRESS_TOOLTIP_WIDTH, alignItems: 'center' },
  box: { width: '100%', borderRadius: 4, paddingVertical: 12, paddingHorizontal: 16 },
  arrow: {
    borderTopWidth: 8,
    borderLeftWidth: 8,
    borderRightWidth: 8,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
});

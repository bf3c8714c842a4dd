import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { FocusAwareStatusBar } from '@/app/navigation/FocusAwareStatusBar';

import { useMediaPlayerControlsVisibility } from './useMediaPlayerControlsVisibility';

export interface MediaControlsOverlayProps {
  playing: boolean;
  ended: boolean;
  children: ReactNode;
}

interface Props extends MediaControlsOverlayProps {
  name: 'audio' | 'video';
  background?: ReactNode;
  style?: ViewStyle;
}

/** Shows a player's controls on top of its content. A press next to the buttons hides or shows all controls. */
export const MediaControlsOverlay = ({ name, playing, ended, background, style, children }: Props) => {
  const { controlsVisible, show, panHandlers } = useMediaPlayerControlsVisibility({ playing, ended });
  const [opacity] = useState(() => new Animated.Value(1));

  useEffect(() => {
    Animated.spring(opacity, { toValue: controlsVisible ? 1 : 0, mass: 0.5, useNativeDriver: true }).start();
  }, [opacity, controlsVisible]);

  return (
    <Animated.View style={[styles.layer, { opacity }, style]} testID={`${name}-player-overlay`}>
      <FocusAwareStatusBar backgroundColor="transparent" hidden translucent />
      <View {...panHandlers} style={styles.touchArea} testID={`${name}-player-handler-wrapper`}>
        {background}
        <SafeAreaView onFocus={show} style={[styles.controls, { pointerEvents: controlsVisible ? 'auto' : 'none' }]}>
          {children}
        </SafeAreaView>
      </View>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 3 },
  touchArea: { flex: 1 },
  controls: { flex: 1, zIndex: 2 },
});

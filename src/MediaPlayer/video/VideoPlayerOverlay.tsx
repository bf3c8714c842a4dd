import { StyleSheet } from 'react-native';

import { LinearGradient } from '@/design/LinearGradient';
import { useWindow } from '@/design/responsive';
import { useTheme } from '@/design/theme';

import { ControlsOverlay, type OverlayProps } from '../chrome/ControlsOverlay';

/** White controls are still seen on it before a white picture. */
const SHADE = 0.5;

export const VideoPlayerOverlay = (props: OverlayProps) => {
  const { black } = useTheme().colors.staticPalette;
  const { width, height } = useWindow();

  const stops = [
    { at: 0, color: black },
    { at: 0.3, color: black, opacity: SHADE },
    { at: height > width ? 0.7 : 0.5, color: black, opacity: SHADE },
    { at: 1, color: black },
  ];

  return (
    <ControlsOverlay
      {...props}
      background={!props.ended && <LinearGradient stops={stops} style={StyleSheet.absoluteFill} />}
      name="video"
      style={props.ended ? styles.ended : undefined}
    />
  );
};

const styles = StyleSheet.create({ ended: { backgroundColor: 'rgba(0, 0, 0, 0.8)' } });

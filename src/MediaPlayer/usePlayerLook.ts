import { useRespondToMinDimension } from '@/design/responsive';
import { useTheme } from '@/design/theme';

/**
 * Returns the colour of a player's controls: white on top of a video, and the theme's text colour in an audio player.
 */
export const usePlayerControlsColor = (isAudioPlayer: boolean) => {
  const { text, staticPalette } = useTheme().colors;
  return isAudioPlayer ? text.primary : staticPalette.white;
};

export const useGridMargin = () => {
  const { mobile, tablet, desktop } = useTheme().grid.margins;
  return useRespondToMinDimension<number>(mobile, { S: tablet, M: desktop });
};

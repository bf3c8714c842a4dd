import { useRespondToMinDimension } from '@/design/responsive';
import { useTheme } from '@/design/theme';

/** The player for sound stands on a themed background, the other one over its picture. */
export const usePlayerColor = (isAudioPlayer: boolean) => {
  const { text, staticPalette } = useTheme().colors;
  return isAudioPlayer ? text.primary : staticPalette.white;
};

export const useGridMargin = () => {
  const { mobile, tablet, desktop } = useTheme().grid.margins;
  return useRespondToMinDimension<number>(mobile, { S: tablet, M: desktop });
};

import { useRespondToMinDimension } from '@/design/responsive';
import { useTheme } from '@/design/theme';

export const usePlayerControlsColor = (isAudioPlayer: boolean) => {
  const { text, staticPalette } = useTheme().colors;
  return isAudioPlayer ? text.primary : staticPalette.white;
};

export const useGridMargin = () => {
  const { mobile, tablet, desktop } = useTheme().grid.margins;
  return useRespondToMinDimension<number>(mobile, { S: tablet, M: desktop });
};

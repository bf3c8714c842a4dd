import { useTheme } from '@/design/theme';
import { FontSizes, LineHeights } from '@/design/tokens';

/** Returns the text styles for transcripts and for the introductions of audio and video segments. */
export const useSegmentTextStyles = () => {
  const { primary: color } = useTheme().colors.text;
  const lineHeight = LineHeights.lineHeight24;
  return {
    fontStyle: { color, fontSize: FontSizes.fontSize16, lineHeight },
    tagsStyles: { h1: { fontSize: FontSizes.fontSize18 } },
  };
};

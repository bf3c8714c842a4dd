import { useWindowSize } from '@/design/responsive';

export const useOrientation = () => {
  const { width, height } = useWindowSize();
  return { isPortrait: height > width };
};

import { useWindow } from '@/design/responsive';

export const useOrientation = () => {
  const { width, height } = useWindow();
  return { isPortrait: height > width };
};

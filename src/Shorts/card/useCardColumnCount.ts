import { useRespondToMinDimension, useWindowSize } from '@/design/responsive';

export const useCardColumnCount = () => {
  const { width, height } = useWindowSize();
  return useRespondToMinDimension(height > width ? 2 : 3, { S: 3 });
};

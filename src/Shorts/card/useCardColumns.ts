import { useRespondToMinDimension, useWindow } from '@/design/responsive';

export const useCardColumns = () => {
  const { width, height } = useWindow();
  return useRespondToMinDimension(height > width ? 2 : 3, { S: 3 });
};

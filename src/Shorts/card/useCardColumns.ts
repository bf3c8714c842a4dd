import { useRespondToMinDimension, useWindow } from '@/design/responsive';

/** How many cards stand side by side in a grid. */
export const useCardColumns = () => {
  const { width, height } = useWindow();
  return useRespondToMinDimension(height > width ? 2 : 3, { S: 3 });
};

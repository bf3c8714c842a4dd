import { widerAndTallerThanM, widerAndTallerThanS } from '@/design/responsive';
import { css } from '@/design/theme';

/** How wide centred texts may get, in columns of the grid. */
export const createTextContentWidth = ({ mobile, tablet }: { mobile?: number; tablet?: number } = {}) => css`
  max-width: ${({ theme }) => `${((mobile || 4) / theme.grid.columns.mobile) * 100}%`};
  ${widerAndTallerThanS(css`
    max-width: ${({ theme }) => `${((tablet || 6) / theme.grid.columns.tablet) * 100}%`};
  `)}
  ${widerAndTallerThanM(css`
    max-width: 100%;
  `)}
`;

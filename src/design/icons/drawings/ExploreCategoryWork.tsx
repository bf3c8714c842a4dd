/*
 * Draws a briefcase in the primary color with a curved seam in the secondary.
 */
import { G, Path } from 'react-native-svg';

import { createIcon } from '../createIcon';

/**
 * The seam comes first so that the case outline covers its ends at x 32 and 224.
 */
export const ExploreCategoryWork = createIcon(
  'ExploreCategoryWork',
  '0 0 256 256',
  ({ primaryColor, secondaryColor }) => (
    <G strokeLinecap="round" strokeLinejoin="round" strokeWidth={16}>
      <Path d="M32 128C88 160 168 160 224 128" stroke={secondaryColor} />
      <Path
        d="M48 80H208A16 16 0 0 1 224 96V192A16 16 0 0 1 208 208H48A16 16 0 0 1 32 192V96A16 16 0 0 1 48 80ZM88 80V64A16 16 0 0 1 104 48H152A16 16 0 0 1 168 64V80"
        stroke={primaryColor}
      />
    </G>
  ),
);

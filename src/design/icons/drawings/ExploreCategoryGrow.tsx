/*
 * Draws a sprout on a ground line: stem and lower leaf take the primary color, the upper leaf at
 * the stem's top takes the secondary.
 */
import { G, Path } from 'react-native-svg';

import { createIcon } from '../createIcon';

export const ExploreCategoryGrow = createIcon(
  'ExploreCategoryGrow',
  '0 0 256 256',
  ({ primaryColor, secondaryColor }) => (
    <G strokeLinecap="round" strokeLinejoin="round" strokeWidth={16}>
      <Path d="M128 216V120M72 216H184M128 168C128 124 92 96 36 96C36 144 72 168 128 168Z" stroke={primaryColor} />
      <Path d="M128 120C128 68 164 40 220 40C220 92 184 120 128 120Z" stroke={secondaryColor} />
    </G>
  ),
);

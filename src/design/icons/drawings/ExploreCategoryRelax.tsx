/*
 * Draws a cup with a handle and a saucer line in the primary color, and two wisps of steam in the
 * secondary, both ending 32 units above the rim.
 */
import { G, Path } from 'react-native-svg';

import { createIcon } from '../createIcon';

export const ExploreCategoryRelax = createIcon(
  'ExploreCategoryRelax',
  '0 0 256 256',
  ({ primaryColor, secondaryColor }) => (
    <G strokeLinecap="round" strokeLinejoin="round" strokeWidth={16}>
      <Path
        d="M40 104H176V144A56 56 0 0 1 120 200H96A56 56 0 0 1 40 144ZM176 112H192A24 24 0 0 1 192 160H174M40 232H176"
        stroke={primaryColor}
      />
      <Path d="M84 72C68 56 100 48 84 28M132 72C116 56 148 48 132 28" stroke={secondaryColor} />
    </G>
  ),
);

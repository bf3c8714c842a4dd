/*
 * Draws a crescent moon, cut by two arcs that share their end points, in the primary color and a
 * letter Z in the secondary.
 */
import { G, Path } from 'react-native-svg';

import { createIcon } from '../createIcon';

export const ExploreCategorySleep = createIcon(
  'ExploreCategorySleep',
  '0 0 256 256',
  ({ primaryColor, secondaryColor }) => (
    <G strokeLinecap="round" strokeLinejoin="round" strokeWidth={16}>
      <Path d="M108 44A88 88 0 1 0 212 148A80 80 0 0 1 108 44Z" stroke={primaryColor} />
      <Path d="M164 40H212L164 96H212" stroke={secondaryColor} />
    </G>
  ),
);

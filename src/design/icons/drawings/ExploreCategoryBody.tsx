/*
 * Draws a figure with raised arms, its body in the primary color and its head in the secondary;
 * both inherit the group's 16-unit stroke.
 */
import { Circle, G, Path } from 'react-native-svg';

import { createIcon } from '../createIcon';

export const ExploreCategoryBody = createIcon(
  'ExploreCategoryBody',
  '0 0 256 256',
  ({ primaryColor, secondaryColor }) => (
    <G strokeLinecap="round" strokeLinejoin="round" strokeWidth={16}>
      <Path d="M48 80C64 112 96 120 128 120S192 112 208 80M128 120V164M84 228L128 164L172 228" stroke={primaryColor} />
      <Circle cx={128} cy={56} r={28} stroke={secondaryColor} />
    </G>
  ),
);

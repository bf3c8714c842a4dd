/*
 * Draws two joined peaks in the primary color and a flag in the secondary, its pole standing on
 * the higher peak at (108, 84).
 */
import { G, Path } from 'react-native-svg';

import { createIcon } from '../createIcon';

export const ExploreCategoryOvercome = createIcon(
  'ExploreCategoryOvercome',
  '0 0 256 256',
  ({ primaryColor, secondaryColor }) => (
    <G strokeLinecap="round" strokeLinejoin="round" strokeWidth={16}>
      <Path d="M24 212L108 84L156 156L180 124L232 212Z" stroke={primaryColor} />
      <Path d="M108 84V28L156 44L108 64" stroke={secondaryColor} />
    </G>
  ),
);

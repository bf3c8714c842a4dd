/*
 * Draws a key on a round backdrop.
 */
import { Circle, G, Path } from 'react-native-svg';

import { createIcon } from '../createIcon';
import { illustrationColors } from './illustrationColors';

/**
 * The key is laid out horizontally, then turned 45 degrees counterclockwise about the circle's
 * center, which puts its ring at the lower left.
 */
export const KeyBubble = createIcon('KeyBubble', '0 0 50 50', () => (
  <>
    <Circle cx={25} cy={25} fill={illustrationColors.backdrop} r={24} />
    <G
      stroke={illustrationColors.brand}
      strokeLinecap="round"
      strokeLinejoin="round"
      strokeWidth={3.2}
      transform="rotate(-45 25 25)"
    >
      <Circle cx={17.5} cy={25} r={6} />
      <Path d="M23.5 25H39V30.5M32.5 25V29.5" />
    </G>
  </>
));

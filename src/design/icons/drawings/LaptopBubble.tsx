/*
 * Draws a laptop with three dots on its screen, on a round backdrop.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';

import { createIcon } from '../createIcon';
import { illustrationColors } from './illustrationColors';

/**
 * Each dot is a 0.1-unit line that the round caps widen to 3.2 units.
 */
export const LaptopBubble = createIcon('LaptopBubble', '0 0 50 50', () => (
  <>
    <Circle cx={25} cy={25} fill={illustrationColors.backdrop} r={24} />
    <G stroke={illustrationColors.brand} strokeLinecap="round" strokeLinejoin="round" strokeWidth={3.2}>
      <Rect height={15} rx={2.5} width={22} x={14} y={14.5} />
      <Path d="M10.5 35H39.5" />
      <Path d="M20 22V22.1M25 22V22.1M30 22V22.1" />
    </G>
  </>
));

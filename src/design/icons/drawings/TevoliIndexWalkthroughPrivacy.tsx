/*
 * Draws a shield with a padlock on a round backdrop, in fixed illustration colors.
 */
import { Circle, Path, Rect } from 'react-native-svg';

import { createIcon } from '../createIcon';
import { illustrationColors } from './illustrationColors';

/**
 * The shackle is painted before the lock body, which covers its ends: they reach y 76, the body
 * starts at 74.
 */
export const TevoliIndexWalkthroughPrivacy = createIcon('TevoliIndexWalkthroughPrivacy', '0 0 154 154', () => (
  <>
    <Circle cx={77} cy={77} fill={illustrationColors.backdrop} r={74} />
    <Path
      d="M77 28C90 38 104 42 118 42V76C118 102 100 118 77 128C54 118 36 102 36 76V42C50 42 64 38 77 28Z"
      fill={illustrationColors.brand}
    />
    <Path d="M65 76V66A12 12 0 0 1 89 66V76" stroke={illustrationColors.cream} strokeWidth={6} />
    <Rect fill={illustrationColors.cream} height={28} rx={7} width={38} x={58} y={74} />
  </>
));

/*
 * Draws a landscape with a winding path, in fixed illustration colors.
 */
import { Circle, Path, Rect } from 'react-native-svg';

import { createIcon } from '../createIcon';
import { illustrationColors } from './illustrationColors';

/**
 * Layers run from back to front. Both hills reach down to y 180, so the nearer one covers the
 * farther; the path narrows from 58 units to a point.
 */
export const SeriesCardDefault = createIcon('SeriesCardDefault', '0 0 320 180', () => (
  <>
    <Rect fill={illustrationColors.backdrop} height={180} width={320} />
    <Circle cx={222} cy={70} fill={illustrationColors.sun} r={30} />
    <Path d="M0 104C50 64 110 66 160 94S270 112 320 80V180H0Z" fill={illustrationColors.leaf} />
    <Path d="M0 142C70 110 130 114 184 124S280 140 320 118V180H0Z" fill={illustrationColors.leafDeep} />
    <Path
      d="M88 180C112 158 190 162 190 147C190 137 172 132 175 122.6C178 132 220 135 220 150C220 168 158 166 146 180Z"
      fill={illustrationColors.cream}
    />
  </>
));

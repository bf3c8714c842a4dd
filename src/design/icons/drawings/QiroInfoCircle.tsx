/*
 * Draws a circled letter i; its dot is a 0.1-unit line widened to 24 by round caps.
 */
import { Circle, G, Path } from 'react-native-svg';

import { createIcon } from '../createIcon';

export const QiroInfoCircle = createIcon('QiroInfoCircle', '0 0 256 256', ({ primaryColor }) => (
  <G stroke={primaryColor} strokeLinecap="round" strokeLinejoin="round" strokeWidth={16}>
    <Circle cx={128} cy={128} r={96} />
    <Path d="M112 120H128V176H144" />
    <Path d="M126 84V84.1" strokeWidth={24} />
  </G>
));

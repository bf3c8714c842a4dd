/*
 * Fills the area above a wavy lower edge, starting above the view box.
 */
import { Path } from 'react-native-svg';

import { createIcon } from '../createIcon';

export const HeaderWave = createIcon('HeaderWave', '0 0 375 32', ({ primaryColor }) => (
  <Path d="M0 -20H375V12C330 26 285 30 235 22C160 10 90 4 0 24Z" fill={primaryColor} />
));

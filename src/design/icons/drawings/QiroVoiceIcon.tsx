/*
 * Draws four upright bars with round ends, all centered on y 128.
 */
import { Path } from 'react-native-svg';

import { createIcon } from '../createIcon';

export const QiroVoiceIcon = createIcon('QiroVoiceIcon', '0 0 256 256', ({ primaryColor }) => (
  <Path d="M36 104V152M97 48V208M159 80V176M220 104V152" stroke={primaryColor} strokeLinecap="round" strokeWidth={26} />
));

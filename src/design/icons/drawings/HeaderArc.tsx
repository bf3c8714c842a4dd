/*
 * Fills a shallow hump whose flat sides run far beyond the view box.
 */
import { Path } from 'react-native-svg';

import { createIcon } from '../createIcon';

export const HeaderArc = createIcon('HeaderArc', '0 0 450 42', ({ primaryColor }) => (
  <Path d="M-450 60V42H0C70 14 145 0 225 0S380 14 450 42H900V60Z" fill={primaryColor} />
));

/*
 * Fills a curved tail that narrows to a point at the lower right.
 */
import { Path } from 'react-native-svg';

import { createIcon } from '../createIcon';

export const QiroMessageTail = createIcon('QiroMessageTail', '0 0 24 24', ({ primaryColor }) => (
  <Path d="M18 8C18 15 19 20 23.4 23.4C16.4 24.6 9.6 22.6 5 17Z" fill={primaryColor} />
));

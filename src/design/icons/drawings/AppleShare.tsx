/*
 * Draws an open-topped box with an arrow rising out of it; the top edge stays open from x 8 to 16
 * for the shaft.
 */
import { Path } from 'react-native-svg';

import { createIcon } from '../createIcon';

export const AppleShare = createIcon('AppleShare', undefined, ({ primaryColor }) => (
  <Path
    d="M8 9.6H6.4A1.6 1.6 0 0 0 4.8 11.2V20A1.6 1.6 0 0 0 6.4 21.6H17.6A1.6 1.6 0 0 0 19.2 20V11.2A1.6 1.6 0 0 0 17.6 9.6H16M12 14.6V2.4M8.2 6.2L12 2.4L15.8 6.2"
    stroke={primaryColor}
    strokeLinecap="round"
    strokeLinejoin="round"
    strokeWidth={1.5}
  />
));

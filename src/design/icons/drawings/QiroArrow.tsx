/*
 * Draws an upward arrow whose shaft and head meet at (128, 44), in the primary color.
 */
import { Path } from 'react-native-svg';

import { createIcon } from '../createIcon';

export const QiroArrow = createIcon('QiroArrow', '0 0 256 256', ({ primaryColor }) => (
  <Path
    d="M128 212V44M56 116L128 44L200 116"
    stroke={primaryColor}
    strokeLinecap="round"
    strokeLinejoin="round"
    strokeWidth={24}
  />
));

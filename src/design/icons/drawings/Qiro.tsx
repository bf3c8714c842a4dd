/*
 * Draws a round character with a leaf-like tuft, two eyes and a smile, in fixed illustration
 * colors.
 */
import { Path } from 'react-native-svg';

import { createIcon } from '../createIcon';
import { illustrationColors } from './illustrationColors';

/**
 * The tuft is painted first so that the body hides its base. The body's outline also forms the
 * small point at the lower right.
 */
export const Qiro = createIcon('Qiro', '0 0 48 48', () => (
  <>
    <Path d="M23 14C22 6 28 1 38 1.5C38.5 10 33 14.5 23 14Z" fill={illustrationColors.brandWarm} />
    <Path
      d="M22.5 10C33 10 41.5 18 41.5 28C41.5 31.6 40.4 35 38.5 37.8L41.6 43.6C42.300 45 41 46.5 39.5 46L32.6 43.5C29.6 45.1 26.200 46 22.5 46C12 46 3.5 38 3.5 28S12 10 22.5 10Z"
      fill={illustrationColors.teal}
    />
    <Path d="M16 24V27.5M29 24V27.5" stroke={illustrationColors.cream} strokeLinecap="round" strokeWidth={5} />
    <Path
      d="M16.5 34.5C19.5 37.5 25.5 37.5 28.5 34.5"
      stroke={illustrationColors.cream}
      strokeLinecap="round"
      strokeWidth={3}
    />
  </>
));

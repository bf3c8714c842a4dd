import { G, Path } from 'react-native-svg';

import { createIcon } from '@/design/icons/createIcon';
import { illustrationColors } from '@/design/icons/drawings/illustrationColors';

export const CrossedFingers = createIcon('CrossedFingers', '0 0 80 80', () => (
  <>
    <Path d="M40 2C62 2 78 18 78 40S62 78 40 78S2 62 2 40S18 2 40 2Z" fill={illustrationColors.backdrop} />
    <G strokeLinecap="round" strokeLinejoin="round">
      <Path d="M46 46L33 17" stroke={illustrationColors.skinTan} strokeWidth={10} />
      <Path d="M34 46L46 15" stroke={illustrationColors.cream} strokeWidth={13} />
      <Path d="M34 46L46 15" stroke={illustrationColors.skinFair} strokeWidth={10} />
      <Path d="M29 42H50C54 42 56 45 55 49L53 62H30L26 49C25 45 26 42 29 42Z" fill={illustrationColors.skinFair} />
      <Path d="M45 51H53M44 57H52" stroke={illustrationColors.skinTan} strokeWidth={2} />
      <Path d="M27 49C32 46 38 48 42 54" stroke={illustrationColors.skinTan} strokeWidth={2} />
    </G>
    <Path d="M28 62H55V73C50 76.500 45 78 40 78S32 76.500 28 74Z" fill={illustrationColors.brand} />
  </>
));

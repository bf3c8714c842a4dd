/*
 * Draws a person on a round backdrop, flanked by two white bubbles that hold a heart and a moon.
 */
import { Circle, Path } from 'react-native-svg';

import { createIcon } from '../createIcon';
import { PersonBust } from './bust';
import { illustrationColors } from './illustrationColors';

/**
 * The custom shoulders end in an arc that follows the backdrop's edge: its radius of 56.9 at scale
 * 1.3 gives about 74, the circle's radius. Changing the scale, the position or the circle means
 * working out this path again.
 */
export const TevoliIndexWalkthroughPersonalised = createIcon(
  'TevoliIndexWalkthroughPersonalised',
  '0 0 154 154',
  () => (
    <>
      <Circle cx={77} cy={77} fill={illustrationColors.backdrop} r={74} />
      <PersonBust
        clothes={illustrationColors.violet}
        hair={illustrationColors.hair}
        hairstyle="bun"
        scale={1.3}
        shoulders="M-32 53.9C-32 34 -20 22 0 22S32 34 32 53.9A56.9 56.9 0 0 1 -32 53.9Z"
        skin={illustrationColors.skinTan}
        x={77}
        y={68}
      />
      <Circle cx={27} cy={64} fill={illustrationColors.white} r={15} />
      <Circle cx={127} cy={64} fill={illustrationColors.white} r={15} />
      <Path
        d="M27 73C20 68.6 18 65.4 18 62A4.6 4.6 0 0 1 27 60.4A4.6 4.6 0 0 1 36 62C36 65.4 34 68.6 27 73Z"
        fill={illustrationColors.brandWarm}
      />
      <Path d="M125 55A9 9 0 1 0 136 66A8 8 0 0 1 125 55Z" fill={illustrationColors.violet} />
    </>
  ),
);

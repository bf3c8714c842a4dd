/*
 * Draws two people side by side with a plus badge between them, in fixed illustration colors.
 */
import { Circle, Path } from 'react-native-svg';

import { createIcon } from '../createIcon';
import { PersonBust } from './bust';
import { illustrationColors } from './illustrationColors';

/**
 * Later shapes cover earlier ones: the second bust may overlap the first, and the ground line and
 * badge lie over both. The badge sits at x 160, midway between the busts at 112 and 208.
 */
export const PlusOneHero = createIcon('PlusOneHero', '0 0 320 240', () => (
  <>
    <Path
      d="M160 12C238 6 300 52 300 122C300 172 284 200 262 218H58C36 200 20 172 20 124C20 60 84 18 160 12Z"
      fill={illustrationColors.backdrop}
    />
    <PersonBust
      clothes={illustrationColors.violet}
      hair={illustrationColors.hairDark}
      hairstyle="short"
      scale={2}
      skin={illustrationColors.skinTan}
      x={112}
      y={92}
    />
    <PersonBust
      clothes={illustrationColors.brandWarm}
      hair={illustrationColors.hair}
      hairstyle="long"
      scale={1.85}
      skin={illustrationColors.skinFair}
      x={208}
      y={103.3}
    />
    <Path d="M24 218H296" stroke={illustrationColors.leaf} strokeLinecap="round" strokeWidth={6} />
    <Circle cx={160} cy={186} fill={illustrationColors.sun} r={27} />
    <Path d="M160 173V199M147 186H173" stroke={illustrationColors.ink} strokeLinecap="round" strokeWidth={7} />
  </>
));

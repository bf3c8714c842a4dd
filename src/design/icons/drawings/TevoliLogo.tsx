/*
 * Draws the two-color logo; the head, body and view box come from tevoliLogoShapes, so they stay
 * in one coordinate system.
 */
import { Circle, Path } from 'react-native-svg';

import { createIcon } from '../createIcon';
import { tevoliLogoShapes } from './tevoliLogoShapes';
import { illustrationColors } from './illustrationColors';

export const TevoliLogo = createIcon('TevoliLogo', tevoliLogoShapes.viewBox, () => (
  <>
    <Circle {...tevoliLogoShapes.head} fill={illustrationColors.brandWarm} />
    <Path d={tevoliLogoShapes.body} fill={illustrationColors.brand} />
  </>
));

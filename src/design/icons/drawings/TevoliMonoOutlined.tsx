/*
 * Outlines the logo in one color. The head has its own circle here, so changing
 * tevoliLogoShapes.head leaves it as it is.
 */
import { Circle, G, Path } from 'react-native-svg';

import { createIcon } from '../createIcon';
import { tevoliLogoShapes } from './tevoliLogoShapes';

export const TevoliMonoOutlined = createIcon('TevoliMonoOutlined', tevoliLogoShapes.viewBox, ({ primaryColor }) => (
  <G stroke={primaryColor} strokeLinejoin="round" strokeWidth={4.5}>
    <Circle cx={36} cy={13} r={8.5} />
    <Path d={tevoliLogoShapes.body} />
  </G>
));

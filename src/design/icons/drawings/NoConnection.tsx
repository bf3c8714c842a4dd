/*
 * Draws a plug and a socket pulled apart, with cables trailing off and sparks above the gap.
 */
import { G, Path } from 'react-native-svg';

import { staticPalette } from '../../tokens/colors';
import { createIcon } from '../createIcon';
import { illustrationColors } from './illustrationColors';

/**
 * Shared by the fill and the outline so that both keep the same edge.
 */
const plug = 'M28 9H37A4 4 0 0 1 41 13V27A4 4 0 0 1 37 31H28A11 11 0 0 1 28 9Z';

/**
 * The fill goes first so that the outline stays whole. The socket mirrors the plug about x 47.5:
 * 28 becomes 67 and 41 becomes 54.
 */
export const NoConnection = createIcon('NoConnection', undefined, ({ primaryColor, secondaryColor }) => (
  <>
    <Path d={plug} fill={primaryColor} />
    <G strokeLinecap="round" strokeLinejoin="round" strokeWidth={1.8}>
      <Path d="M42.5 15H48M42.5 25H48" stroke={staticPalette.pink.pink400} strokeWidth={3.2} />
      <Path d="M20.4 20A7.6 7.6 0 0 1 25.5 12.8" stroke={illustrationColors.white} />
      <G stroke={secondaryColor}>
        <Path d={plug} />
        <Path d="M2 33C10 34 8 20 17 20M78 20C87 20 85 6 93 7" />
        <Path d="M67 9H58A4 4 0 0 0 54 13V27A4 4 0 0 0 58 31H67A11 11 0 0 0 67 9Z" />
        <Path d="M43.4 7L41.8 3.2M48 5.6V1.6M52.6 7L54.2 3.2" />
      </G>
    </G>
    <Path d="M32.4 12.8L26 21H30.6L29.2 27.2L35.6 19H31Z" fill={illustrationColors.white} />
  </>
));

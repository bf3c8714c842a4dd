/*
 * Draws a phone showing the logo and a partly filled progress bar, with an up-arrow badge on its
 * edge and plants on both sides. The logo reuses tevoliLogoShapes, scaled to 0.84 to fit the
 * screen.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';

import { createIcon } from '../createIcon';
import { tevoliLogoShapes } from './tevoliLogoShapes';
import { illustrationColors } from './illustrationColors';
import { PlantDrawing } from './PlantDrawing';

/**
 * The screen is inset 8 units on every side of the phone. The progress bar is two lines from the
 * same start: 36 of 56 units are painted in the brand color, about 64 percent.
 */
export const UpdateApp = createIcon('UpdateApp', '0 0 320 260', () => (
  <>
    <Path
      d="M160 12C238 6 300 54 300 128C300 180 284 220 262 244H58C36 220 20 184 20 130C20 62 84 18 160 12Z"
      fill={illustrationColors.backdrop}
    />
    <Rect fill={illustrationColors.ink} height={206} rx={22} width={112} x={104} y={26} />
    <Rect fill={illustrationColors.cream} height={190} rx={15} width={96} x={112} y={34} />
    <G transform="translate(130 78) scale(0.84)">
      <Circle {...tevoliLogoShapes.head} fill={illustrationColors.brandWarm} />
      <Path d={tevoliLogoShapes.body} fill={illustrationColors.brand} />
    </G>
    <G strokeLinecap="round" strokeLinejoin="round">
      <Path d="M132 172H188" stroke={illustrationColors.backdrop} strokeWidth={9} />
      <Path d="M132 172H168" stroke={illustrationColors.brand} strokeWidth={9} />
      <Circle cx={220} cy={70} fill={illustrationColors.brandWarm} r={30} />
      <Path d="M220 84V57M208 68L220 56L232 68" stroke={illustrationColors.white} strokeWidth={6} />
      <Path d="M24 244H296" stroke={illustrationColors.leaf} strokeWidth={6} />
    </G>
    <PlantDrawing scale={1.7} x={72} y={242} />
    <PlantDrawing color={illustrationColors.leafDeep} scale={1.2} x={252} y={242} />
  </>
));

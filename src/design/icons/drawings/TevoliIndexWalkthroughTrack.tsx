/*
 * Draws a white card with a rising trend line that ends in a round marker, and a plant on a ground
 * line below.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';

import { createIcon } from '../createIcon';
import { illustrationColors } from './illustrationColors';
import { PlantDrawing } from './PlantDrawing';

/**
 * The top rule stops at x 90 to leave room for the marker, which starts at 102. The curve ends at
 * (110, 55), under the marker, so both must move together.
 */
export const TevoliIndexWalkthroughTrack = createIcon('TevoliIndexWalkthroughTrack', '0 0 154 154', () => (
  <>
    <Circle cx={77} cy={77} fill={illustrationColors.backdrop} r={74} />
    <Rect fill={illustrationColors.white} height={76} rx={12} width={104} x={25} y={36} />
    <G strokeLinecap="round" strokeLinejoin="round">
      <Path d="M38 56H90M38 74H116M38 92H116" stroke={illustrationColors.backdrop} strokeWidth={3} />
      <Path
        d="M39 95C53 95 54 76 66 76S80 87 90 78S101 58 110 55"
        stroke={illustrationColors.brand}
        strokeWidth={6.5}
      />
    </G>
    <Circle cx={111} cy={54} fill={illustrationColors.brandWarm} r={9} />
    <PlantDrawing color={illustrationColors.leafDeep} scale={0.9} x={112} y={124} />
    <Path d="M36 124H118" stroke={illustrationColors.leafDeep} strokeLinecap="round" strokeWidth={5} />
  </>
));

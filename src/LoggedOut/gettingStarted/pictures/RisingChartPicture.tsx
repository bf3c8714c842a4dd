import { Circle, G, Path, Rect } from 'react-native-svg';

import { illustrationColors } from '@/design/icons/drawings/illustrationColors';
import { PlantDrawing } from '@/design/icons/drawings/PlantDrawing';

import { type SlidePictureProps, HillLandscape } from './HillLandscape';

export const RisingChartPicture = (props: SlidePictureProps) => (
  <HillLandscape {...props} glow="#7d74b3" hill="#3a3569" sky="#4c4680">
    <PlantDrawing color={illustrationColors.lilac} scale={2} x={72} y={488} />
    <Rect fill={illustrationColors.cream} height={176} rx={24} width={238} x={76} y={232} />
    <G strokeLinecap="round" strokeLinejoin="round">
      <Path d="M102 272H206M102 320H288M102 368H288" stroke={illustrationColors.backdrop} strokeWidth={6} />
      <Path
        d="M104 372C138 372 140 326 168 326S200 356 224 332S248 276 276 270"
        stroke={illustrationColors.brand}
        strokeWidth={12}
      />
    </G>
    <Circle cx={278} cy={268} fill={illustrationColors.brandWarm} r={18} />
  </HillLandscape>
);

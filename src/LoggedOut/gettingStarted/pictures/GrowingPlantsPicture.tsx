import { Circle } from 'react-native-svg';

import { illustrationColors } from '@/design/icons/drawings/illustrationColors';
import { PlantDrawing } from '@/design/icons/drawings/PlantDrawing';

import { type SlidePictureProps, HillLandscape } from './HillLandscape';

export const GrowingPlantsPicture = (props: SlidePictureProps) => (
  <HillLandscape {...props} glow="#3f8f86" hill="#14555a" sky="#1c6669">
    <Circle cx={254} cy={262} fill={illustrationColors.sun} r={46} />
    <PlantDrawing color={illustrationColors.leafDeep} scale={1.4} x={98} y={486} />
    <PlantDrawing color={illustrationColors.leaf} scale={2.5} x={180} y={482} />
    <PlantDrawing color={illustrationColors.backdrop} scale={4} x={288} y={500} />
  </HillLandscape>
);

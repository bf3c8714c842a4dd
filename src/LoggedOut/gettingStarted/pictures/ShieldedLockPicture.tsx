import { Circle, Path, Rect } from 'react-native-svg';

import { illustrationColors } from '@/design/icons/drawings/illustrationColors';
import { PlantDrawing } from '@/design/icons/drawings/PlantDrawing';

import { type SlidePictureProps, HillLandscape } from './HillLandscape';

export const ShieldedLockPicture = (props: SlidePictureProps) => (
  <HillLandscape {...props} glow="#a06f86" hill="#4f3353" sky="#654466">
    <Path d="M320 226A24 24 0 1 0 342 258A21 21 0 0 1 320 226Z" fill={illustrationColors.cream} />
    <PlantDrawing color={illustrationColors.leafDeep} scale={2} x={84} y={490} />
    <Path
      d="M195 232C222 252 250 260 280 260V330C280 388 242 422 195 442C148 422 110 388 110 330V260C140 260 168 252 195 232Z"
      fill={illustrationColors.teal}
    />
    <Path
      d="M171 332V312A24 24 0 0 1 219 312V332"
      stroke={illustrationColors.cream}
      strokeLinecap="round"
      strokeWidth={12}
    />
    <Rect fill={illustrationColors.cream} height={56} rx={14} width={78} x={156} y={328} />
    <Circle cx={195} cy={356} fill={illustrationColors.brand} r={8} />
  </HillLandscape>
);

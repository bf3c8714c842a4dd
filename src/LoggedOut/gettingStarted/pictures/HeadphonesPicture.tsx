import { Circle, Path, Rect } from 'react-native-svg';

import { PersonBust } from '@/design/icons/drawings/bust';
import { illustrationColors } from '@/design/icons/drawings/illustrationColors';

import { type SlidePictureProps, HillLandscape } from './HillLandscape';

export const HeadphonesPicture = (props: SlidePictureProps) => (
  <HillLandscape {...props} glow="#5c9bb0" hill="#1c5066" sky="#28627a">
    <PersonBust
      clothes={illustrationColors.brandWarm}
      hair={illustrationColors.hair}
      hairstyle="bun"
      scale={3.4}
      skin={illustrationColors.skinTan}
      x={195}
      y={344}
    />
    <Path
      d="M139 344C139 264 251 264 251 344"
      stroke={illustrationColors.cream}
      strokeLinecap="round"
      strokeWidth={10}
    />
    <Rect fill={illustrationColors.cream} height={46} rx={13} width={26} x={126} y={326} />
    <Rect fill={illustrationColors.cream} height={46} rx={13} width={26} x={238} y={326} />
    <Circle cx={78} cy={282} fill={illustrationColors.sun} r={30} />
    <Path
      d="M71 270L91 282L71 294Z"
      fill={illustrationColors.ink}
      stroke={illustrationColors.ink}
      strokeLinejoin="round"
      strokeWidth={3}
    />
    <Circle cx={316} cy={260} fill={illustrationColors.backdrop} r={26} />
    <Path
      d="M304 260V260M312 252V268M320 246V274M328 255V265"
      stroke={illustrationColors.brand}
      strokeLinecap="round"
      strokeWidth={5}
    />
  </HillLandscape>
);

import { Circle, Path, Rect } from 'react-native-svg';

import { Bust } from '@/design/icons/drawings/bust';
import { paint } from '@/design/icons/drawings/paint';

import { type Place, Scene } from './Scene';

export const QuietListener = (place: Place) => (
  <Scene {...place} glow="#5c9bb0" hill="#1c5066" sky="#28627a">
    <Bust
      clothes={paint.brandWarm}
      hair={paint.hair}
      hairstyle="bun"
      scale={3.4}
      skin={paint.skinTan}
      x={195}
      y={344}
    />
    <Path d="M139 344C139 264 251 264 251 344" stroke={paint.cream} strokeLinecap="round" strokeWidth={10} />
    <Rect fill={paint.cream} height={46} rx={13} width={26} x={126} y={326} />
    <Rect fill={paint.cream} height={46} rx={13} width={26} x={238} y={326} />
    <Circle cx={78} cy={282} fill={paint.sun} r={30} />
    <Path d="M71 270L91 282L71 294Z" fill={paint.ink} stroke={paint.ink} strokeLinejoin="round" strokeWidth={3} />
    <Circle cx={316} cy={260} fill={paint.backdrop} r={26} />
    <Path
      d="M304 260V260M312 252V268M320 246V274M328 255V265"
      stroke={paint.brand}
      strokeLinecap="round"
      strokeWidth={5}
    />
  </Scene>
);

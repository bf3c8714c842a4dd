import type { PropsWithChildren } from 'react';
import { Circle, Path, Rect, Svg } from 'react-native-svg';

interface Props extends PropsWithChildren {
  sky: string;
  glow: string;
  hill: string;
  /** Carries white text. */
  ground: string;
}

/** Hills at dusk that fill the screen, whatever its shape. What matters stands between 220 and 470 from the top. */
export const Scene = ({ sky, glow, hill, ground, children }: Props) => (
  <Svg fill="none" height="100%" preserveAspectRatio="xMidYMid slice" viewBox="0 0 390 844" width="100%">
    <Rect fill={sky} height={844} width={390} />
    <Circle cx={195} cy={330} fill={glow} fillOpacity={0.35} r={230} />
    <Circle cx={195} cy={330} fill={glow} fillOpacity={0.5} r={150} />
    <Path d="M0 452C70 400 150 396 222 430S340 470 390 424V844H0Z" fill={hill} />
    {children}
    <Path d="M0 500C90 456 200 466 270 490S360 510 390 496V844H0Z" fill={ground} />
  </Svg>
);

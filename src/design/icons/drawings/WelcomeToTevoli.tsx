import { Circle, G, Path } from 'react-native-svg';

import { createIcon } from '../createIcon';
import { mark } from './mark';
import { paint } from './paint';

interface FriendProps {
  x: number;
  y: number;
  scale: number;
  skin: string;
  clothes: string;
}

const Friend = ({ x, y, scale, skin, clothes }: FriendProps) => (
  <G transform={`translate(${x} ${y}) scale(${scale})`}>
    <Circle {...mark.head} fill={skin} />
    <Path d={mark.body} fill={clothes} />
  </G>
);

export const WelcomeToTevoli = createIcon('WelcomeToTevoli', '0 0 320 240', () => (
  <>
    <Path
      d="M160 10C240 4 306 56 306 126C306 196 246 232 160 232S14 198 14 128C14 60 84 16 160 10Z"
      fill={paint.backdrop}
    />
    <Circle cx={160} cy={78} fill={paint.sun} r={44} />
    <Path d="M22 166C70 138 110 150 160 150S252 136 298 164C282 210 228 232 160 232S38 210 22 166Z" fill={paint.leaf} />
    <Friend clothes={paint.violet} scale={1.1} skin={paint.skinTan} x={42} y={94} />
    <Friend clothes={paint.brandWarm} scale={1.1} skin={paint.skinFair} x={200} y={94} />
    <Friend clothes={paint.brand} scale={1.5} skin={paint.skinDeep} x={106} y={84} />
  </>
));

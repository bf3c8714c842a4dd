import { Circle, G, Path } from 'react-native-svg';

import { createIcon } from '../createIcon';
import { tevoliLogoShapes } from './tevoliLogoShapes';
import { illustrationColors } from './illustrationColors';

interface FriendProps {
  x: number;
  y: number;
  scale: number;
  skin: string;
  clothes: string;
}

const Friend = ({ x, y, scale, skin, clothes }: FriendProps) => (
  <G transform={`translate(${x} ${y}) scale(${scale})`}>
    <Circle {...tevoliLogoShapes.head} fill={skin} />
    <Path d={tevoliLogoShapes.body} fill={clothes} />
  </G>
);

export const WelcomeToTevoli = createIcon('WelcomeToTevoli', '0 0 320 240', () => (
  <>
    <Path
      d="M160 10C240 4 306 56 306 126C306 196 246 232 160 232S14 198 14 128C14 60 84 16 160 10Z"
      fill={illustrationColors.backdrop}
    />
    <Circle cx={160} cy={78} fill={illustrationColors.sun} r={44} />
    <Path
      d="M22 166C70 138 110 150 160 150S252 136 298 164C282 210 228 232 160 232S38 210 22 166Z"
      fill={illustrationColors.leaf}
    />
    <Friend clothes={illustrationColors.violet} scale={1.1} skin={illustrationColors.skinTan} x={42} y={94} />
    <Friend clothes={illustrationColors.brandWarm} scale={1.1} skin={illustrationColors.skinFair} x={200} y={94} />
    <Friend clothes={illustrationColors.brand} scale={1.5} skin={illustrationColors.skinDeep} x={106} y={84} />
  </>
));

/*
 * Draws two people in separate call windows, one raising a hand, with a paper plane flying off to
 * the upper left. Window and Controls are placed by hand for each person, and the figures come
 * from PersonBust. Arms are painted after both windows so that they can cross the frames.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';

import { createIcon } from '../createIcon';
import { PersonBust } from './bust';
import { illustrationColors } from './illustrationColors';
import { PlantDrawing } from './PlantDrawing';

/**
 * The panel is inset 5 units at the top and sides, leaving a 23-unit strip below it for the
 * controls.
 */
const Window = ({ x, y, color }: { x: number; y: number; color: string }) => (
  <G>
    <Rect fill={illustrationColors.lilac} height={132} rx={14} width={112} x={x} y={y} />
    <Rect fill={color} height={104} rx={9} width={102} x={x + 5} y={y + 5} />
  </G>
);

/**
 * The position is the center of the middle dot. For the window at (10, 76), that is x 10 + 56 = 66
 * and y 197, the middle of the strip from 185 to 208.
 */
const Controls = ({ x, y }: { x: number; y: number }) => (
  <G>
    <Circle cx={x - 16} cy={y} fill={illustrationColors.white} r={5} />
    <Circle cx={x} cy={y} fill={illustrationColors.violet} r={5} />
    <Circle cx={x + 16} cy={y} fill={illustrationColors.white} r={5} />
  </G>
);

/**
 * The plane's three triangles share the tip (30, 28). Its trail looks dotted because the round
 * caps widen each 1-unit dash to the stroke's width.
 */
export const SendInvite = createIcon('SendInvite', undefined, () => (
  <>
    <Window color={illustrationColors.backdrop} x={10} y={76} />
    <PersonBust
      clothes={illustrationColors.sun}
      hair={illustrationColors.hairDark}
      hairstyle="curly"
      skin={illustrationColors.skinDeep}
      x={60}
      y={123}
    />
    <Controls x={66} y={197} />
    <Window color="#e3d6fe" x={135} y={40} />
    <PersonBust
      clothes={illustrationColors.brandWarm}
      hair={illustrationColors.hair}
      hairstyle="bun"
      skin={illustrationColors.skinFair}
      x={196}
      y={87}
    />
    <Controls x={191} y={161} />
    <G strokeLinecap="round" strokeLinejoin="round">
      <Path d="M169 136C152 132 142 116 138 92" stroke={illustrationColors.brandWarm} strokeWidth={14} />
      <Circle cx={137} cy={85} fill={illustrationColors.skinFair} r={8} />
      <Path d="M97 176V158" stroke={illustrationColors.sun} strokeWidth={16} />
      <Rect fill={illustrationColors.skinDeep} height={22} rx={8} width={26} x={85} y={133} />
      <Path d="M90 138C92 132 91 128 92 122" stroke={illustrationColors.skinDeep} strokeWidth={9} />
      <Path d="M102 140H110M102 146H110" stroke={illustrationColors.hair} strokeWidth={1.8} />
      <Path d="M126 76C112 62 104 58 92 54" stroke={illustrationColors.violet} strokeDasharray="1 8" strokeWidth={3} />
      <Path d="M30 28L86 40L62 52Z" fill={illustrationColors.lilac} />
      <Path d="M30 28L62 52L56 66Z" fill={illustrationColors.violet} />
      <Path d="M30 28L56 58L46 70Z" fill={illustrationColors.lilac} />
      <Path d="M14 226H243" stroke={illustrationColors.leaf} strokeWidth={5} />
    </G>
    <PlantDrawing x={150} y={224} />
    <PlantDrawing scale={0.8} x={226} y={224} color={illustrationColors.leafDeep} />
  </>
));

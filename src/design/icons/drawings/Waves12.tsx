import { Circle, G, Rect } from 'react-native-svg';

import { createWavePicture } from './waves';

const scales = [
  [0, 90],
  [160, 90],
  [320, 90],
  [80, 140],
  [240, 140],
  [0, 190],
  [160, 190],
  [320, 190],
];

export const Waves12 = createWavePicture('Waves12', ({ secondaryColor, tertiaryColor }) => (
  <>
    <Rect fill={tertiaryColor} height={200} width={320} />
    {scales.map(([x, y]) => (
      <G key={`${x} ${y}`}>
        <Circle cx={x} cy={y} fill={tertiaryColor} r={82} />
        <Circle cx={x} cy={y} fill={secondaryColor} fillOpacity={0.7} r={77} />
        <Circle cx={x} cy={y} fill={secondaryColor} r={46} />
      </G>
    ))}
  </>
));

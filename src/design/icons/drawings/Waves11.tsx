import { Circle, G, Rect } from 'react-native-svg';

import { createWavePicture } from './waves';

export const Waves11 = createWavePicture('Waves11', ({ primaryColor, secondaryColor, tertiaryColor }) => (
  <>
    <Rect fill={secondaryColor} height={200} width={320} />
    <G stroke={tertiaryColor} strokeOpacity={0.4} strokeWidth={5}>
      {[52, 76, 100, 124, 148, 172, 196, 220].map((r) => (
        <Circle cx={104} cy={112} key={r} r={r} />
      ))}
    </G>
    <Circle cx={104} cy={112} fill={primaryColor} r={32} />
  </>
));

import { G, Path, Rect } from 'react-native-svg';

import { createWavePicture, getWaveLinePath } from './waves';

export const Waves4 = createWavePicture('Waves4', ({ primaryColor, secondaryColor, tertiaryColor }) => (
  <>
    <Rect fill={primaryColor} height={200} width={320} />
    <G strokeWidth={46} transform="rotate(-24 160 100)">
      <Path d={getWaveLinePath({ y: 40, rise: 16, length: 260, crest: 60 })} stroke={secondaryColor} />
      <Path
        d={getWaveLinePath({ y: 106, rise: 16, length: 260, crest: 80 })}
        stroke={tertiaryColor}
        strokeOpacity={0.85}
      />
      <Path d={getWaveLinePath({ y: 172, rise: 16, length: 260, crest: 100 })} stroke={secondaryColor} />
    </G>
  </>
));

import { G, Path, Rect } from 'react-native-svg';

import { createWavePicture, getWaveLinePath } from './waves';

export const Waves9 = createWavePicture('Waves9', ({ primaryColor, secondaryColor, tertiaryColor }) => (
  <>
    <Rect fill={tertiaryColor} height={200} width={320} />
    <G strokeWidth={54}>
      <Path
        d={getWaveLinePath({ y: 100, rise: 44, length: 400, crest: 80 })}
        stroke={secondaryColor}
        strokeOpacity={0.6}
      />
      <Path
        d={getWaveLinePath({ y: 100, rise: 44, length: 400, crest: 280 })}
        stroke={primaryColor}
        strokeOpacity={0.8}
      />
    </G>
  </>
));

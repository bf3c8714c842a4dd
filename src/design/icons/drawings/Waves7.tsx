import { Path, Rect } from 'react-native-svg';

import { createWavePicture, getPathOfAreaBelowWave } from './waves';

export const Waves7 = createWavePicture('Waves7', ({ secondaryColor, tertiaryColor }) => (
  <>
    <Rect fill={tertiaryColor} height={200} width={320} />
    {[0, 1, 2, 3, 4, 5, 6].map((row) => (
      <Path
        d={getPathOfAreaBelowWave({ y: 26 + row * 26, rise: 7 + row, length: 240, crest: 60 + row * 22 })}
        fill={secondaryColor}
        fillOpacity={0.24}
        key={row}
      />
    ))}
  </>
));

import { Circle, Path, Rect } from 'react-native-svg';

import { createWavePicture, getPathOfAreaBelowWave } from './waves';

export const Waves6 = createWavePicture('Waves6', ({ primaryColor, secondaryColor, tertiaryColor }) => (
  <>
    <Rect fill={primaryColor} height={200} width={320} />
    <Circle cx={116} cy={72} fill={tertiaryColor} r={26} />
    <Path
      d={getPathOfAreaBelowWave({ y: 124, rise: 12, length: 280, crest: 60 })}
      fill={secondaryColor}
      fillOpacity={0.45}
    />
    <Path
      d={getPathOfAreaBelowWave({ y: 148, rise: 12, length: 300, crest: 200 })}
      fill={secondaryColor}
      fillOpacity={0.6}
    />
    <Path d={getPathOfAreaBelowWave({ y: 174, rise: 10, length: 280, crest: 100 })} fill={secondaryColor} />
  </>
));

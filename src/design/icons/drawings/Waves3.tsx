import { Circle, Path, Rect } from 'react-native-svg';

import { createWavePicture, getPathOfAreaBelowWave } from './waves';

export const Waves3 = createWavePicture('Waves3', ({ primaryColor, secondaryColor, tertiaryColor }) => (
  <>
    <Rect fill={tertiaryColor} height={200} width={320} />
    <Circle cx={206} cy={84} fill={secondaryColor} fillOpacity={0.55} r={38} />
    <Path d={getPathOfAreaBelowWave({ y: 112, rise: 12, length: 320, crest: 90 })} fill={secondaryColor} />
    <Path
      d={getPathOfAreaBelowWave({ y: 146, rise: 12, length: 300, crest: 240 })}
      fill={primaryColor}
      fillOpacity={0.7}
    />
    <Path d={getPathOfAreaBelowWave({ y: 174, rise: 10, length: 320, crest: 60 })} fill={primaryColor} />
  </>
));

/*
 * Paints waves along both the bottom and the top of a plain backdrop.
 */
import { G, Path, Rect } from 'react-native-svg';

import { createWavePicture, getPathOfAreaBelowWave } from './waves';

/**
 * The top pair is built like the bottom one, then turned 180 degrees about the center (160, 100),
 * so y 146 becomes 54 and each fill hangs from the top edge.
 */
export const Waves10 = createWavePicture('Waves10', ({ primaryColor, secondaryColor, tertiaryColor }) => (
  <>
    <Rect fill={tertiaryColor} height={200} width={320} />
    <Path d={getPathOfAreaBelowWave({ y: 142, rise: 18, length: 340, crest: 70 })} fill={secondaryColor} />
    <Path d={getPathOfAreaBelowWave({ y: 168, rise: 14, length: 320, crest: 110 })} fill={primaryColor} />
    <G transform="rotate(180 160 100)">
      <Path
        d={getPathOfAreaBelowWave({ y: 146, rise: 18, length: 340, crest: 240 })}
        fill={secondaryColor}
        fillOpacity={0.55}
      />
      <Path d={getPathOfAreaBelowWave({ y: 172, rise: 14, length: 320, crest: 200 })} fill={secondaryColor} />
    </G>
  </>
));

/*
 * Paints three wave layers from back to front over a plain backdrop.
 */
import { Path, Rect } from 'react-native-svg';

import { createWavePicture, getPathOfAreaBelowWave } from './waves';

/**
 * Lower waves must come later to cover those behind them. Differing lengths and crests keep the
 * layers from running in parallel.
 */
export const Waves1 = createWavePicture('Waves1', ({ primaryColor, secondaryColor, tertiaryColor }) => (
  <>
    <Rect fill={tertiaryColor} height={200} width={320} />
    <Path
      d={getPathOfAreaBelowWave({ y: 92, rise: 22, length: 300, crest: 70 })}
      fill={secondaryColor}
      fillOpacity={0.45}
    />
    <Path d={getPathOfAreaBelowWave({ y: 126, rise: 18, length: 260, crest: 210 })} fill={secondaryColor} />
    <Path d={getPathOfAreaBelowWave({ y: 164, rise: 14, length: 280, crest: 90 })} fill={primaryColor} />
  </>
));

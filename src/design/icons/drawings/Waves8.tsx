import { Circle, Rect } from 'react-native-svg';

import { createWavePicture } from './waves';

export const Waves8 = createWavePicture('Waves8', ({ primaryColor, secondaryColor, tertiaryColor }) => (
  <>
    <Rect fill={tertiaryColor} height={200} width={320} />
    <Circle cx={120} cy={200} fill={secondaryColor} fillOpacity={0.35} r={164} />
    <Circle cx={120} cy={200} fill={secondaryColor} fillOpacity={0.7} r={128} />
    <Circle cx={120} cy={200} fill={primaryColor} r={92} />
    <Circle cx={120} cy={200} fill={secondaryColor} r={56} />
    <Circle cx={120} cy={200} fill={tertiaryColor} r={22} />
  </>
));

import { Circle, Rect } from 'react-native-svg';

import { createWavePicture } from './waves';

export const Waves2 = createWavePicture('Waves2', ({ primaryColor, secondaryColor, tertiaryColor }) => (
  <>
    <Rect fill={secondaryColor} height={200} width={320} />
    <Circle cx={250} cy={190} fill={primaryColor} fillOpacity={0.35} r={200} />
    <Circle cx={250} cy={190} fill={primaryColor} fillOpacity={0.5} r={152} />
    <Circle cx={250} cy={190} fill={primaryColor} fillOpacity={0.8} r={104} />
    <Circle cx={250} cy={190} fill={tertiaryColor} fillOpacity={0.85} r={56} />
  </>
));

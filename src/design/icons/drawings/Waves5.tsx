import { Ellipse, Rect } from 'react-native-svg';

import { createWavePicture } from './waves';

export const Waves5 = createWavePicture('Waves5', ({ primaryColor, secondaryColor, tertiaryColor }) => (
  <>
    <Rect fill={tertiaryColor} height={200} width={320} />
    <Ellipse cx={90} cy={214} fill={secondaryColor} fillOpacity={0.5} rx={150} ry={130} />
    <Ellipse cx={256} cy={224} fill={secondaryColor} rx={140} ry={112} />
    <Ellipse cx={120} cy={236} fill={primaryColor} rx={170} ry={86} />
  </>
));

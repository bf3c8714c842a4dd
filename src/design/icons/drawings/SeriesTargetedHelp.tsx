import { Circle } from 'react-native-svg';

import { orange } from '../../tokens/scales';
import { paint } from './paint';
import { createSeriesPicture } from './seriesPicture';

export const SeriesTargetedHelp = createSeriesPicture(
  'SeriesTargetedHelp',
  orange.orange200,
  <>
    <Circle cx={18} cy={18} r={9.4} />
    <Circle cx={18} cy={18} r={5.4} />
    <Circle cx={18} cy={18} fill={paint.ink} r={1.2} />
  </>,
);

import { Circle, Path } from 'react-native-svg';

import { createIcon } from '../createIcon';
import { mark } from './mark';
import { paint } from './paint';

export const TevoliLogo = createIcon('TevoliLogo', mark.viewBox, () => (
  <>
    <Circle {...mark.head} fill={paint.brandWarm} />
    <Path d={mark.body} fill={paint.brand} />
  </>
));

/*
 * Passes an aqua tone and a figure with raised arms to createCourseCategoryIcon; arms, trunk and
 * legs form one path.
 */
import { Circle, Path } from 'react-native-svg';

import { aqua } from '../../tokens/scales';
import { createCourseCategoryIcon } from './createCourseCategoryIcon';

export const SeriesPersonalGrowth = createCourseCategoryIcon(
  'SeriesPersonalGrowth',
  aqua.aqua200,
  <>
    <Circle cx={18} cy={10.8} r={2.9} />
    <Path d="M8.8 11C10.4 15.2 14 17.2 18 17.2S25.6 15.2 27.2 11M18 17.2V21.8M14.2 28L18 21.8L21.8 28" />
  </>,
);

/*
 * Passes an orange tone and a target to createCourseCategoryIcon: three circles around (18, 18),
 * of which the smallest is filled with ink.
 */
import { Circle } from 'react-native-svg';

import { orange } from '../../tokens/scales';
import { illustrationColors } from './illustrationColors';
import { createCourseCategoryIcon } from './createCourseCategoryIcon';

export const SeriesTargetedHelp = createCourseCategoryIcon(
  'SeriesTargetedHelp',
  orange.orange200,
  <>
    <Circle cx={18} cy={18} r={9.4} />
    <Circle cx={18} cy={18} r={5.4} />
    <Circle cx={18} cy={18} fill={illustrationColors.ink} r={1.2} />
  </>,
);

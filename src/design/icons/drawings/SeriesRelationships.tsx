/*
 * Passes a pink tone and three circles to createCourseCategoryIcon; they overlap because their
 * centers lie under 8 units apart.
 */
import { Circle } from 'react-native-svg';

import { pink } from '../../tokens/scales';
import { createCourseCategoryIcon } from './createCourseCategoryIcon';

export const SeriesRelationships = createCourseCategoryIcon(
  'SeriesRelationships',
  pink.pink200,
  <>
    <Circle cx={18} cy={14} r={5} />
    <Circle cx={14.2} cy={20.8} r={5} />
    <Circle cx={21.8} cy={20.8} r={5} />
  </>,
);

/*
 * Passes an orange tone and a slanted pencil to createCourseCategoryIcon; a short line marks off
 * its upper end.
 */
import { Path } from 'react-native-svg';

import { orange } from '../../tokens/scales';
import { createCourseCategoryIcon } from './createCourseCategoryIcon';

export const SeriesWork = createCourseCategoryIcon(
  'SeriesWork',
  orange.orange200,
  <>
    <Path d="M10 26L11.2 21.2L22.6 9.8A1.6 1.6 0 0 1 24.9 9.8L26.2 11.1A1.6 1.6 0 0 1 26.2 13.4L14.8 24.8Z" />
    <Path d="M20 12.4L23.6 16" />
  </>,
);

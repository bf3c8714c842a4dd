/*
 * Passes a literal lilac color, a crescent moon and two letter Zs to createCourseCategoryIcon.
 */
import { Path } from 'react-native-svg';

import { createCourseCategoryIcon } from './createCourseCategoryIcon';

export const SeriesSleep = createCourseCategoryIcon(
  'SeriesSleep',
  '#dcdafa',
  <>
    <Path d="M15.4 10.2A8.6 8.6 0 1 0 26 21.2A8 8 0 0 1 15.4 10.2Z" />
    <Path d="M20 14H23.4L20 18H23.4M25 8.6H27.6L25 11.8H27.6" />
  </>,
);

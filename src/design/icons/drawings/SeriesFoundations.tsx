/*
 * Passes a blue tone and a graduation cap to createCourseCategoryIcon; the tassel hangs from the
 * board's right corner.
 */
import { Path } from 'react-native-svg';

import { blue } from '../../tokens/scales';
import { createCourseCategoryIcon } from './createCourseCategoryIcon';

export const SeriesFoundations = createCourseCategoryIcon(
  'SeriesFoundations',
  blue.blue200,
  <>
    <Path d="M18 10.4L29 15.6L18 20.8L7 15.6Z" />
    <Path d="M11.8 18.2V23C13 24.8 15.2 25.7 18 25.7S23 24.8 24.2 23V18.2M29 15.6V22" />
  </>,
);

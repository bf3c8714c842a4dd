/*
 * Passes a green tone and two shapes to createCourseCategoryIcon: a heart, symmetric about x 18,
 * and a pulse line across it.
 */
import { Path } from 'react-native-svg';

import { green } from '../../tokens/scales';
import { createCourseCategoryIcon } from './createCourseCategoryIcon';

export const SeriesBodyHealth = createCourseCategoryIcon(
  'SeriesBodyHealth',
  green.green200,
  <>
    <Path d="M18 27C11.8 23.2 8.8 19.6 8.8 15.8A4.7 4.7 0 0 1 18 14A4.7 4.7 0 0 1 27.2 15.8C27.2 19.6 24.2 23.2 18 27Z" />
    <Path d="M12.4 18.6H14.8L16.6 15.8L19.4 21.4L21.2 18.6H23.6" />
  </>,
);

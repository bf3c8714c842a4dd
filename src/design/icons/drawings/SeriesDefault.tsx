/*
 * Passes a purple tone, a head in profile and a small heart to createCourseCategoryIcon.
 */
import { Path } from 'react-native-svg';

import { purple } from '../../tokens/scales';
import { illustrationColors } from './illustrationColors';
import { createCourseCategoryIcon } from './createCourseCategoryIcon';

/**
 * The heart is filled and sets its own 0.6 stroke, which keeps its edge thin at this size.
 */
export const SeriesDefault = createCourseCategoryIcon(
  'SeriesDefault',
  purple.purple200,
  <>
    <Path d="M13 28.5V24.4C10.5 22.7 9 20 9 16.9C9 12 12.9 8.3 17.6 8.3C22.2 8.3 25.6 11.6 25.8 15.9L27.8 19.4C28.1 20 27.7 20.7 27 20.7H25.8V23C25.8 24.4 24.7 25.4 23.3 25.4H21.4V28.5" />
    <Path
      d="M17.4 20.4C14.8 18.8 13.6 17.4 13.6 15.8A2 2 0 0 1 17.4 15A2 2 0 0 1 21.2 15.8C21.2 17.4 20 18.8 17.4 20.4Z"
      fill={illustrationColors.ink}
      strokeWidth={0.6}
    />
  </>,
);

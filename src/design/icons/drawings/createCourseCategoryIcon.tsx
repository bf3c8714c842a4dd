import type { ReactNode } from 'react';
import { G, Path } from 'react-native-svg';

import { createIcon } from '../createIcon';
import { illustrationColors } from './illustrationColors';

/** Creates the icon of a category of series: dark lines on a coloured shape, 36 × 36 points. */
export const createCourseCategoryIcon = (name: string, tint: string, lines: ReactNode) =>
  createIcon(name, undefined, () => (
    <>
      <Path
        d="M19 1.2C28.6 0.8 35 8 34.8 17.4C34.6 27.4 28 34.6 18.4 34.8C8.6 35 1 28.4 1.2 18.6C1.4 9.4 9.4 1.6 19 1.2Z"
        fill={tint}
      />
      <G stroke={illustrationColors.ink} strokeLinecap="round" strokeLinejoin="round" strokeWidth={1.6}>
        {lines}
      </G>
    </>
  ));

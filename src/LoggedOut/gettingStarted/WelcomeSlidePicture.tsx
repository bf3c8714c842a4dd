import { memo } from 'react';

import type { SlidePictureProps } from './pictures/HillLandscape';
import type { welcomeSlides } from './welcomeSlides';

type Props = SlidePictureProps & Pick<(typeof welcomeSlides)[number], 'Picture'>;

/** Memoised, so that a swipe doesn't render the picture again. */
export const WelcomeSlidePicture = memo(function SlidePicture({ Picture, ...place }: Props) {
  return <Picture {...place} />;
});

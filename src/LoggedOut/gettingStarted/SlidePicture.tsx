import { memo } from 'react';

import type { Place } from './pictures/Scene';
import type { slides } from './slides';

type Props = Place & Pick<(typeof slides)[number], 'Picture'>;

/** Isn't drawn anew when a swipe changes how much of it shows. */
export const SlidePicture = memo(function SlidePicture({ Picture, ...place }: Props) {
  return <Picture {...place} />;
});

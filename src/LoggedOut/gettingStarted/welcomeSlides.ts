import { GrowingPlantsPicture } from './pictures/GrowingPlantsPicture';
import { HeadphonesPicture } from './pictures/HeadphonesPicture';
import { RisingChartPicture } from './pictures/RisingChartPicture';
import { ShieldedLockPicture } from './pictures/ShieldedLockPicture';

export const welcomeSlides = [
  {
    titleKey: 'getting_started.carousel_data.measure_and_improve.title',
    Picture: GrowingPlantsPicture,
    ground: '#0c3b40',
  },
  { titleKey: 'getting_started.carousel_data.insights.title', Picture: RisingChartPicture, ground: '#2b2754' },
  { titleKey: 'getting_started.carousel_data.tools.title', Picture: HeadphonesPicture, ground: '#123a4c' },
  { titleKey: 'getting_started.carousel_data.confidential.title', Picture: ShieldedLockPicture, ground: '#3a2440' },
] as const;

import { GrowingPlants } from './pictures/GrowingPlants';
import { QuietListener } from './pictures/QuietListener';
import { RisingCurve } from './pictures/RisingCurve';
import { ShieldedLock } from './pictures/ShieldedLock';

export const slides = [
  { titleKey: 'getting_started.carousel_data.measure_and_improve.title', Picture: GrowingPlants, ground: '#0c3b40' },
  { titleKey: 'getting_started.carousel_data.insights.title', Picture: RisingCurve, ground: '#2b2754' },
  { titleKey: 'getting_started.carousel_data.tools.title', Picture: QuietListener, ground: '#123a4c' },
  { titleKey: 'getting_started.carousel_data.confidential.title', Picture: ShieldedLock, ground: '#3a2440' },
] as const;

import { lazyScreen } from '@/app/navigation/lazyScreen';

export { HomeNavigatorScreen } from './HomeNavigatorScreen';

export const WellbeingFocusAreas = lazyScreen(() => import('./WellbeingFocusAreas/WellbeingFocusAreas'));

import { lazyScreen } from '@/app/navigation/lazyScreen';

export { HomeNavigatorScreen } from './HomeNavigatorScreen';
export { useHomeAhead } from './ModularHome/useHomeAhead';

export const WellbeingFocusAreas = lazyScreen(() => import('./WellbeingFocusAreas/WellbeingFocusAreas'));

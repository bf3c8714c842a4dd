import { createLazyScreen } from '@/app/navigation/createLazyScreen';

export { HomeNavigatorScreen } from './HomeNavigatorScreen';
export { usePreloadHomeComponents } from './ModularHome/usePreloadHomeComponents';

export const WellbeingFocusAreas = createLazyScreen(() => import('./WellbeingFocusAreas/WellbeingFocusAreas'));

import { createLazyScreens } from '@/app/navigation/createLazyScreen';

/** Components of the Home tab whose code is loaded separately, so that the app starts faster. */
export const lazyHomeComponents = createLazyScreens(() => import('./homeComponents'));

import { createLazyScreens } from '@/app/navigation/createLazyScreen';

/**
 * Components of the Home tab that load separately: the sections below the greeting, and the downloads for offline use.
 */
export const lazyHomeComponents = createLazyScreens(() => import('./laterParts'));

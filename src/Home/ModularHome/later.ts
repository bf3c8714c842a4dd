import { lazyScreens } from '@/app/navigation/lazyScreen';

/** What comes after the greeting. A browser then has the downloads too, should the connection be lost. */
export const later = lazyScreens(() => import('./laterParts'));

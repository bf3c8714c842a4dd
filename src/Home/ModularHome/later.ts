import { lazyScreens } from '@/app/navigation/lazyScreen';

/** What comes after the greeting, and takes its place without a connection. */
export const later = lazyScreens(() => import('./laterParts'));

import { lazyScreen } from '@/app/navigation/lazyScreen';

/** Draws a small piece of HTML from the server as native text. */
export const HTMLFragment = lazyScreen(() => import('./RenderedHTML'));

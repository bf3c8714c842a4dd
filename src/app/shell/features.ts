import { createLazyScreens } from '@/app/navigation/createLazyScreen';

// The screens of each feature. In a browser, each feature is a separate file that is loaded when one of its screens
// first opens. The Home tab isn’t listed, because it is loaded together with the tab bar.
export const account = createLazyScreens(() => import('@/account/appScreens'));
export const assistant = createLazyScreens(() => import('@/Assistant/appScreens'));
export const explore = createLazyScreens(() => import('@/Explore/appScreens'));
export const help = createLazyScreens(() => import('@/help/appScreens'));
export const lazyLoggedOutScreens = createLazyScreens(() => import('@/LoggedOut/lazyScreens'));
export const series = createLazyScreens(() => import('@/Series/appScreens'));
export const shorts = createLazyScreens(() => import('@/Shorts/appScreens'));
export const talk = createLazyScreens(() => import('@/Talk/appScreens'));
export const track = createLazyScreens(() => import('@/Track/appScreens'));

import { lazyScreens } from '@/app/navigation/lazyScreen';

// What the shell mounts of each feature. In a browser it is one file, fetched when the first of its screens is opened.
// Home comes along with the tabs, since the app opens with it.
export const account = lazyScreens(() => import('@/account/appScreens'));
export const assistant = lazyScreens(() => import('@/Assistant/appScreens'));
export const explore = lazyScreens(() => import('@/Explore/appScreens'));
export const help = lazyScreens(() => import('@/help/appScreens'));
export const loggedOut = lazyScreens(() => import('@/LoggedOut/laterScreens'));
export const series = lazyScreens(() => import('@/Series/appScreens'));
export const shorts = lazyScreens(() => import('@/Shorts/appScreens'));
export const talk = lazyScreens(() => import('@/Talk/appScreens'));
export const track = lazyScreens(() => import('@/Track/appScreens'));

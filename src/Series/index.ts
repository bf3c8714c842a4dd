import { createLazyScreens } from '@/app/navigation/createLazyScreen';

export type { SeriesParamList } from './routes';

const series = createLazyScreens(() => import('./appScreens'));

const importCompletion = () => import('./completion/recordFinishedSegment');

export const sendUnsavedCourseProgress = () =>
  importCompletion().then(({ sendUnsavedSegmentsBeforeLogout }) => sendUnsavedSegmentsBeforeLogout());

export const resendStoredCourseProgress = () =>
  importCompletion().then(({ resendStoredSegments }) => resendStoredSegments());

/** The screens of a course, which open in the Home tab or the Explore tab. */
export const SeriesNavigatorScreen = series.createScreen((screens) => screens.SeriesNavigatorScreen);

import { createLazyScreens } from '@/app/navigation/createLazyScreen';

export type { SeriesParamList } from './routes';

const series = createLazyScreens(() => import('./appScreens'));

export const sendUnsavedCourseProgress = () =>
  import('./completion/recordFinishedSegment').then(({ sendUnsavedSegmentsBeforeLogout }) =>
    sendUnsavedSegmentsBeforeLogout(),
  );

/** The screens of a course, which open in the Home tab or the Explore tab. */
export const SeriesNavigatorScreen = series.createScreen((screens) => screens.SeriesNavigatorScreen);

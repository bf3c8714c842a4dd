import { createLazyScreens } from '@/app/navigation/createLazyScreen';

export type { SeriesParamList } from './routes';

const series = createLazyScreens(() => import('./appScreens'));

export const sendUnrecordedCourseSegments = () =>
  import('./completion/recordFinishedSegment').then(({ sendUnrecordedSegmentsBeforeLogout }) =>
    sendUnrecordedSegmentsBeforeLogout(),
  );

/** The screens of a course, which open in the Home tab or the Explore tab. */
export const SeriesNavigatorScreen = series.screen((screens) => screens.SeriesNavigatorScreen);

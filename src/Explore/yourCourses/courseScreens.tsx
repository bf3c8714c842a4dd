import { useQuery } from '@apollo/client/react';
import { useFocusEffect, useIsFocused, useNavigation } from '@react-navigation/native';
import type { ResultOf } from 'gql.tada';
import { useRef, useState } from 'react';
import { ScrollView } from 'react-native';

import { ExploreRouteName } from '@/app/navigation/routeNames';
import { ErrorState } from '@/Common/ErrorState';
import LoadingIndicator from '@/design/Loading';
import { useTranslation } from '@/localisation';
import { device } from '@/platform/device';

import { appendPage } from '../data/appendPage';
import type { ExploreSeries } from '../data/content';
import { describeSeries, selectContent } from '../data/contentSelected';
import { createSeriesParams, type ExploreNavigation } from '../data/onNavigateHandlers';
import { USER_COURSES_QUERY } from '../data/userCoursesQuery';
import { CourseList } from './CourseList';
import { EmptyState } from './EmptyState';

const PAGE_SIZE = 10;

/** In milliseconds. A page that failed is asked for again then: on a tablet the first may leave nothing to scroll to. */
const RETRY_PAUSE = 10_000;

const tabs = {
  IN_PROGRESS: { route: ExploreRouteName.AllCoursesInProgress, texts: 'your_courses.in_progress' },
  COMPLETED: { route: ExploreRouteName.AllCoursesCompleted, texts: 'your_courses.completed' },
} as const;

type Courses = ResultOf<typeof USER_COURSES_QUERY>['getUserCourses'];

const cutToFirstPage = (courses: Courses): Courses => {
  const edges = courses?.edges?.slice(0, PAGE_SIZE);
  if (!edges || edges.length === courses?.edges?.length || !courses?.pageInfo) return courses;
  const pageInfo = { ...courses.pageInfo, hasNextPage: true, endCursor: edges.at(-1)?.cursor ?? null };
  return { ...courses, edges, pageInfo };
};

/** Changes with each return to the screen. */
const useVisit = () => {
  const isFocused = useIsFocused();
  const [visit, setVisit] = useState({ isFocused, count: 0 });
  if (isFocused !== visit.isFocused) setVisit({ isFocused, count: visit.count + Number(isFocused) });
  return visit.count;
};

const CoursesScreen = ({ status }: { status: keyof typeof tabs }) => {
  const { t } = useTranslation('courses');
  const { route, texts } = tabs[status];
  const navigation = useNavigation<ExploreNavigation>();
  const input = { status, first: PAGE_SIZE };
  const { data, error, loading, refetch, fetchMore, updateQuery, observable } = useQuery(USER_COURSES_QUERY, {
    variables: { input },
    notifyOnNetworkStatusChange: true,
  });
  const courses = data?.getUserCourses;
  const visit = useVisit();
  const name = t(`${texts}.screen_focus_a11y_label`);
  const refreshing = useRef<Promise<unknown>>(undefined);
  const retry = useRef<ReturnType<typeof setTimeout>>(undefined);

  useFocusEffect(() => {
    device.announce(name);
    // The answer has no more, and would take away what somebody far down is about to press.
    updateQuery((_known, { complete, previousData: known }) =>
      complete ? { ...known, getUserCourses: cutToFirstPage(known.getUserCourses) } : undefined,
    );
    refreshing.current = refetch().catch(() => undefined);
  });

  const loadMore = async () => {
    clearTimeout(retry.current);
    // Its answer takes the place of all pages, and the list wouldn't ask for the next one again.
    await refreshing.current;
    const after = observable.getCurrentResult().data?.getUserCourses?.pageInfo?.endCursor;
    const next = fetchMore({
      variables: { input: { ...input, after } },
      updateQuery: (known, { fetchMoreResult }) => {
        // The list may have begun anew meanwhile.
        if (known.getUserCourses?.pageInfo?.endCursor !== after) return known;
        return { ...known, getUserCourses: appendPage(known.getUserCourses, fetchMoreResult.getUserCourses) };
      },
    });
    next.catch(() => {
      retry.current = setTimeout(() => navigation.isFocused() && void loadMore(), RETRY_PAUSE);
    });
  };

  const open = (series: ExploreSeries) =>
    selectContent(navigation, describeSeries(series, 'your-courses'), () =>
      navigation.navigate(
        ExploreRouteName.Series,
        createSeriesParams(series, { backHandler: () => navigation.navigate(route) }),
      ),
    );

  if (error && !courses?.edges?.length) {
    return (
      <ScrollView>
        <ErrorState />
      </ScrollView>
    );
  }
  // A list that begins empty can miss that somebody has scrolled to its end.
  if (!courses?.edges?.length) {
    return loading ? (
      <LoadingIndicator size="small" />
    ) : (
      <EmptyState body={t(`${texts}.empty_state.body`)} title={t(`${texts}.empty_state.title`)} />
    );
  }
  return (
    <CourseList
      data={data}
      // It begins at the top again.
      key={visit}
      loading={loading}
      onListEndCallback={() => void loadMore()}
      onNavigateSeriesItem={open}
    />
  );
};

export const CoursesInProgressScreen = () => <CoursesScreen status="IN_PROGRESS" />;

export const CoursesCompletedScreen = () => <CoursesScreen status="COMPLETED" />;

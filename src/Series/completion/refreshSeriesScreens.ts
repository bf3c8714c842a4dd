import { CommonActions, type NavigationState, type PartialState } from '@react-navigation/native';

import { ExploreRouteName, HomeRouteName, RouteName, SeriesRouteName } from '@/app/navigation/routeNames';

interface CompletedSegment {
  /** The ID of the course day that contains the segment. */
  sessionId: string;
  dayNumber: number;
  slug: string;
  /** The number of the segment, starting at 1. */
  segment: number;
  isLastSegment: boolean;
  /** Whether the day was already complete when the user opened it. */
  complete: boolean;
  routeHistory: readonly string[];
}

type State = PartialState<NavigationState>;
type Route = State['routes'][number];

const createStackState = (...routes: Route[]): State => ({ index: routes.length - 1, routes });

const getNextScreen = ({
  sessionId,
  dayNumber,
  slug,
  segment,
  isLastSegment,
  complete,
  routeHistory,
}: CompletedSegment): Route => {
  const params = { day: dayNumber, slug, complete, routeHistory };
  return isLastSegment
    ? { name: SeriesRouteName.SeriesDayReview, params: { ...params, id: sessionId } }
    : { name: SeriesRouteName.SeriesSegment, params: { ...params, segment: segment + 1 } };
};

/**
 * Returns the navigation state that opens the course's next screen. The back button then leads to the screens through
 * which the user opened the course.
 */
export const createNavigationStateAfterSegment = (completed: CompletedSegment): State => {
  const { slug, routeHistory } = completed;
  const [origin] = routeHistory;
  const series = {
    name: ExploreRouteName.Series,
    params: { routeHistory },
    state: createStackState(
      { name: SeriesRouteName.SingleSeries, params: { slug, routeHistory } },
      getNextScreen(completed),
    ),
  };
  const exploreIndex = { name: ExploreRouteName.Index };

  if (origin === 'home' || origin === 'modular-home') {
    return {
      index: 0,
      routes: [
        { name: RouteName.Home, state: createStackState({ name: HomeRouteName.Index }, series) },
        { name: RouteName.Explore, state: createStackState(exploreIndex) },
      ],
    };
  }
  const categories = origin && origin !== 'explore' && origin !== 'search' ? routeHistory : [];
  const pages = categories.map((category) => ({ name: ExploreRouteName.Category, params: { category } }));
  return {
    index: 1,
    routes: [
      { name: RouteName.Home },
      { name: RouteName.Explore, state: createStackState(exploreIndex, ...pages, series) },
    ],
  };
};

/**
 * Opens the course's next screen after a finished segment. Closes all screens that cover the tabs, such as a player.
 */
export const refreshSeriesScreens = (
  navigation: { dispatch: (action: CommonActions.Action) => void },
  completed: CompletedSegment,
) =>
  navigation.dispatch(
    CommonActions.reset({
      index: 0,
      routes: [{ name: RouteName.AppMain, state: createNavigationStateAfterSegment(completed) }],
    }),
  );

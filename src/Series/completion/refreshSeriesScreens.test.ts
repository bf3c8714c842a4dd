import type { NavigationState, PartialState } from '@react-navigation/native';

import { createNavigationStateAfterSegment } from './refreshSeriesScreens';

type State = PartialState<NavigationState> | NavigationState | undefined;

/** Returns the route names in each nested navigator, from the tabs down to the visible screen. */
const getStacks = (state: State): unknown[] => {
  if (!state) return [];
  const shown = state.routes[state.index ?? 0];
  const names = state.routes.map(({ name, params }) => {
    const { category } = (params ?? {}) as { category?: string };
    return category ? `${name} ${category}` : name;
  });
  return [names.slice(0, (state.index ?? 0) + 1), ...getStacks(shown?.state)];
};

const segment = { sessionId: 'day-2', dayNumber: 2, slug: 'better-nights', segment: 3, complete: false };
const course = ['SingleSeries', 'SeriesSegment'];

test.each([
  [['explore'], [['Home', 'Explore'], ['Index', 'Series'], course]],
  [['search'], [['Home', 'Explore'], ['Index', 'Series'], course]],
  [[], [['Home', 'Explore'], ['Index', 'Series'], course]],
  [['home'], [['Home'], ['HomeIndex', 'Series'], course]],
  [['modular-home'], [['Home'], ['HomeIndex', 'Series'], course]],
  [
    ['sleep', 'naps'],
    [['Home', 'Explore'], ['Index', 'Category sleep', 'Category naps', 'Series'], course],
  ],
])('after a course segment, the back button retraces the user’s path to the course: %j', (routeHistory, stacks) => {
  const state = createNavigationStateAfterSegment({ ...segment, isLastSegment: false, routeHistory });
  expect(getStacks(state)).toEqual(stacks);
});

test('opens the next segment after a course segment, or the review after the day’s last segment', () => {
  const getNext = (isLastSegment: boolean) =>
    createNavigationStateAfterSegment({ ...segment, isLastSegment, routeHistory: [] }).routes[1]?.state?.routes.at(-1)
      ?.state?.routes[1];
  const params = { day: 2, slug: 'better-nights', complete: false, routeHistory: [] };

  expect(getNext(false)).toEqual({ name: 'SeriesSegment', params: { ...params, segment: 4 } });
  expect(getNext(true)).toEqual({ name: 'SeriesDayReview', params: { ...params, id: 'day-2' } });
});

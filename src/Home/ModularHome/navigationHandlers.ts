import { type NavigationProp, StackActions } from '@react-navigation/native';

import { createOpenHomeAction } from '@/app/navigation/createOpenHomeAction';
import {
  ExploreRouteName,
  HomeRouteName,
  RouteName,
  SeriesRouteName,
  ToolsPlayerRouteName,
  ToolsRouteName,
} from '@/app/navigation/routeNames';
import {
  type ContentSelectedSource,
  getCategoryAnalyticsProperties,
  getSeriesAnalyticsProperties,
  getShortAnalyticsProperties,
  type ExploreSeries,
  trackAndOpenContent,
} from '@/Explore';
import type { ToolSummary } from '@/Shorts';

/** Navigation prop of the screens in the Home tab, which can also open screens outside the tab. */
export type HomeNavigation = NavigationProp<ReactNavigation.RootParamList>;

/**
 * Creates a handler that returns from the Explore tab to the Home tab, and resets the Explore tab to its first screen.
 */
export const createReturnToHomeHandler = (navigation: HomeNavigation) => () => {
  navigation.dispatch(createOpenHomeAction());
  const explore = navigation
    .getParent()
    ?.getState()
    .routes.find(({ name }) => name === RouteName.Explore);
  if (explore?.state?.key) navigation.dispatch({ ...StackActions.popToTop(), target: explore.state.key });
};

export const createModularHomeNavigationHandlers = (navigation: HomeNavigation) => ({
  onNavigateSeriesItem: (series: ExploreSeries, source: ContentSelectedSource) =>
    trackAndOpenContent(navigation, getSeriesAnalyticsProperties(series, source), () => {
      const slug = series.slug ?? '';
      navigation.navigate(HomeRouteName.Series, {
        screen: SeriesRouteName.SingleSeries,
        params: {
          slug,
          analyticsProps: { slug },
          routeHistory: ['home'],
          backHandler: () => navigation.dispatch(createOpenHomeAction()),
        },
      });
    }),

  onNavigateToolItem: (tool: ToolSummary, source: ContentSelectedSource) =>
    trackAndOpenContent(navigation, getShortAnalyticsProperties(tool, source), () => {
      const category = tool.exploreCategory?.slug ?? undefined;
      navigation.navigate(ToolsRouteName.Player, {
        screen: ToolsPlayerRouteName.Main,
        params: { category, tool: tool.slug ?? '', title: tool.title ?? undefined, analyticsProps: { category } },
      });
    }),

  onNavigateExploreCategory: (
    contentId: string,
    contentCategoryPath: string,
    contentSlug: string,
    source: ContentSelectedSource,
  ) => {
    const category = { id: contentId, internalName: contentCategoryPath, slug: contentSlug };
    trackAndOpenContent(navigation, getCategoryAnalyticsProperties(category, source), () =>
      navigation.navigate(RouteName.App, {
        screen: RouteName.AppMain,
        params: {
          screen: RouteName.Explore,
          params: {
            screen: ExploreRouteName.Category,
            initial: false,
            params: { category: contentSlug, backHandler: createReturnToHomeHandler(navigation) },
          },
        },
      }),
    );
  },
});

export type ModularHomeNavigationHandlers = ReturnType<typeof createModularHomeNavigationHandlers>;

import { type NavigationProp, StackActions } from '@react-navigation/native';

import { openHome } from '@/app/navigation/openHome';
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
  describeCategory,
  describeSeries,
  describeTool,
  type ExploreSeries,
  selectContent,
} from '@/Explore';
import type { ShortTool } from '@/Shorts';

/** That of a screen in Home's stack. Its actions also reach what lies above the tabs. */
export type HomeNavigation = NavigationProp<ReactNavigation.RootParamList>;

/** Leaves a page of Explore that Home has opened. Explore shows its landing screen when it's next opened. */
export const createWayBackFromExplore = (navigation: HomeNavigation) => () => {
  navigation.dispatch(openHome());
  const explore = navigation
    .getParent()
    ?.getState()
    .routes.find(({ name }) => name === RouteName.Explore);
  if (explore?.state?.key) navigation.dispatch({ ...StackActions.popToTop(), target: explore.state.key });
};

/** What Home does with what is chosen there. */
export const createModularHomeNavigationHandlers = (navigation: HomeNavigation) => ({
  onNavigateSeriesItem: (series: ExploreSeries, source: ContentSelectedSource) =>
    selectContent(navigation, describeSeries(series, source), () => {
      const slug = series.slug ?? '';
      navigation.navigate(HomeRouteName.Series, {
        screen: SeriesRouteName.SingleSeries,
        params: {
          slug,
          analyticsProps: { slug },
          routeHistory: ['home'],
          backHandler: () => navigation.dispatch(openHome()),
        },
      });
    }),

  onNavigateToolItem: (tool: ShortTool, source: ContentSelectedSource) =>
    selectContent(navigation, describeTool(tool, source), () => {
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
    selectContent(navigation, describeCategory(category, source), () =>
      navigation.navigate(RouteName.App, {
        screen: RouteName.AppMain,
        params: {
          screen: RouteName.Explore,
          params: {
            screen: ExploreRouteName.Category,
            initial: false,
            params: { category: contentSlug, backHandler: createWayBackFromExplore(navigation) },
          },
        },
      }),
    );
  },
});

export type ModularHomeNavigationHandlers = ReturnType<typeof createModularHomeNavigationHandlers>;

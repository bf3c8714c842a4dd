import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

import {
  ExploreRouteName,
  RouteName,
  SeriesRouteName,
  ToolsPlayerRouteName,
  ToolsRouteName,
} from '@/app/navigation/routeNames';
import type { ToolSummary } from '@/Shorts';

import type { ExploreCategory, ExploreSeries } from './content';
import {
  type ContentSelectedSource,
  getCategoryAnalyticsProperties,
  getSeriesAnalyticsProperties,
  getShortAnalyticsProperties,
  getCategorySlug,
  trackAndOpenContent,
} from './contentSelected';

/**
 * `RootParamList` is an interface, which TypeScript doesn't accept as the type argument of `NativeStackNavigationProp`.
 * `Pick` turns the interface into an object type with the same routes.
 */
export type RootStackNavigation = NativeStackNavigationProp<
  Pick<ReactNavigation.RootParamList, keyof ReactNavigation.RootParamList>
>;

interface BackOptions {
  /** Names of the screens or categories through which the user reached the course. */
  routeHistory?: readonly string[];
  backHandler: () => void;
}

export const createSeriesRouteParams = ({ slug }: ExploreSeries, backOptions: BackOptions) => ({
  screen: SeriesRouteName.SingleSeries,
  params: { analyticsProps: { slug }, slug: slug ?? '', ...backOptions },
});

/** Creates the handlers that open content from the first screen of the Explore tab. */
export const createOnNavigateHandlers = (navigation: RootStackNavigation) => ({
  onNavigateSeriesItem: (series: ExploreSeries, source: ContentSelectedSource) =>
    trackAndOpenContent(navigation, getSeriesAnalyticsProperties(series, source), () =>
      navigation.navigate(
        ExploreRouteName.Series,
        createSeriesRouteParams(series, {
          routeHistory: ['explore'],
          backHandler: () => {
            // The Explore screen is focused if the course has already closed. A second press on the course's back
            // button must not leave the Explore tab, too.
            if (navigation.isFocused()) return;
            navigation.navigate(RouteName.Explore);
            navigation.goBack();
          },
        }),
      ),
    ),

  onNavigateExploreCategory: (category: ExploreCategory, source: ContentSelectedSource) =>
    trackAndOpenContent(navigation, getCategoryAnalyticsProperties(category, source), () =>
      navigation.push(ExploreRouteName.Category, { category: getCategorySlug(category) ?? '' }),
    ),

  onNavigateToolItem: (tool: ToolSummary, source: ContentSelectedSource) =>
    trackAndOpenContent(navigation, getShortAnalyticsProperties(tool, source), () => {
      const category = tool.exploreCategory?.slug ?? undefined;
      navigation.push(ToolsRouteName.Player, {
        screen: ToolsPlayerRouteName.Main,
        params: { category, tool: tool.slug ?? '', title: tool.title ?? undefined, analyticsProps: { category } },
      });
    }),
});

export type ExploreNavigationHandlers = ReturnType<typeof createOnNavigateHandlers>;

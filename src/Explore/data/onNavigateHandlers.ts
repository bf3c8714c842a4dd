import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

import {
  ExploreRouteName,
  RouteName,
  SeriesRouteName,
  ToolsPlayerRouteName,
  ToolsRouteName,
} from '@/app/navigation/routeNames';
import type { ShortTool } from '@/Shorts';

import type { ExploreCategory, ExploreSeries } from './content';
import {
  type ContentSelectedSource,
  describeCategory,
  describeSeries,
  describeTool,
  getCategorySlug,
  selectContent,
} from './contentSelected';

/** That of a screen in Explore's stack. Its actions also reach what lies above the tabs. */
export type ExploreNavigation = NativeStackNavigationProp<
  Pick<ReactNavigation.RootParamList, keyof ReactNavigation.RootParamList>
>;

interface WayBack {
  /** Where the course was opened from. */
  routeHistory?: readonly string[];
  backHandler: () => void;
}

/** What the route of a course takes. */
export const createSeriesParams = ({ slug }: ExploreSeries, wayBack: WayBack) => ({
  screen: SeriesRouteName.SingleSeries,
  params: { analyticsProps: { slug }, slug: slug ?? '', ...wayBack },
});

/** What the landing screen does with what is chosen there. */
export const createOnNavigateHandlers = (navigation: ExploreNavigation) => ({
  onNavigateSeriesItem: (series: ExploreSeries, source: ContentSelectedSource) =>
    selectContent(navigation, describeSeries(series, source), () =>
      navigation.navigate(
        ExploreRouteName.Series,
        createSeriesParams(series, {
          routeHistory: ['explore'],
          backHandler: () => {
            // Pressed again while the course is leaving, it would close the landing screen too.
            if (navigation.isFocused()) return;
            navigation.navigate(RouteName.Explore);
            navigation.goBack();
          },
        }),
      ),
    ),

  onNavigateExploreCategory: (category: ExploreCategory, source: ContentSelectedSource) =>
    selectContent(navigation, describeCategory(category, source), () =>
      navigation.push(ExploreRouteName.Category, { category: getCategorySlug(category) ?? '' }),
    ),

  onNavigateToolItem: (tool: ShortTool, source: ContentSelectedSource) =>
    selectContent(navigation, describeTool(tool, source), () => {
      const category = tool.exploreCategory?.slug ?? undefined;
      navigation.push(ToolsRouteName.Player, {
        screen: ToolsPlayerRouteName.Main,
        params: { category, tool: tool.slug ?? '', title: tool.title ?? undefined, analyticsProps: { category } },
      });
    }),
});

export type OnNavigateHandlers = ReturnType<typeof createOnNavigateHandlers>;

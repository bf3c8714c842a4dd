import { ExploreRouteName } from '@/app/navigation/routeNames';

import { describeSeries, selectContent } from '../data/contentSelected';
import {
  createOnNavigateHandlers,
  createSeriesParams,
  type ExploreNavigation,
  type OnNavigateHandlers,
} from '../data/onNavigateHandlers';

interface CategoryPlace {
  /** The slugs from the top-level category down to this one, joined by "/". */
  internalName: string | null | undefined;
  /** Comes from whoever opened the category, and then also governs the courses opened from it. */
  backHandler: (() => void) | undefined;
}

/** As the landing screen's, but a course remembers the category that it was opened from. */
export const createCategoryHandlers = (
  navigation: ExploreNavigation,
  { internalName, backHandler }: CategoryPlace,
): OnNavigateHandlers => ({
  ...createOnNavigateHandlers(navigation),
  onNavigateSeriesItem: (series, source) =>
    selectContent(navigation, describeSeries(series, source), () =>
      navigation.push(
        ExploreRouteName.Series,
        createSeriesParams(series, {
          routeHistory: internalName?.split('/').filter(Boolean) ?? [],
          backHandler:
            backHandler ??
            (() => {
              // Pressed again while the course is leaving, it would close the category too.
              if (!navigation.isFocused()) navigation.goBack();
            }),
        }),
      ),
    ),
});

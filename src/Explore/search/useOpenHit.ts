import { useNavigation } from '@react-navigation/native';

import { ExploreRouteName, ToolsPlayerRouteName, ToolsRouteName } from '@/app/navigation/routeNames';
import { LocalStoreKey, setItem } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { track } from '@/app/tracking';
import { updateInteractionSession } from '@/app/tracking/serverside';
import { trackServerside } from '@/app/tracking/trackServerside';
import type { Properties } from '@/platform/contract';

import type { ExploreContent } from '../data/content';
import { ContentType } from '../data/contentSelected';
import { createSeriesParams, type ExploreNavigation } from '../data/onNavigateHandlers';

/** What is told of a hit beside itself. */
export interface HitPlace {
  index: number;
  /** The service's own measure. */
  rank: number | null;
}

const reportToService = async (eventProperties: Properties) => {
  await updateInteractionSession();
  await trackServerside({ eventName: 'SEARCH_RESULT_SELECTED', eventProperties });
};

/** Opens a course or a short at once; that it was found is told alongside. */
export const useOpenHit = ({ term, sessionId }: { term: string; sessionId: string }) => {
  const navigation = useNavigation<ExploreNavigation>();

  return (hit: ExploreContent, { index, rank }: HitPlace) => {
    // The second of two quick taps finds the screen covered.
    if (!navigation.isFocused()) return;
    const isCourse = hit.__typename === 'Series';
    const contentType = isCourse ? ContentType.course : ContentType.short;
    const selection = { searchTerm: term, contentType, contentId: hit.id, searchResultPosition: index + 1 };

    if (isCourse) setItem(LocalStoreKey.CurrentSearch, term).catch(logException);
    track('search-result-selected', { ...selection, contentSlug: hit.slug });
    void reportToService({ ...selection, searchSessionId: sessionId, searchResultRank: rank ?? 0 });

    if (isCourse) {
      const backHandler = () => {
        // Pressed again while the course is leaving, it would close the search too.
        if (!navigation.isFocused()) navigation.goBack();
      };
      navigation.push(ExploreRouteName.Series, createSeriesParams(hit, { routeHistory: ['search'], backHandler }));
    } else {
      navigation.push(ToolsRouteName.Player, {
        screen: ToolsPlayerRouteName.Main,
        params: { tool: hit.slug ?? '' },
      });
    }
  };
};

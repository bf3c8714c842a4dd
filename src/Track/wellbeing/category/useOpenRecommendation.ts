import { CommonActions, useNavigation } from '@react-navigation/native';
import type { GestureResponderEvent } from 'react-native';

import { logException } from '@/app/logging';
import { openUrl } from '@/app/navigation/openUrl';
import {
  ExploreRouteName,
  RouteName,
  SeriesOverviewRouteName,
  SeriesRouteName,
  WellbeingRouteNames,
} from '@/app/navigation/routeNames';
import { track } from '@/app/tracking';
import { urlToFeature } from '@/Services';

import type { TrackFullScreenParamList } from '../../routes';
import { parseRecommendationLink } from './parseRecommendationLink';

/**
 * Returns a function that opens the link in a recommendation. Going back from the opened content returns to the score
 * screen.
 */
export const useOpenRecommendation = (score: TrackFullScreenParamList['WellbeingCategoryScore']) => {
  const navigation = useNavigation();

  const backHandler = () =>
    navigation.dispatch(
      CommonActions.reset({
        index: 1,
        routes: [
          {
            name: RouteName.AppMain,
            state: { routes: [{ name: RouteName.Track, state: { routes: [{ name: WellbeingRouteNames.Score }] } }] },
          },
          { name: WellbeingRouteNames.CategoryScore, params: score },
        ],
      }),
    );

  return (_: GestureResponderEvent, url: string) => {
    if (!navigation.isFocused()) return;
    track('index-results-recommendation-clicked', { subscale: score.key, url, feature: urlToFeature(url) });
    const link = parseRecommendationLink(url);

    if (link?.content === 'explore') {
      navigation.navigate(RouteName.AppMain, {
        screen: RouteName.Explore,
        params: {
          screen: ExploreRouteName.Category,
          initial: false,
          params: { category: link.slug, backHandler },
        },
      });
    } else if (link) {
      navigation.navigate(RouteName.AppMain, {
        screen: RouteName.Explore,
        params: {
          screen: ExploreRouteName.Series,
          params: {
            screen: SeriesRouteName.SingleSeries,
            initial: false,
            params: {
              screen: SeriesOverviewRouteName.Overview,
              params: { slug: link.slug },
              slug: link.slug,
              backHandler,
            },
          },
        },
      });
    } else {
      navigation.goBack();
      openUrl(url).catch(logException);
    }
  };
};

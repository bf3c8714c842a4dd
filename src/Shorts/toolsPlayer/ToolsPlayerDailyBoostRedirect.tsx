import { useQuery } from '@apollo/client/react';
import { CommonActions, useNavigation } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useEffect, useEffectEvent } from 'react';

import { openHome } from '@/app/navigation/openHome';
import { RouteName, ToolsPlayerRouteName } from '@/app/navigation/routeNames';
import { useKeptData } from '@/Common/useKeptData';
import LoadingIndicator from '@/design/Loading';

import type { ToolsPlayerParamList } from '../routes';
import { DAILY_BOOST_QUERY } from './documents';

/** Opens today's daily boost in its own place. */
export const ToolsPlayerDailyBoostRedirect = () => {
  const navigation = useNavigation<StackNavigationProp<ToolsPlayerParamList>>();
  const { data, loading } = useKeptData(useQuery(DAILY_BOOST_QUERY, { errorPolicy: 'all', returnPartialData: true }));

  const redirect = useEffectEvent(() => {
    const tool = data?.dailyBoost?.tools?.[0];
    if (!tool?.slug) {
      navigation.dispatch(CommonActions.reset({ index: 0, routes: [{ name: RouteName.AppMain }] }));
      return;
    }
    const category = tool.exploreCategory?.slug ?? undefined;
    navigation.popTo(ToolsPlayerRouteName.Main, {
      category,
      tool: tool.slug,
      title: tool.title ?? undefined,
      analyticsProps: { category },
      backHandler: () => navigation.dispatch(openHome()),
    });
  });

  useEffect(() => {
    if (!loading) redirect();
  }, [loading]);

  return <LoadingIndicator />;
};

import { CommonActions } from '@react-navigation/native';

import { navigationRef } from '@/app/navigation/NavigationService';
import { RouteName } from '@/app/navigation/routeNames';
import { createNativeStackNavigator } from '@/app/navigation/stacks';
import { renderBackButton } from '@/Common/BackButton';
import LoadingIndicator from '@/design/Loading';

import { BrowsePractitionersScreen } from './browse/BrowsePractitionersScreen';
import { findUpcoming } from './home/findUpcoming';
import { TalkScreen } from './home/TalkScreen';
import { useUpcomingBookingsAndRequests } from './hooks/useUpcomingBookingsAndRequests';
import { useLocationData } from './location/useLocationData';
import { PractitionerProfileScreen } from './profile/PractitionerProfileScreen';
import type { TalkParamList } from './routes';

const Stack = createNativeStackNavigator<TalkParamList>();

/** Opens on the practitioners for whoever could book one now, and otherwise on the Talk home. */
export const TalkNavigatorScreen = () => {
  const upcoming = useUpcomingBookingsAndRequests();
  const location = useLocationData();

  // A refetch takes the screens down, since another one may be the first afterwards.
  if (upcoming.loading || location.loading) return <LoadingIndicator />;

  const firstRoute =
    findUpcoming(upcoming) === null && location.hasValidLocationData ? RouteName.BrowsePractitioners : RouteName.Talk;

  return (
    <Stack.Navigator
      initialRouteName={firstRoute}
      screenListeners={({ navigation, route }) => ({
        blur: () => {
          const { index, routes } = navigation.getState();
          const isLeft = routes[index]?.key === route.key;
          // The sheet of filters belongs to the list.
          const isFiltered = navigationRef.current?.getCurrentRoute()?.name === RouteName.TalkPractitionerFilters;
          if (!isLeft || isFiltered) return;
          // The home stays, and asks again when it is seen. The list begins anew, without its filters.
          const key = firstRoute === RouteName.Talk ? routes.find(({ name }) => name === firstRoute)?.key : undefined;
          navigation.dispatch(CommonActions.reset({ index: 0, routes: [{ name: firstRoute, key }] }));
        },
      })}
      screenOptions={{ headerLeft: renderBackButton, headerShadowVisible: false, headerTitle: () => null, title: '' }}
    >
      <Stack.Screen component={TalkScreen} name={RouteName.Talk} options={{ headerShown: false }} />
      <Stack.Screen
        component={BrowsePractitionersScreen}
        name={RouteName.BrowsePractitioners}
        options={({ navigation }) => ({
          headerShown: navigation.getState().routes[0]?.name !== RouteName.BrowsePractitioners,
        })}
      />
      <Stack.Screen component={PractitionerProfileScreen} name={RouteName.PractitionerProfile} />
    </Stack.Navigator>
  );
};

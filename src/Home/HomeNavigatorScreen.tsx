import { lazyScreens } from '@/app/navigation/lazyScreen';
import { HomeRouteName } from '@/app/navigation/routeNames';
import { createStackNavigator } from '@/app/navigation/stacks';
import { SeriesNavigatorScreen } from '@/Series';

import { ModularHomeScreen } from './ModularHome/ModularHomeScreen';
import type { HomeParamList } from './routes';

const ShortFavouritesScreen = lazyScreens(() => import('@/Shorts')).screen((shorts) => shorts.ShortFavouritesScreen);

const Stack = createStackNavigator<HomeParamList>();

export const HomeNavigatorScreen = () => (
  <Stack.Navigator initialRouteName={HomeRouteName.Index} screenOptions={{ headerShown: false }}>
    <Stack.Screen component={ModularHomeScreen} name={HomeRouteName.Index} />
    <Stack.Screen component={SeriesNavigatorScreen} name={HomeRouteName.Series} />
    <Stack.Screen component={ShortFavouritesScreen} name={HomeRouteName.Favourites} />
  </Stack.Navigator>
);

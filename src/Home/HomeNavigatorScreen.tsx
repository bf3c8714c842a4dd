import { createLazyScreens } from '@/app/navigation/createLazyScreen';
import { HomeRouteName } from '@/app/navigation/routeNames';
import { createStackNavigator } from '@/app/navigation/stacks';
import { SeriesNavigatorScreen } from '@/Series';

import { lazyHomeComponents } from './ModularHome/lazyHomeComponents';
import { ModularHomeScreenWrapper } from './ModularHome/ModularHomeScreenWrapper';
import type { HomeParamList } from './routes';

const ShortFavouritesScreen = createLazyScreens(() => import('@/Shorts')).createScreen(
  (shorts) => shorts.ShortFavouritesScreen,
);

const DownloadsScreen = lazyHomeComponents.createScreen((parts) => parts.DownloadsScreen);

const Stack = createStackNavigator<HomeParamList>();

export const HomeNavigatorScreen = () => (
  <Stack.Navigator initialRouteName={HomeRouteName.Index} screenOptions={{ headerShown: false }}>
    <Stack.Screen component={ModularHomeScreenWrapper} name={HomeRouteName.Index} options={{ animation: 'none' }} />
    <Stack.Screen component={SeriesNavigatorScreen} name={HomeRouteName.Series} />
    <Stack.Screen component={ShortFavouritesScreen} name={HomeRouteName.Favourites} />
    <Stack.Screen component={DownloadsScreen} name={HomeRouteName.AllDownloads} />
  </Stack.Navigator>
);

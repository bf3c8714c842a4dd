import { HomeRouteName } from '@/app/navigation/routeNames';
import { createStackNavigator } from '@/app/navigation/stacks';

import { ModularHomeScreen } from './ModularHome/ModularHomeScreen';

export type HomeParamList = {
  HomeIndex: undefined;
};

const Stack = createStackNavigator<HomeParamList>();

const HomeNavigatorScreen = () => (
  <Stack.Navigator initialRouteName={HomeRouteName.Index} screenOptions={{ headerShown: false }}>
    <Stack.Screen component={ModularHomeScreen} name={HomeRouteName.Index} />
  </Stack.Navigator>
);

export default HomeNavigatorScreen;

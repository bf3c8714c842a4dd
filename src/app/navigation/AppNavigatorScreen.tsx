import type { NavigatorScreenParams } from '@react-navigation/native';

import { useSetBrazeLanguage } from '@/app/braze';
import { useInitialiseUserForTracking } from '@/app/tracking';
import { useTheme } from '@/design/theme';

import { BottomTabBar, type TabParamList } from './BottomTabBar';
import { RouteName } from './routeNames';
import { createNativeStackNavigator } from './stacks';

export type AppParamList = {
  AppMain: NavigatorScreenParams<TabParamList> | undefined;
};

const Stack = createNativeStackNavigator<AppParamList>();

const AppNavigatorScreen = () => {
  const { colors } = useTheme();
  useInitialiseUserForTracking();
  useSetBrazeLanguage();

  return (
    <Stack.Navigator
      initialRouteName={RouteName.AppMain}
      screenOptions={{ headerShown: false, headerTitleStyle: { color: colors.text.primary } }}
    >
      <Stack.Screen component={BottomTabBar} name={RouteName.AppMain} />
    </Stack.Navigator>
  );
};

export default AppNavigatorScreen;

import { ExploreRouteName } from '@/app/navigation/routeNames';
import { createTopTabNavigator } from '@/app/navigation/createTopTabNavigator';
import { baseTabBarStyles, createTopTabOptions } from '@/Common/topTabs';
import { useTheme } from '@/design/theme';
import { useTranslation } from '@/localisation';

import type { YourCoursesParamList } from '../routes';
import { useBackHandlerFromRouteParams } from '../useBackHandlerFromRouteParams';
import { CoursesCompletedScreen, CoursesInProgressScreen } from './courseScreens';

const Tab = createTopTabNavigator<YourCoursesParamList>();

export const YourCoursesNavigatorScreen = () => {
  useBackHandlerFromRouteParams();
  const { t } = useTranslation('courses');

  return (
    <Tab.Navigator screenOptions={baseTabBarStyles(useTheme())}>
      <Tab.Screen
        component={CoursesInProgressScreen}
        name={ExploreRouteName.AllCoursesInProgress}
        options={createTopTabOptions(t('your_courses.navigation.in_progress_title'))}
      />
      <Tab.Screen
        component={CoursesCompletedScreen}
        name={ExploreRouteName.AllCoursesCompleted}
        options={createTopTabOptions(t('your_courses.navigation.completed_title'))}
      />
    </Tab.Navigator>
  );
};

import { delayFirstRender } from '@/app/navigation/delayFirstRender';
import { ExploreRouteName } from '@/app/navigation/routeNames';
import { createNativeStackNavigator } from '@/app/navigation/stacks';
import { renderBackButton } from '@/Common/BackButton';
import { AccessibleHeader } from '@/Common/headers';
import { useTranslation } from '@/localisation';
import { SeriesNavigatorScreen } from '@/Series';

import { CategoryScreen } from './category/CategoryScreen';
import { ExploreScreen } from './landing/ExploreScreen';
import type { ExploreParamList } from './routes';
import { SearchScreen } from './search/SearchScreen';
import { YourCoursesNavigatorScreen } from './yourCourses/YourCoursesNavigatorScreen';

const Stack = createNativeStackNavigator<ExploreParamList>();

// When the user finishes a segment of a course, the app remounts these screens behind the next segment. Rendering them
// immediately would delay that segment.
const Landing = delayFirstRender(ExploreScreen);
const Category = delayFirstRender(CategoryScreen);

export const ExploreNavigatorScreen = () => {
  const { t } = useTranslation('courses');

  return (
    <Stack.Navigator initialRouteName={ExploreRouteName.Index} screenOptions={{ headerShown: false }}>
      <Stack.Screen component={Landing} name={ExploreRouteName.Index} options={{ animation: 'fade' }} />
      <Stack.Screen
        component={SearchScreen}
        name={ExploreRouteName.Search}
        options={{ animation: 'fade', orientation: 'portrait' }}
      />
      <Stack.Screen component={Category} name={ExploreRouteName.Category} />
      <Stack.Screen component={SeriesNavigatorScreen} name={ExploreRouteName.Series} />
      <Stack.Screen
        component={YourCoursesNavigatorScreen}
        name={ExploreRouteName.AllCourses}
        options={{
          headerShown: true,
          headerLeft: renderBackButton,
          headerShadowVisible: false,
          headerTitle: ({ children }) => <AccessibleHeader title={children} />,
          headerTitleAlign: 'center',
          title: t('your_courses.navigation.title'),
        }}
      />
    </Stack.Navigator>
  );
};

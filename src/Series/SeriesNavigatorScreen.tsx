import type { ParamListBase, RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

import { delayFirstRender } from '@/app/navigation/delayFirstRender';
import { SeriesRouteName } from '@/app/navigation/routeNames';
import { createNativeStackNavigator } from '@/app/navigation/stacks';
import { MainNavBackButton, renderBackButton } from '@/Common/BackButton';
import { AccessibleHeader } from '@/Common/headers';
import { InlineNetworkStatusBanner } from '@/Common/offline';
import { useTheme } from '@/design/theme';

import { SeriesDayReview } from './dayReview/SeriesDayReview';
import { SeriesReminder } from './dayReview/SeriesReminder';
import { leaveSeries } from './routeHistory/leaveSeries';
import { findRouteHistory, type NestedNavigationParams } from './routeHistory/routeHistory';
import type { SeriesParamList } from './routes';
import { Segment } from './segment/Segment';
import { SeriesOverviewNavigatorScreen } from './SeriesOverviewNavigatorScreen';

const Stack = createNativeStackNavigator<SeriesParamList>();
/**
 * The course's overview also mounts behind each segment. `delayFirstRender` prevents the overview from delaying the
 * visible segment.
 */
const SingleSeries = delayFirstRender(SeriesOverviewNavigatorScreen);

interface SeriesNavigatorScreenProps {
  navigation: NativeStackNavigationProp<ParamListBase>;
  route: RouteProp<Record<string, NestedNavigationParams | undefined>>;
}

/** The screens of one course, in the Home tab or the Explore tab. */
export const SeriesNavigatorScreen = ({ navigation, route: { params } }: SeriesNavigatorScreenProps) => {
  const { colors } = useTheme();
  const initialParams = { routeHistory: findRouteHistory(params) ?? [] };

  return (
    <InlineNetworkStatusBanner>
      <Stack.Navigator
        id="SeriesNavigator"
        screenOptions={{
          title: '',
          headerBackVisible: false,
          headerLeft: renderBackButton,
          headerShadowVisible: false,
          headerStyle: { backgroundColor: colors.background.primary },
          headerTitle: ({ children }) => <AccessibleHeader title={children} />,
          headerTitleAlign: 'center',
        }}
      >
        <Stack.Screen
          component={SingleSeries}
          initialParams={initialParams}
          name={SeriesRouteName.SingleSeries}
          options={{ headerLeft: () => <MainNavBackButton onPress={() => leaveSeries(navigation, params)} /> }}
        />
        <Stack.Screen
          component={Segment}
          initialParams={initialParams}
          name={SeriesRouteName.SeriesSegment}
          options={{
            headerTitle: ({ children }) => <AccessibleHeader accessibilityAutoFocus={false} title={children} />,
          }}
        />
        <Stack.Screen
          component={SeriesDayReview}
          initialParams={initialParams}
          name={SeriesRouteName.SeriesDayReview}
        />
        <Stack.Screen
          component={SeriesReminder}
          initialParams={initialParams}
          name={SeriesRouteName.SeriesReminder}
          options={({ route }) => ({ title: route.params.seriesTitle })}
        />
      </Stack.Navigator>
    </InlineNetworkStatusBanner>
  );
};

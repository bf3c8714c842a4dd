import { RouteName } from '@/app/navigation/routeNames';
import { createNativeStackNavigator } from '@/app/navigation/stacks';
import { MainNavBackButton } from '@/Common/BackButton';
import { CloseToolbarNavigation } from '@/Common/bars';
import { useTheme } from '@/design/theme';

import type { BookingParamList } from '../routes';
import { PractitionerBookingDayScreen } from './day/PractitionerBookingDayScreen';
import { PractitionerBookingRequestScreen } from './request/PractitionerBookingRequestScreen';

const Stack = createNativeStackNavigator<BookingParamList>();

/** Books a practitioner: first a time, if they have free ones, then a message to them. */
export const PractitionerBookingNavigator = () => {
  const { background } = useTheme().colors;

  return (
    <Stack.Navigator
      screenOptions={({ navigation, route }) => ({
        title: '',
        headerBackVisible: false,
        // The first screen has its way out at the right, and the profile is no longer below.
        headerLeft: () => navigation.getState().routes[0]?.key !== route.key && <MainNavBackButton />,
        headerRight: () => <CloseToolbarNavigation />,
        headerShadowVisible: false,
        headerTitle: () => null,
        headerStyle: { backgroundColor: background.primary },
      })}
    >
      <Stack.Screen component={PractitionerBookingDayScreen} name={RouteName.PractitionerBookingDay} />
      <Stack.Screen component={PractitionerBookingRequestScreen} name={RouteName.PractitionerBookingRequest} />
    </Stack.Navigator>
  );
};

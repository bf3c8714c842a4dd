import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { RouteName } from '@/app/navigation/routeNames';
import { createNativeStackNavigator } from '@/app/navigation/stacks';
import { MainNavBackButton } from '@/Common/BackButton';
import { CloseToolbarNavigation } from '@/Common/bars';
import { useTheme } from '@/design/theme';

import type { BookingParamList } from '../routes';
import { leadToTalk } from '../talkState';
import { PractitionerBookingDayScreen } from './day/PractitionerBookingDayScreen';
import { onBookingTold } from './request/book';
import { PractitionerBookingRequestScreen } from './request/PractitionerBookingRequestScreen';

const Stack = createNativeStackNavigator<BookingParamList>();

/** Books a practitioner: first a time, if they have free ones, then a message to them. */
export const PractitionerBookingNavigator = () => {
  const { background } = useTheme().colors;
  const navigation = useNavigation();

  // Nobody means to book another one beside it.
  useEffect(
    () =>
      onBookingTold(() => {
        if (navigation.isFocused()) leadToTalk(navigation);
        else navigation.goBack();
      }),
    [navigation],
  );

  return (
    <Stack.Navigator
      screenOptions={({ navigation: { getState }, route }) => ({
        title: '',
        headerBackVisible: false,
        // The first screen has its way out at the right, and the profile is no longer below.
        headerLeft: () => getState().routes[0]?.key !== route.key && <MainNavBackButton />,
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

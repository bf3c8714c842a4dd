import { MoodsRouteName } from '@/app/navigation/routeNames';
import { createNativeStackNavigator } from '@/app/navigation/stacks';
import { MainNavBackButton } from '@/Common/BackButton';
import { CloseToolbarNavigation } from '@/Common/bars';
import { AccessibleHeader } from '@/Common/headers';
import { useTheme } from '@/design/theme';
import { useTranslation } from '@/localisation';

import { MoodTrackerFeelings } from './MoodTrackerFeelings';
import { MoodTrackerIndex } from './MoodTrackerIndex';
import { MoodTrackerNote } from './MoodTrackerNote';
import type { MoodTrackerParamList } from './routes';

const Stack = createNativeStackNavigator<MoodTrackerParamList>();

/** Records how somebody feels: a mood, feelings and a note. */
export const MoodTrackerNavigator = () => {
  const { t } = useTranslation('check_in');
  const { background } = useTheme().colors;

  return (
    <Stack.Navigator
      screenOptions={{
        title: t('navigation.title'),
        headerBackVisible: false,
        headerLeft: () => <MainNavBackButton />,
        headerRight: () => <CloseToolbarNavigation />,
        headerStyle: { backgroundColor: background.primary },
        headerTitle: ({ children }) => <AccessibleHeader title={children} />,
        headerTitleAlign: 'center',
      }}
    >
      <Stack.Screen
        component={MoodTrackerIndex}
        name={MoodsRouteName.MoodTracker}
        options={{ headerLeft: () => null }}
      />
      <Stack.Screen component={MoodTrackerFeelings} name={MoodsRouteName.MoodTrackerFeelings} />
      <Stack.Screen component={MoodTrackerNote} name={MoodsRouteName.MoodTrackerNote} />
    </Stack.Navigator>
  );
};

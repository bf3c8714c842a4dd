import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { MoodsRouteName, WellbeingRouteNames } from '@/app/navigation/routeNames';
import { createTopTabNavigator } from '@/app/navigation/createTopTabNavigator';
import { baseTabBarStyles, createTopTabOptions } from '@/Common/topTabs';
import { useTheme } from '@/design/theme';
import { useTranslation } from '@/localisation';

import { MoodsScoreScreen } from './moodsTab';
import type { TrackParamList } from './routes';
import { ScoreScreen } from './wellbeing/scores/ScoreScreen';

const Tab = createTopTabNavigator<TrackParamList>();

export const TrackNavigatorScreen = () => {
  const { t } = useTranslation('track');

  return (
    <SafeAreaView edges={['left', 'right']} style={styles.tabs}>
      <Tab.Navigator screenOptions={baseTabBarStyles(useTheme())}>
        <Tab.Screen
          component={ScoreScreen}
          name={WellbeingRouteNames.Score}
          options={createTopTabOptions(t('navigation.tabs.wellbeing'))}
        />
        <Tab.Screen
          component={MoodsScoreScreen}
          name={MoodsRouteName.ScoresScreen}
          options={createTopTabOptions(t('navigation.tabs.moods'))}
        />
      </Tab.Navigator>
    </SafeAreaView>
  );
};

const styles = StyleSheet.create({
  tabs: { flex: 1 },
});

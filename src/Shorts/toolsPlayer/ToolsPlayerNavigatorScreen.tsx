import { ToolsPlayerRouteName } from '@/app/navigation/routeNames';
import { createNativeStackNavigator } from '@/app/navigation/stacks';
import { track } from '@/app/tracking';
import { TranscriptHeading } from '@/MediaPlayer';

import type { ToolsPlayerParamList } from '../routes';
import { ToolsPlayerDailyBoostRedirect } from './ToolsPlayerDailyBoostRedirect';
import { ToolsPlayerScreen } from './ToolsPlayerScreen';
import { ToolsTranscriptScreen } from './ToolsTranscriptScreen';

const Stack = createNativeStackNavigator<ToolsPlayerParamList>();

export const ToolsPlayerNavigatorScreen = () => (
  <Stack.Navigator initialRouteName={ToolsPlayerRouteName.Main} screenOptions={{ headerShown: false }}>
    <Stack.Screen
      component={ToolsPlayerScreen}
      name={ToolsPlayerRouteName.Main}
      options={{ presentation: 'containedModal' }}
    />
    <Stack.Screen component={ToolsPlayerDailyBoostRedirect} name={ToolsPlayerRouteName.DailyBoostRedirect} />
    <Stack.Screen
      component={ToolsTranscriptScreen}
      name={ToolsPlayerRouteName.Transcript}
      options={({ navigation, route: { params } }) => ({
        presentation: 'containedModal',
        headerShown: true,
        header: () => (
          <TranscriptHeading
            onRequestClose={() => {
              if (params.trackingProps) track('media-transcript-closed', params.trackingProps);
              navigation.goBack();
            }}
            title={params.title}
          />
        ),
      })}
    />
  </Stack.Navigator>
);

import { createLazyScreens } from '@/app/navigation/createLazyScreen';
import { RouteName } from '@/app/navigation/routeNames';
import { createNativeStackNavigator } from '@/app/navigation/stacks';

import type { AssistantParamList } from './routes';
import { ChatScreenVersionWrapper } from './screens/Chat/ChatScreenVersionWrapper';

const Stack = createNativeStackNavigator<AssistantParamList>();

// Loaded lazily, so that users who only type don't load the code for voice calls.
const VoiceDisclaimerScreen = createLazyScreens(() => import('./voice/VoiceDisclaimerScreen')).createScreen(
  (module) => module.VoiceDisclaimerScreen,
);
const VoiceScreen = createLazyScreens(() => import('./voice/VoiceScreen')).createScreen((module) => module.VoiceScreen);

export const AssistantNavigator = () => (
  <Stack.Navigator
    initialRouteName={RouteName.AssistantChat}
    screenOptions={{ headerShown: false, orientation: 'portrait', animation: 'fade' }}
  >
    <Stack.Screen component={ChatScreenVersionWrapper} name={RouteName.AssistantChat} />
    <Stack.Screen component={VoiceDisclaimerScreen} name={RouteName.AssistantVoiceDisclaimer} />
    <Stack.Screen component={VoiceScreen} name={RouteName.AssistantVoice} />
  </Stack.Navigator>
);

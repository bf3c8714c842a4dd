import { RouteName } from '@/app/navigation/routeNames';
import { createStackNavigator } from '@/app/navigation/stacks';
import { useTheme } from '@/design/theme';
import { useTranslation } from '@/localisation';
import { LoginScreen } from '@/Login';

import { SignIntoYourOrgScreen } from './organisation/SignIntoYourOrgScreen';

export type AuthParamList = {
  SignInToYourOrganisation: undefined;
  SignIn: undefined;
};

const Stack = createStackNavigator<AuthParamList>();

const AuthNavigatorScreen = () => {
  const { t } = useTranslation('logged_out');
  const { colors, typography } = useTheme();

  return (
    <Stack.Navigator
      screenOptions={{
        title: t('login.navigation.title'),
        headerTitleAlign: 'center',
        headerTintColor: colors.text.primary,
        headerTitleStyle: { fontFamily: typography.bodyText.fontFamily },
        headerShadowVisible: false,
      }}
    >
      <Stack.Screen component={SignIntoYourOrgScreen} name={RouteName.SignInToYourOrganisation} />
      <Stack.Screen component={LoginScreen} name={RouteName.SignIn} />
    </Stack.Navigator>
  );
};

export default AuthNavigatorScreen;

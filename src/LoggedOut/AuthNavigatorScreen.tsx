import { RouteName } from '@/app/navigation/routeNames';
import { createStackNavigator } from '@/app/navigation/stacks';
import { MainNavBackButton } from '@/Common/BackButton';
import { AccessibleHeader } from '@/Common/headers';
import { useTheme } from '@/design/theme';
import { useTranslation } from '@/localisation';
import { LoginScreen } from '@/Login';

import { FindYourOrganization } from './findOrganisation/FindYourOrganization';
import { createFlowBackButton } from './flowBackButton';
import { GettingStartedScreen } from './gettingStarted/GettingStartedScreen';
import { LoginWithTokenScreen } from './magicLink/LoginWithTokenScreen';
import { MagicLoginScreen } from './magicLink/MagicLoginScreen';
import { SentMagicLinkScreen } from './magicLink/SentMagicLinkScreen';
import { SignIntoYourOrgScreen } from './organisation/SignIntoYourOrgScreen';
import { ForgotPasswordScreen } from './passwordReset/ForgotPasswordScreen';
import { ResetPasswordScreen } from './passwordReset/ResetPasswordScreen';
import { SentPasswordResetScreen } from './passwordReset/SentPasswordResetScreen';
import { AccountVerificationScreen } from './registration/AccountVerificationScreen';
import { EmailConfirmationScreen } from './registration/EmailConfirmationScreen';
import { RegisterScreen } from './registration/RegisterScreen';
import type { AuthParamList } from './routes';
import { AccessUsingSSOScreen } from './sso/AccessUsingSSOScreen';
import { MixedModeScreen } from './sso/MixedModeScreen';
import { SentSSOVerificationEmailScreen } from './sso/SentSSOVerificationEmailScreen';
import { SSOConfirmAccountScreen } from './sso/SSOConfirmAccountScreen';
import { withFeatureFlagUserContext } from './withFeatureFlagUserContext';

const Stack = createStackNavigator<AuthParamList>();

const OrganisationScreen = withFeatureFlagUserContext(SignIntoYourOrgScreen);
const TokenScreen = withFeatureFlagUserContext(LoginWithTokenScreen);

const AuthNavigatorScreen = () => {
  const { t } = useTranslation('logged_out');
  const { colors } = useTheme();
  const signIn = { title: t('login.navigation.title') };
  const createAccount = { title: t('create_account.sign_up.title') };

  return (
    <Stack.Navigator
      initialRouteName={RouteName.GettingStarted}
      screenOptions={{
        title: '',
        headerTitle: ({ children }) => <AccessibleHeader title={children} />,
        headerTitleAlign: 'center',
        headerTintColor: colors.text.primary,
        headerShadowVisible: false,
        headerLeft: ({ canGoBack }) => canGoBack && <MainNavBackButton increasedOffset />,
      }}
    >
      <Stack.Screen
        component={GettingStartedScreen}
        name={RouteName.GettingStarted}
        options={{ headerShown: false, headerMode: 'screen' }}
      />
      <Stack.Screen
        component={OrganisationScreen}
        name={RouteName.SignInToYourOrganisation}
        options={({ route }) => (route.params?.proceed === RouteName.AccountVerification ? createAccount : signIn)}
      />
      <Stack.Screen component={LoginScreen} name={RouteName.SignIn} options={signIn} />
      <Stack.Screen component={TokenScreen} name={RouteName.SignInWithToken} />
      <Stack.Screen component={EmailConfirmationScreen} name={RouteName.EmailConfirmation} options={createAccount} />
      <Stack.Screen
        component={AccountVerificationScreen}
        name={RouteName.AccountVerification}
        options={({ navigation }) => ({
          ...createAccount,
          headerLeft: createFlowBackButton({ navigation, flow: RouteName.AccountVerification }),
        })}
      />
      <Stack.Screen
        component={RegisterScreen}
        name={RouteName.Register}
        options={({ navigation }) => ({
          ...createAccount,
          headerLeft: createFlowBackButton({ navigation, flow: RouteName.Register, start: RouteName.GettingStarted }),
        })}
      />
      <Stack.Screen
        component={FindYourOrganization}
        name={RouteName.FindYourOrganization}
        options={{ headerTitle: '' }}
      />
      <Stack.Screen component={ForgotPasswordScreen} name={RouteName.ForgotPassword} />
      <Stack.Screen component={SentPasswordResetScreen} name={RouteName.SentPasswordReset} />
      <Stack.Screen component={ResetPasswordScreen} name={RouteName.ResetPassword} />
      <Stack.Screen component={MagicLoginScreen} name={RouteName.MagicSignIn} />
      <Stack.Screen component={SentMagicLinkScreen} name={RouteName.MagicSignInConfirmation} />
      <Stack.Screen
        component={AccessUsingSSOScreen}
        name={RouteName.SignInUsingSSO}
        options={{ title: t('login.page_title') }}
      />
      <Stack.Screen component={AccessUsingSSOScreen} name={RouteName.SignUpUsingSSO} options={createAccount} />
      <Stack.Screen component={MixedModeScreen} name={RouteName.MixedMode} options={{ title: t('mixed_mode.title') }} />
      <Stack.Screen
        component={SSOConfirmAccountScreen}
        name={RouteName.SSOConfirmAccount}
        options={{ title: t('sso.confirm_account.title') }}
      />
      <Stack.Screen
        component={SentSSOVerificationEmailScreen}
        name={RouteName.SentSSOVerificationEmail}
        options={createAccount}
      />
    </Stack.Navigator>
  );
};

export default AuthNavigatorScreen;

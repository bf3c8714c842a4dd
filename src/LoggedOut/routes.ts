import type { NavigationAction } from '@react-navigation/native';

/** Route parameters of the signed-out screens. If a link opens the screen, all values are strings. */
export type AuthParamList = {
  GettingStarted: undefined;
  SignInToYourOrganisation:
    | {
        /** Opens the page of a link that the user followed before signing in. */
        navActionAfterAuth?: NavigationAction | null;
        proceed?: string;
        errorText?: string;
        message?: string;
      }
    | undefined;
  SignIn: { subdomain?: string; errorText?: string; message?: string; rid?: string } | undefined;
  SignInWithToken: { token?: string } | undefined;
  EmailConfirmation: { email?: string; subdomain?: string } | undefined;
  AccountVerification: { subdomain?: string } | undefined;
  Register: { registrationToken?: string } | undefined;
  FindYourOrganization: undefined;
  ForgotPassword: undefined;
  SentPasswordReset: { emailAddress?: string } | undefined;
  ResetPassword: { passwordToken?: string } | undefined;
  MagicSignIn: undefined;
  MagicSignInConfirmation: { emailAddress?: string } | undefined;
  SignInUsingSSO: { subdomain?: string } | undefined;
  SignUpUsingSSO: { subdomain?: string } | undefined;
  MixedMode: { subdomain?: string; isCreateAccountFlow?: boolean } | undefined;
  SSOConfirmAccount: { rid?: string } | undefined;
  SentSSOVerificationEmail: { subdomain?: string } | undefined;
};

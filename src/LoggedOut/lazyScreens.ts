import { LoginWithTokenScreen } from './magicLink/LoginWithTokenScreen';
import { SignIntoYourOrgScreen } from './organisation/SignIntoYourOrgScreen';
import { withFeatureFlagUserContext } from './withFeatureFlagUserContext';

// This module puts all signed-out screens except the first into a single web bundle. With a bundle for each screen,
// their shared code would move into the main bundle and slow down the start of the app.
export { FindYourOrganization } from './findOrganisation/FindYourOrganization';
export { MagicLoginScreen } from './magicLink/MagicLoginScreen';
export { SentMagicLinkScreen } from './magicLink/SentMagicLinkScreen';
export { LoginScreen } from './password/LoginScreen';
export { ForgotPasswordScreen } from './passwordReset/ForgotPasswordScreen';
export { ResetPasswordScreen } from './passwordReset/ResetPasswordScreen';
export { SentPasswordResetScreen } from './passwordReset/SentPasswordResetScreen';
export { ExplicitPrivacyConsentScreen } from './privacyConsent/ExplicitPrivacyConsentScreen';
export { AccountVerificationScreen } from './registration/AccountVerificationScreen';
export { EmailConfirmationScreen } from './registration/EmailConfirmationScreen';
export { RegisterScreen } from './registration/RegisterScreen';
export { AccessUsingSSOScreen } from './sso/AccessUsingSSOScreen';
export { MixedModeScreen } from './sso/MixedModeScreen';
export { SentSSOVerificationEmailScreen } from './sso/SentSSOVerificationEmailScreen';
export { SSOConfirmAccountScreen } from './sso/SSOConfirmAccountScreen';
export { AdditionalInfoNeededScreen } from './workDetails/AdditionalInfoNeededScreen';

export const OrganisationSignInScreen = withFeatureFlagUserContext(SignIntoYourOrgScreen);
export const MagicLinkSignInScreen = withFeatureFlagUserContext(LoginWithTokenScreen);

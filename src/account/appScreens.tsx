import { PlaceholderScreen } from '@/Common/PlaceholderScreen';

export { AccountDetailsScreen } from './screens/AccountDetails/AccountDetailsScreen';
export { ChangePasswordScreen } from './screens/ChangePassword/ChangePasswordScreen';
export { ColorSchemeScreen } from './screens/ColorScheme/ColorSchemeScreen';
export { ProfileEmailInfoScreen } from './screens/Profile/ProfileEmailInfoScreen';
export { ProfileScreen } from './screens/Profile/ProfileScreen';
export { UtilitiesScreen } from './screens/Utilities/UtilitiesScreen';

export const SendInviteScreen = () => <PlaceholderScreen title="SendInvite" />;
export const InviteColleagueScreen = () => <PlaceholderScreen title="InviteColleague" />;
export const InviteLovedOneScreen = () => <PlaceholderScreen title="LovedOne" />;

import { PlaceholderScreen } from '@/Common/PlaceholderScreen';

export const UtilitiesScreen = () => <PlaceholderScreen title="Utilities" />;
export const AccountDetailsScreen = () => <PlaceholderScreen title="AccountDetails" />;
export const ProfileScreen = () => <PlaceholderScreen title="Profile" />;
export const ProfileEmailInfoScreen = () => <PlaceholderScreen title="ProfileEmailInfo" />;
export const ChangePasswordScreen = () => <PlaceholderScreen title="ChangePassword" />;
export const ColorSchemeScreen = () => <PlaceholderScreen title="ColorSchemePreference" />;
export const SendInviteScreen = () => <PlaceholderScreen title="SendInvite" />;
export const InviteColleagueScreen = () => <PlaceholderScreen title="InviteColleague" />;
export const InviteLovedOneScreen = () => <PlaceholderScreen title="LovedOne" />;

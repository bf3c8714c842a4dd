/** Route parameters of the account screens that cover the tab bar. */
export type AccountFullScreenParamList = {
  Utilities: undefined;
  AccountDetails: undefined;
  /** `emailToken` is set if the user opened the link that confirms a new email address. */
  Profile: { emailToken?: string } | undefined;
  ProfileEmailInfo: undefined;
  ChangePassword: undefined;
  ColorSchemePreference: undefined;
  SendInvite: undefined;
  InviteColleague: undefined;
  LovedOne: undefined;
};

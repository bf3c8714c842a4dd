/** The screens above the tabs, with what each takes. */
export type AccountAppParamList = {
  Utilities: undefined;
  AccountDetails: undefined;
  /** The token confirms a new mail address. */
  Profile: { emailToken?: string } | undefined;
  ProfileEmailInfo: undefined;
  ChangePassword: undefined;
  ColorSchemePreference: undefined;
  SendInvite: undefined;
  InviteColleague: undefined;
  LovedOne: undefined;
};

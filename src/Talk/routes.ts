/** The screens of the Talk tab, with what each takes. */
export type TalkParamList = {
  Talk: undefined;
  BrowsePractitioners: undefined;
  PractitionerProfile: { practitionerId: string };
};

/** The screens above the tabs. */
export type TalkAppParamList = {
  TalkLocationAreas: undefined;
  TalkPractitionerFilters: undefined;
  PractitionerBookingNavigator: object | undefined;
};

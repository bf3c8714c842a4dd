import type { TabBarParams } from './tabs/BottomTabBar';

type Params = object | undefined;

/** What the screens above the tabs take. Features narrow theirs as they come. */
export type AppParamList = {
  AppMain: TabBarParams;
  WellbeingAbout: undefined;
  WellbeingQuestionnaireNavigator: Params;
  MoodTrackerNavigator: Params;
  AllCheckInsScores: undefined;
  MediaTranscriptSegment: Params;
  HelpEapServiceContacts: Params;
  TalkLocationAreas: undefined;
  TalkPractitionerFilters: undefined;
  PractitionerBookingNavigator: Params;
  AdditionalInfoNeeded: Params;
  WellbeingFocusAreas: undefined;
  AssistantSettings: Params;
  AssistantSettingsAbout: Params;
  AssistantSettingsClearChat: Params;
  SeriesVideoPlayer: Params;
  SeriesAudioPlayer: Params;
  ToolsPlayer: Params;
  AccountDetails: undefined;
  Profile: { emailToken?: string } | undefined;
  ProfileEmailInfo: undefined;
  ChangePassword: undefined;
  Language: undefined;
  ColorSchemePreference: undefined;
  LovedOne: undefined;
  SendInvite: undefined;
  InviteColleague: undefined;
  Help: undefined;
  HelpContentFolder: { id: string; title?: string };
  TevoliHelp: { redirect?: boolean } | undefined;
  HelpEapService: { id: string };
  WellbeingCategoryScore: { name: string };
  Utilities: undefined;
  ExplicitPrivacyConsent: Params;
};

/** Analytics reports screens under these values, so the values must not change. */
export const RouteName = {
  App: 'App',
  Auth: 'Auth',
  SSOHome: 'SSOHome',

  GettingStarted: 'GettingStarted',
  SignInToYourOrganisation: 'SignInToYourOrganisation',
  SignIn: 'SignIn',
  SignInWithToken: 'SignInWithToken',
  EmailConfirmation: 'EmailConfirmation',
  AccountVerification: 'AccountVerification',
  Register: 'Register',
  FindYourOrganization: 'FindYourOrganization',
  ForgotPassword: 'ForgotPassword',
  SentPasswordReset: 'SentPasswordReset',
  ResetPassword: 'ResetPassword',
  MagicSignIn: 'MagicSignIn',
  MagicSignInConfirmation: 'MagicSignInConfirmation',
  SignInUsingSSO: 'SignInUsingSSO',
  SignUpUsingSSO: 'SignUpUsingSSO',
  MixedMode: 'MixedMode',
  SSOConfirmAccount: 'SSOConfirmAccount',
  SentSSOVerificationEmail: 'SentSSOVerificationEmail',

  AppMain: 'AppMain',
  HelpEapServiceContacts: 'HelpEapServiceContacts',
  TalkLocationAreas: 'TalkLocationAreas',
  TalkPractitionerFilters: 'TalkPractitionerFilters',
  PractitionerBookingNavigator: 'PractitionerBookingNavigator',
  AdditionalInfoNeeded: 'AdditionalInfoNeeded',
  WellbeingFocusAreas: 'WellbeingFocusAreas',
  AssistantSettings: 'AssistantSettings',
  AssistantSettingsAbout: 'AssistantSettingsAbout',
  AssistantSettingsClearChat: 'AssistantSettingsClearChat',
  AccountDetails: 'AccountDetails',
  /** Two routes have this name: the Help tab, and a screen with help articles that covers the tabs. */
  Help: 'Help',
  HelpContentFolder: 'HelpContentFolder',
  TevoliHelp: 'TevoliHelp',
  HelpEapService: 'HelpEapService',
  Utilities: 'Utilities',
  ExplicitPrivacyConsent: 'ExplicitPrivacyConsent',

  Home: 'Home',
  AssistantNavigator: 'AssistantNavigator',
  TalkNavigator: 'TalkNavigator',
  Explore: 'Explore',
  Track: 'Track',

  Talk: 'Talk',
  BrowsePractitioners: 'BrowsePractitioners',
  PractitionerProfile: 'PractitionerProfile',

  PractitionerBookingDay: 'PractitionerBookingDay',
  PractitionerBookingRequest: 'PractitionerBookingRequest',

  AssistantChat: 'AssistantChat',
  AssistantVoiceDisclaimer: 'AssistantVoiceDisclaimer',
  AssistantVoice: 'AssistantVoice',
} as const;

export const AccountRouteName = {
  Profile: 'Profile',
  ChangePassword: 'ChangePassword',
  ProfileEmailInfo: 'ProfileEmailInfo',
  SendInvite: 'SendInvite',
  LovedOne: 'LovedOne',
  InviteColleague: 'InviteColleague',
  Language: 'Language',
  ColorSchemePreference: 'ColorSchemePreference',
} as const;

export const HomeRouteName = {
  Index: 'HomeIndex',
  Series: 'Series',
  Favourites: 'Favourites',
  AllDownloads: 'AllDownloads',
} as const;

export const ExploreRouteName = {
  Index: 'Index',
  Search: 'Search',
  Category: 'Category',
  Series: 'Series',
  AllCourses: 'AllCourses',
  AllCoursesInProgress: 'AllCoursesInProgress',
  AllCoursesCompleted: 'AllCoursesCompleted',
} as const;

export const SeriesRouteName = {
  SingleSeries: 'SingleSeries',
  SeriesSegment: 'SeriesSegment',
  SeriesDayReview: 'SeriesDayReview',
  SeriesReminder: 'SeriesReminder',
  SeriesAudioPlayer: 'SeriesAudioPlayer',
  SeriesVideoPlayer: 'SeriesVideoPlayer',
  MediaTranscriptSegment: 'MediaTranscriptSegment',
} as const;

export const SeriesOverviewRouteName = {
  Overview: 'Overview',
  Progress: 'Progress',
  Review: 'Review',
} as const;

/** Visits to these screens are reported to the server and to the analytics services. */
export const WellbeingRouteNames = {
  Score: 'WellbeingScore',
  CategoryScore: 'WellbeingCategoryScore',
  About: 'WellbeingAbout',
  QuestionnaireNavigator: 'WellbeingQuestionnaireNavigator',
  Questionnaire: 'WellbeingQuestionnaire',
  QuestionnaireSubmit: 'WellbeingQuestionnaireSubmit',
  QuestionnaireWalkthrough: 'WellbeingQuestionnaireWalkthrough',
} as const;

export const MoodsRouteName = {
  MoodTrackerNavigator: 'MoodTrackerNavigator',
  MoodTracker: 'CheckInIndex',
  MoodTrackerFeelings: 'CheckinFeelings',
  MoodTrackerNote: 'CheckinNote',
  ScoresScreen: 'MoodsScores',
  AllCheckInsScores: 'AllCheckInsScores',
} as const;

export const ToolsRouteName = {
  Player: 'ToolsPlayer',
} as const;

export const ToolsPlayerRouteName = {
  Main: 'ToolsPlayerMain',
  DailyBoostRedirect: 'DailyBoostRedirect',
  Transcript: 'ToolsPlayerTranscript',
} as const;

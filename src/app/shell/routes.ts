import type { NavigatorScreenParams } from '@react-navigation/native';

import type { AccountAppParamList } from '@/account/routes';
import type { AssistantAppParamList, AssistantParamList } from '@/Assistant/routes';
import type { ExploreParamList } from '@/Explore/routes';
import type { GalleryParams } from '@/gallery/GalleryScreen';
import type { HelpAppParamList } from '@/help/routes';
import type { HomeAppParamList, HomeParamList } from '@/Home/routes';
import type { AuthParamList } from '@/LoggedOut/routes';
import type { SSOHomeParams } from '@/Login/SSOHomeScreen';
import type { SeriesAppParamList } from '@/Series/routes';
import type { ShortsAppParamList } from '@/Shorts/routes';
import type { TalkAppParamList, TalkParamList } from '@/Talk/routes';
import type { TrackAppParamList, TrackParamList } from '@/Track/routes';

export type TabParamList = {
  Home: NavigatorScreenParams<HomeParamList> | undefined;
  AssistantNavigator: NavigatorScreenParams<AssistantParamList> | undefined;
  TalkNavigator: NavigatorScreenParams<TalkParamList> | undefined;
  Explore: NavigatorScreenParams<ExploreParamList> | undefined;
  Track: NavigatorScreenParams<TrackParamList> | undefined;
  Help: undefined;
};

interface TabBarParams {
  /** Comes with a booking, which shows that the person may use Talk. */
  assumeSuccessfulTalkAuthCheck?: boolean;
}

/** The tabs and what lies above them. */
export type AppParamList = {
  AppMain: (NavigatorScreenParams<TabParamList> & TabBarParams) | TabBarParams | undefined;
  AdditionalInfoNeeded: { additionalInfoNeeded: boolean; privacyConsentNeeded: boolean } | undefined;
  ExplicitPrivacyConsent: { subdomain?: string } | undefined;
  Language: undefined;
} & AccountAppParamList &
  AssistantAppParamList &
  HelpAppParamList &
  HomeAppParamList &
  SeriesAppParamList &
  ShortsAppParamList &
  TalkAppParamList &
  TrackAppParamList;

export type RootStackParamList = {
  App: NavigatorScreenParams<AppParamList> | undefined;
  Auth: NavigatorScreenParams<AuthParamList> | undefined;
  SSOHome: SSOHomeParams | undefined;
  Gallery: GalleryParams;
};

/** A navigator's list and those of the navigators in it. */
type ListsWithin<List> = List | InnerLists<List[keyof List]>;

type InnerLists<Params> = Params extends { screen: infer Name extends string; params?: unknown }
  ? ListsWithin<Record<Name, Params['params']>>
  : never;

/** One list of several. Where a name stands in two, it takes the parameters of either. */
type Joined<Lists> = {
  [Name in Lists extends unknown ? keyof Lists : never]: Lists extends Record<Name, infer Params> ? Params : never;
};

declare global {
  namespace ReactNavigation {
    /** What `navigate` reaches from anywhere. It finds the routes of open navigators too. */
    // oxlint-disable-next-line typescript/no-empty-object-type -- React Navigation reads the routes from here
    interface RootParamList extends Joined<ListsWithin<RootStackParamList>> {}
  }
}

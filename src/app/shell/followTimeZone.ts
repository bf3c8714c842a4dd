import { logException } from '@/app/logging';
import { linkingOptions } from '@/app/navigation/linking';
import { navigationRef } from '@/app/navigation/NavigationService';
import { addTevoliSchemeIfNeeded } from '@/app/navigation/openUrl';
import {
  ExploreRouteName,
  HomeRouteName,
  MoodsRouteName,
  RouteName,
  WellbeingRouteNames,
} from '@/app/navigation/routeNames';
import { hasUnsentMessages } from '@/Assistant/core';
import { isWindowOpen } from '@/design/Modal/ModalWindow';
import { appLife } from '@/platform/appLife';
import { restart } from '@/platform/restart';
import { saveCache } from '@/state';
import { hasDrafts } from '@/state/drafts';
import { isAnythingUnderWay } from '@/state/sending/deliver';

/** Where people only look. Anywhere else they may be filling in, playing or saying something, which a restart would end. */
const calmScreens: readonly unknown[] = [
  RouteName.GettingStarted,
  HomeRouteName.Index,
  RouteName.Talk,
  RouteName.BrowsePractitioners,
  ExploreRouteName.Index,
  WellbeingRouteNames.Score,
  MoodsRouteName.ScoresScreen,
  RouteName.Help,
];

const isCalm = () =>
  appLife.current() === 'active' &&
  calmScreens.includes(navigationRef.current?.getCurrentRoute()?.name) &&
  !isWindowOpen() &&
  !hasDrafts() &&
  !hasUnsentMessages() &&
  !isAnythingUnderWay();

const restartIfDue = async () => {
  if (!isCalm() || !restart.isDue()) return;
  await saveCache();
  const state = navigationRef.current?.getRootState();
  // Meanwhile they may have begun something.
  if (state && isCalm()) await restart.begin(addTevoliSchemeIfNeeded(linkingOptions.getPathFromState(state)));
};

/** In milliseconds. By then the link or message that has brought the app back shows its screen. */
const MOMENT = 1000;

let timer: ReturnType<typeof setTimeout> | undefined;

/**
 * A phone's engine stays in the time zone in which it started, and whoever has flown would come hours late to their session.
 * To be called when the app comes back, and when another screen comes.
 */
export const followTimeZone = () => {
  clearTimeout(timer);
  timer = setTimeout(() => void restartIfDue().catch(logException), MOMENT);
};

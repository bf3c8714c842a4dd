import { useQuery } from '@apollo/client/react';
import { useEffect, useRef } from 'react';

import { logException } from '@/app/logging';
import { getIsAuthenticated } from '@/Auth';
import { customerMessaging } from '@/platform/customerMessaging';
import { links } from '@/platform/links';
import { USER_ENTITLEMENTS_QUERY } from '@/Services/entitlementsQuery';

import { NavigationService, navigationRef } from '../NavigationService';
import { HomeRouteName, RouteName } from '../routeNames';
import { followLink } from './followLink';
import { parseLink } from './parseLink';

// Links that started the app and that the container can't follow: their screens come later, or they lie in a push message.

/** The one that started the app, if any did. */
export const getLaunchLink = (): Promise<string | null> => links.initialLink();

interface Coach {
  qiro: boolean;
  qiroVoice: boolean;
}

/** Where in the coach a link leads, for whoever may use it. */
export const getCoachScreen = (link: string, { qiro, qiroVoice }: Coach): 'chat' | 'voice' | undefined => {
  const { host, pathname } = parseLink(link);
  if (!qiro) return undefined;
  if (qiroVoice && host === 'coach' && pathname === '/voice') return 'voice';
  return host === 'coach' || pathname.slice(1) === 'coach' ? 'chat' : undefined;
};

/** Where the app is while nobody has gone anywhere: the tabs may still be on their way. */
const START: readonly unknown[] = [RouteName.AppMain, RouteName.Home, HomeRouteName.Index];

const isAtStart = () => START.includes(navigationRef.current?.getCurrentRoute()?.name);

/**
 * Opens the coach when its link started the app. It comes with the entitlements, without a connection late, and whoever
 * has gone elsewhere by then stays there.
 */
export const useNavigateToDeeplinkBehindFlag = (): void => {
  // The tabs ask for them. While nobody is signed in there are none to ask for.
  const { data } = useQuery(USER_ENTITLEMENTS_QUERY, { fetchPolicy: 'cache-only' });
  const isKnown = Boolean(data?.user?.entitlements);
  const qiro = data?.user?.entitlements?.qiro ?? false;
  const qiroVoice = data?.user?.entitlements?.qiroVoice ?? false;
  const lastHandled = useRef<string>(undefined);

  useEffect(() => {
    const follow = async () => {
      const link = await getLaunchLink();
      if (!link || link === lastHandled.current || !getIsAuthenticated()) return;
      lastHandled.current = link;
      if (!isAtStart()) return;
      const target = getCoachScreen(link, { qiro, qiroVoice });
      if (target === 'voice') {
        NavigationService.navigate(RouteName.AssistantNavigator, { screen: RouteName.AssistantVoiceDisclaimer });
      }
      if (target === 'chat') NavigationService.navigate(RouteName.AssistantNavigator);
    };
    if (isKnown) follow().catch(logException);
  }, [isKnown, qiro, qiroVoice]);
};

/** Opens the last part of the link whose push message started the app. A link that leads nowhere is no failure. */
export const useNavigateToKilledAppDeepLink = (): void => {
  useEffect(() => {
    customerMessaging.launchLink().then(
      (link) => {
        if (link) followLink(`tevoli:///${link.split('/').at(-1)}`);
      },
      () => undefined,
    );
  }, []);
};

/** That of links, and that of the browser's address. */
const LANGUAGE_PATH = /\/(account#select-language|language)$/;

let lastLink: string | null | undefined;

/**
 * Opens the language screen when its link started the app. It comes with its flag, and whoever has gone elsewhere by
 * then stays there. Once for each link: a change of language draws the screens anew.
 */
export const useNavigateToLanguageLink = (isThere: boolean): void => {
  useEffect(() => {
    if (!isThere) return;
    getLaunchLink().then((link) => {
      if (link === lastLink) return;
      lastLink = link;
      const path = LANGUAGE_PATH.exec(link ?? '')?.[0];
      if (isAtStart() && path) followLink(path);
    }, logException);
  }, [isThere]);
};

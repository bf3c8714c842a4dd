import { type NavigationAction, useNavigation } from '@react-navigation/native';
import { createContext, type PropsWithChildren, useContext, useEffect, useState } from 'react';

import { RouteName } from '@/app/navigation/routeNames';
import type { PendingLinkNavigation } from '@/Login';

type Link = NavigationAction | null | undefined;

const WaitingLinkContext = createContext<{ link?: Link; storeLink: (link: Link) => void }>({
  storeLink: () => undefined,
});

/**
 * Stores a link until the user has signed in. A route parameter would be lost when the user leaves the screen that the
 * link opened.
 */
export const PendingLinkProvider = ({ children }: PropsWithChildren) => {
  const [link, storeLink] = useState<Link>();
  return <WaitingLinkContext value={{ link, storeLink }}>{children}</WaitingLinkContext>;
};

/** Links to signed-out screens open without a sign-in, so they must not replace the stored link. */
const isSignedOutScreen = ({ payload }: NavigationAction) =>
  payload !== undefined && 'name' in payload && payload.name === RouteName.Auth;

/**
 * Wraps the screen that a link opens, and stores this link. The link is stored even if the user goes back before the
 * screen has loaded.
 */
export const PendingLinkRecorder = ({ link, children }: PropsWithChildren<{ link: Link }>) => {
  const { storeLink } = useContext(WaitingLinkContext);

  useEffect(() => {
    if (link && !isSignedOutScreen(link)) storeLink(link);
  }, [link, storeLink]);

  return children;
};

export const usePendingLink = (): Link => useContext(WaitingLinkContext).link;

/** Returns the route parameters and the navigation object that a sign-in needs to open the stored link. */
export const usePendingLinkAndNavigation = (): PendingLinkNavigation => {
  const navigation = useNavigation();
  const navActionAfterAuth = usePendingLink();

  return {
    route: { params: { navActionAfterAuth } },
    // The signed-in screens replace this navigator during the sign-in, so the parent navigator has to open the link.
    navigation: { dispatch: navigation.getParent()?.dispatch ?? navigation.dispatch, setParams: navigation.setParams },
  };
};

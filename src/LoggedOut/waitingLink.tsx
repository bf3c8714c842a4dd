import { type NavigationAction, useNavigation } from '@react-navigation/native';
import { createContext, type PropsWithChildren, useContext, useEffect, useState } from 'react';

import { RouteName } from '@/app/navigation/routeNames';
import type { WaitingScreen } from '@/Login';

type Link = NavigationAction | null | undefined;

const WaitingLinkContext = createContext<{ link?: Link; keep: (link: Link) => void }>({ keep: () => undefined });

/**
 * Keeps what a link wanted to open until somebody has signed in. Parameters wouldn't do: the screen that the link came to
 * may be left on the way.
 */
export const WaitingLinkProvider = ({ children }: PropsWithChildren) => {
  const [link, keep] = useState<Link>();
  return <WaitingLinkContext value={{ link, keep }}>{children}</WaitingLinkContext>;
};

/** The link of a sign-in screen has led there already, and mustn't take the place of another. */
const isSignedOutScreen = ({ payload }: NavigationAction) =>
  payload !== undefined && 'name' in payload && payload.name === RouteName.Auth;

/** Around the screen that a link comes to. Whoever goes back at once leaves that before it has been loaded. */
export const LinkKeeper = ({ link, children }: PropsWithChildren<{ link: Link }>) => {
  const { keep } = useContext(WaitingLinkContext);

  useEffect(() => {
    if (link && !isSignedOutScreen(link)) keep(link);
  }, [link, keep]);

  return children;
};

export const useWaitingLink = (): Link => useContext(WaitingLinkContext).link;

/** What a sign-in needs to follow the link. */
export const useWaitingScreen = (): WaitingScreen => {
  const navigation = useNavigation();
  const navActionAfterAuth = useWaitingLink();

  return {
    route: { params: { navActionAfterAuth } },
    // The signed-in screens take this one's place in the middle of the sign-in, and its own navigator is gone then.
    navigation: { dispatch: navigation.getParent()?.dispatch ?? navigation.dispatch, setParams: navigation.setParams },
  };
};

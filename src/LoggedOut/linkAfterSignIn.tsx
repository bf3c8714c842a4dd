import { type NavigationAction, useNavigation } from '@react-navigation/native';
import { createContext, type PropsWithChildren, useContext, useEffect, useState } from 'react';

import { RouteName } from '@/app/navigation/routeNames';
import type { LinkAfterSignInNavigation } from '@/Login';

/** Opens the page of a link that the user followed before signing in. */
type LinkAction = NavigationAction | null | undefined;

const LinkAfterSignInContext = createContext<{ link?: LinkAction; storeLink: (link: LinkAction) => void }>({
  storeLink: () => undefined,
});

/**
 * Stores a link until the user has signed in. A route parameter would be lost when the user leaves the screen that the
 * link opened.
 */
export const LinkAfterSignInProvider = ({ children }: PropsWithChildren) => {
  const [link, storeLink] = useState<LinkAction>();
  return <LinkAfterSignInContext value={{ link, storeLink }}>{children}</LinkAfterSignInContext>;
};

/**
 * Links to signed-out screens open without a sign-in. Such a link must not replace a link that opens after the sign-in.
 */
const isSignedOutScreen = ({ payload }: NavigationAction) =>
  payload !== undefined && 'name' in payload && payload.name === RouteName.Auth;

/**
 * Wraps the sign-in screen that appears when a signed-out user follows a link, and stores this link until the user has
 * signed in. The link is stored even if the user goes back before the screen has loaded.
 */
export const KeepLinkUntilSignIn = ({ link, children }: PropsWithChildren<{ link: LinkAction }>) => {
  const { storeLink } = useContext(LinkAfterSignInContext);

  useEffect(() => {
    if (link && !isSignedOutScreen(link)) storeLink(link);
  }, [link, storeLink]);

  return children;
};

export const useLinkAfterSignIn = (): LinkAction => useContext(LinkAfterSignInContext).link;

/** Returns the route parameters and the navigation object with which a sign-in can open the stored link. */
export const useLinkAfterSignInNavigation = (): LinkAfterSignInNavigation => {
  const navigation = useNavigation();
  const navActionAfterAuth = useLinkAfterSignIn();

  return {
    route: { params: { navActionAfterAuth } },
    // The signed-in screens replace this navigator during the sign-in, so the parent navigator has to open the link.
    navigation: { dispatch: navigation.getParent()?.dispatch ?? navigation.dispatch, setParams: navigation.setParams },
  };
};

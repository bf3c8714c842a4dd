import { type NavigationAction, useNavigation } from '@react-navigation/native';
import { createContext, type PropsWithChildren, useContext, useEffect, useState } from 'react';

import { RouteName } from '@/app/navigation/routeNames';
import type { SignInScreenProps } from '@/Login';

/** Opens the page of a link that the user followed before signing in. */
type DeepLinkAction = NavigationAction | null | undefined;

const LinkAfterSignInContext = createContext<{ link?: DeepLinkAction; storeLink: (link: DeepLinkAction) => void }>({
  storeLink: () => undefined,
});

/**
 * Stores a link until the user has signed in. A route parameter would be lost when the user leaves the screen that the
 * link opened.
 */
export const LinkAfterSignInProvider = ({ children }: PropsWithChildren) => {
  const [link, storeLink] = useState<DeepLinkAction>();
  return <LinkAfterSignInContext value={{ link, storeLink }}>{children}</LinkAfterSignInContext>;
};

/** A link to a signed-out screen opens at once. Only other links must be stored until the user has signed in. */
const opensSignedOutScreen = ({ payload }: NavigationAction) =>
  payload !== undefined && 'name' in payload && payload.name === RouteName.Auth;

/**
 * Wraps the sign-in screen that appears when a signed-out user follows a link, and stores this link until the user has
 * signed in. The link is stored even if the user goes back before the screen has loaded.
 */
export const KeepLinkUntilSignIn = ({ link, children }: PropsWithChildren<{ link: DeepLinkAction }>) => {
  const { storeLink } = useContext(LinkAfterSignInContext);

  useEffect(() => {
    if (link && !opensSignedOutScreen(link)) storeLink(link);
  }, [link, storeLink]);

  return children;
};

export const useNavActionAfterAuth = (): DeepLinkAction => useContext(LinkAfterSignInContext).link;

/** Returns the link that the user followed before signing in, and the `navigation` that opens it after the sign-in. */
export const useSignInScreenProps = (): SignInScreenProps => {
  const navigation = useNavigation();
  const navActionAfterAuth = useNavActionAfterAuth();

  return {
    route: { params: { navActionAfterAuth } },
    // The signed-in screens replace this navigator during the sign-in, so the parent navigator has to open the link.
    navigation: { dispatch: navigation.getParent()?.dispatch ?? navigation.dispatch, setParams: navigation.setParams },
  };
};

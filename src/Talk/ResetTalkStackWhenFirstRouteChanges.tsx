import type { NavigationHelpers, ParamListBase, StackNavigationState } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';

import { ignoreEarlyPressesOnNextScreen } from '@/app/navigation/presses';

import type { TalkParamList } from './routes';

interface Props {
  firstRoute: keyof TalkParamList;
  state: StackNavigationState<TalkParamList>;
  navigation: NavigationHelpers<ParamListBase>;
  children: ReactNode;
}

/**
 * Replaces the Talk tab's first screen when `firstRoute` changes, unless the user has opened another screen in the tab.
 * If the user has opened `firstRoute` itself, removes the screen below it.
 */
export const ResetTalkStackWhenFirstRouteChanges = ({ firstRoute, state, navigation, children }: Props) => {
  const current = state.routes.at(-1);
  const isFirstRouteOpen = current?.name === firstRoute;
  const isUpToDate = isFirstRouteOpen ? state.routes.length === 1 : state.routes.length > 1;
  // With its key, the open screen stays mounted.
  const key = isFirstRouteOpen ? current.key : undefined;

  useEffect(() => {
    if (isUpToDate) return;
    // When a deep link opens the Talk tab, React Navigation saves its new state after this effect. An immediate reset
    // would be overwritten.
    queueMicrotask(() => {
      if (navigation.isFocused()) ignoreEarlyPressesOnNextScreen();
      navigation.reset({ index: 0, routes: [{ name: firstRoute, key }] });
    });
  }, [isUpToDate, firstRoute, key, navigation]);

  return children;
};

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
  const currentKey = current?.name === firstRoute ? current.key : undefined;
  const isUpToDate = state.routes.length > 1 ? !currentKey : Boolean(currentKey);

  useEffect(() => {
    if (isUpToDate) return;
    // When a deep link opens the Talk tab, React Navigation saves its new state after this effect. An immediate reset
    // would be overwritten.
    queueMicrotask(() => {
      if (navigation.isFocused()) ignoreEarlyPressesOnNextScreen();
      navigation.reset({ index: 0, routes: [{ name: firstRoute, key: currentKey }] });
    });
  }, [isUpToDate, firstRoute, currentKey, navigation]);

  return children;
};

import type { NavigationHelpers, ParamListBase, StackNavigationState } from '@react-navigation/native';
import { type ReactNode, useEffect } from 'react';

import { expectAnyPress } from '@/app/navigation/quickPresses';

import type { TalkParamList } from './routes';

interface BeginningProps {
  firstRoute: keyof TalkParamList;
  state: StackNavigationState<TalkParamList>;
  navigation: NavigationHelpers<ParamListBase>;
  children: ReactNode;
}

/** Goes over to the right first screen when an answer has changed which that is. Whoever has gone further isn't disturbed. */
export const Beginning = ({ firstRoute, state, navigation, children }: BeginningProps) => {
  const [first, ...further] = state.routes;
  const isRight = further.length > 0 || first?.name === firstRoute;

  useEffect(() => {
    if (isRight) return;
    // One that opens from a link sets the link's screens only after this.
    queueMicrotask(() => {
      if (navigation.isFocused()) expectAnyPress();
      navigation.reset({ index: 0, routes: [{ name: firstRoute }] });
    });
  }, [isRight, firstRoute, navigation]);

  return children;
};

import { CommonActions, type NavigationProp, type ParamListBase } from '@react-navigation/native';

import { RouteName } from '@/app/navigation/routeNames';

import type { TalkParamList } from './routes';

/** Returns the navigation state in which the Talk tab is open with the given stack of screens. */
export const createTalkNavigationState = (...screens: (keyof TalkParamList)[]) => ({
  routes: [
    { name: RouteName.TalkNavigator, state: { index: screens.length - 1, routes: screens.map((name) => ({ name })) } },
  ],
});

export const resetToTalkHomeScreen = (navigation: Pick<NavigationProp<ParamListBase>, 'dispatch'> | undefined) =>
  navigation?.dispatch(
    CommonActions.reset({
      index: 0,
      routes: [
        {
          name: RouteName.AppMain,
          params: { assumeSuccessfulTalkAuthCheck: true },
          state: createTalkNavigationState(RouteName.Talk),
        },
      ],
    }),
  );

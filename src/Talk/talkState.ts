import { CommonActions, type NavigationProp, type ParamListBase } from '@react-navigation/native';

import { RouteName } from '@/app/navigation/routeNames';

import type { TalkParamList } from './routes';

/** For a reset of the tabs: Talk is in front, with these screens on each other. */
export const createTalkState = (...screens: (keyof TalkParamList)[]) => ({
  routes: [
    { name: RouteName.TalkNavigator, state: { index: screens.length - 1, routes: screens.map((name) => ({ name })) } },
  ],
});

/** From a booking to where it stands. */
export const leadToTalk = (navigation: Pick<NavigationProp<ParamListBase>, 'dispatch'> | undefined) =>
  navigation?.dispatch(
    CommonActions.reset({
      index: 0,
      routes: [
        {
          name: RouteName.AppMain,
          params: { assumeSuccessfulTalkAuthCheck: true },
          state: createTalkState(RouteName.Talk),
        },
      ],
    }),
  );

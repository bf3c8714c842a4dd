import { RouteName } from '@/app/navigation/routeNames';

import type { TalkParamList } from './routes';

/** For a reset of the tabs: Talk is in front, with these screens on each other. */
export const createTalkState = (...screens: (keyof TalkParamList)[]) => ({
  routes: [
    { name: RouteName.TalkNavigator, state: { index: screens.length - 1, routes: screens.map((name) => ({ name })) } },
  ],
});

import { CommonActions, type NavigationProp, type NavigationState } from '@react-navigation/native';

import { MainNavBackButton } from '@/Common/BackButton';

import type { AuthParamList } from './routes';

/** Returns the route name of the previous step in a flow with several steps, such as the registration. */
export const getPreviousStepRouteName = (state: NavigationState, flow: keyof AuthParamList): string | undefined =>
  state.routes.find(({ name }) => name === flow)?.state?.routes.at(-2)?.name;

interface Options {
  navigation: NavigationProp<AuthParamList>;
  flow: keyof AuthParamList;
  /** Screen that opens when the user goes back from the flow's first step. Defaults to the previous screen. */
  start?: keyof AuthParamList;
}

/**
 * Creates the back button of a flow with several steps, such as the registration. When the user goes back, the previous
 * step still has its input.
 */
export const createFlowBackButton = ({ navigation, flow, start }: Options) =>
  function FlowBackButton({ canGoBack }: { canGoBack?: boolean }) {
    const target = getPreviousStepRouteName(navigation.getState(), flow) ?? start;
    if (target) {
      return <MainNavBackButton increasedOffset onPress={() => navigation.dispatch(CommonActions.navigate(target))} />;
    }
    return canGoBack ? <MainNavBackButton increasedOffset /> : null;
  };

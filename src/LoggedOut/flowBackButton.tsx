import { CommonActions, type NavigationProp, type NavigationState } from '@react-navigation/native';

import { MainNavBackButton } from '@/Common/BackButton';

import type { AuthParamList } from './routes';

/** The step before the shown one, in a flow whose steps are a stack of their own. */
export const getPreviousStep = (state: NavigationState, flow: keyof AuthParamList): string | undefined =>
  state.routes.find(({ name }) => name === flow)?.state?.routes.at(-2)?.name;

interface Options {
  navigation: NavigationProp<AuthParamList>;
  flow: keyof AuthParamList;
  /** Where the first step leads back to. Without it, to wherever the person came from. */
  start?: keyof AuthParamList;
}

/** The request reaches the flow's own stack, which returns to the step as it was left. */
export const createFlowBackButton = ({ navigation, flow, start }: Options) =>
  function FlowBackButton({ canGoBack }: { canGoBack?: boolean }) {
    const target = getPreviousStep(navigation.getState(), flow) ?? start;
    if (target) {
      return <MainNavBackButton increasedOffset onPress={() => navigation.dispatch(CommonActions.navigate(target))} />;
    }
    return canGoBack ? <MainNavBackButton increasedOffset /> : null;
  };

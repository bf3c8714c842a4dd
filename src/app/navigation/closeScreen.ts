import { CommonActions, type NavigationProp, type ParamListBase } from '@react-navigation/native';

/**
 * Closes the screen with this route key, even if another screen is open on top of it. `navigation.goBack` would close
 * that other screen instead.
 */
export const closeScreen = (navigation: Pick<NavigationProp<ParamListBase>, 'dispatch'>, routeKey: string) =>
  navigation.dispatch(({ key }) => ({ ...CommonActions.goBack(), source: routeKey, target: key }));

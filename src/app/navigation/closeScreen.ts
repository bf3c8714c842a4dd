import { CommonActions, type NavigationProp, type ParamListBase } from '@react-navigation/native';

/**
 * Closes the screen that `navigation` belongs to, even if another screen is open on top of it. `navigation.goBack` would
 * close that other screen instead.
 */
export const closeScreen = (navigation: Pick<NavigationProp<ParamListBase>, 'dispatch'>) =>
  navigation.dispatch(({ key }) => ({ ...CommonActions.goBack(), target: key }));

import { StackActions, useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { RouteName } from '@/app/navigation/routeNames';

type Replacement = typeof RouteName.TevoliHelp | typeof RouteName.Utilities;

/**
 * Replaces the current screen with another one if `shouldReplace` is true. The back button then skips the replaced
 * screen.
 */
export const useReplaceScreenWhen = (name: Replacement, shouldReplace: boolean) => {
  const navigation = useNavigation();
  const isFocused = useIsFocused();

  useEffect(() => {
    if (!shouldReplace || !isFocused) return;
    // `target` is needed because this action would otherwise replace the whole tab navigator.
    navigation.dispatch({ ...StackActions.replace(name), target: navigation.getState()?.key });
  }, [navigation, name, shouldReplace, isFocused]);
};

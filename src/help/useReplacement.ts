import { StackActions, useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';

import { RouteName } from '@/app/navigation/routeNames';

type Replacement = typeof RouteName.TevoliHelp | typeof RouteName.Utilities;

/** Gives the screen's place to another one as soon as it is due, so that every way back leads past this one. */
export const useReplacement = (name: Replacement, isDue: boolean) => {
  const navigation = useNavigation();
  const isFocused = useIsFocused();

  useEffect(() => {
    if (!isDue || !isFocused) return;
    // Without a target a tab would have all tabs replaced.
    navigation.dispatch({ ...StackActions.replace(name), target: navigation.getState()?.key });
  }, [navigation, name, isDue, isFocused]);
};

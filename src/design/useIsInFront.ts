import { NavigationContext } from '@react-navigation/native';
import { use, useSyncExternalStore } from 'react';

/** Whether the component's screen is the one in front. What stands on none always is. */
export const useIsInFront = () => {
  const navigation = use(NavigationContext);
  const subscribe = (onChange: () => void) => {
    const stops = [navigation?.addListener('focus', onChange), navigation?.addListener('blur', onChange)];
    return () => stops.forEach((stop) => stop?.());
  };
  return useSyncExternalStore(subscribe, () => navigation?.isFocused() ?? true);
};

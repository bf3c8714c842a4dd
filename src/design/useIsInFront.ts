import { NavigationContext } from '@react-navigation/native';
import { use, useSyncExternalStore } from 'react';

import { appLife } from '@/platform/appLife';

/** Whether the component's screen is the one in front, and the app too. What stands on no screen is on all. */
export const useIsInFront = () => {
  const navigation = use(NavigationContext);
  const subscribe = (onChange: () => void) => {
    const stops = [
      appLife.onChange(onChange),
      navigation?.addListener('focus', onChange),
      navigation?.addListener('blur', onChange),
    ];
    return () => stops.forEach((stop) => stop?.());
  };
  return useSyncExternalStore(subscribe, () => appLife.current() !== 'background' && (navigation?.isFocused() ?? true));
};

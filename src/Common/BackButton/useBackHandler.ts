import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import type { GestureResponderEvent } from 'react-native';

import { device } from '@/platform/device';

/** A parameter of screens whose opener may decide where back leads. */
export interface BackHandlerParams {
  backHandler?: (navigation: ReturnType<typeof useNavigation>) => void;
}

/** What back does on this screen if not just going back. The phone's back key does the same. */
export const useBackHandler = (onPress?: (event?: GestureResponderEvent) => void) => {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<Record<string, BackHandlerParams | undefined>>>();
  const backHandler = params?.backHandler;
  const handler = backHandler ? () => backHandler(navigation) : onPress;

  const onBackKey = useEffectEvent(() => {
    // The screens below keep their back buttons, and would take the key from the one in front.
    if (!handler || !navigation.isFocused()) return false;
    handler();
    return true;
  });
  useEffect(() => device.onBackKey(() => onBackKey()), []);

  return handler;
};

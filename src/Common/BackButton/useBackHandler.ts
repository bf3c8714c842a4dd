import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import type { GestureResponderEvent } from 'react-native';

import { device } from '@/platform/device';

/** Route params of a screen whose back button calls `backHandler` instead of going back. */
export interface BackHandlerParams {
  backHandler?: (navigation: ReturnType<typeof useNavigation>) => void;
}

/**
 * Returns the function that the back button calls instead of going back: the route param `backHandler`, or `onPress` if
 * the param is missing. The device's back key calls the same function.
 */
export const useBackHandler = (onPress?: (event?: GestureResponderEvent) => void) => {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<Record<string, BackHandlerParams | undefined>>>();
  const backHandler = params?.backHandler;
  const handler = backHandler ? () => backHandler(navigation) : onPress;

  const onBackKey = useEffectEvent(() => {
    // Earlier screens stay mounted and also receive the back key. Only the focused screen may handle the key.
    if (!handler || !navigation.isFocused()) return false;
    handler();
    return true;
  });
  useEffect(() => device.onBackKey(() => onBackKey()), []);

  return handler;
};

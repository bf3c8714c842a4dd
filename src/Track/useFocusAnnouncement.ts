import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { device } from '@/platform/device';

/** Makes screen readers announce `text` whenever the screen gains focus. */
export const useFocusAnnouncement = (text: string) => {
  const isFocused = useIsFocused();
  const announce = useEffectEvent(() => device.announce(text));

  useEffect(() => {
    if (isFocused) announce();
  }, [isFocused]);
};

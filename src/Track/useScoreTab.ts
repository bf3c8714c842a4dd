import { useIsFocused, useScrollToTop } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { DeviceEventEmitter, type ScrollView } from 'react-native';

import { useRefetchOnFocus } from '@/Common/useRefetchOnFocus';
import { device } from '@/platform/device';

import { scrollToTopEvent } from './scrollToTopEvent';

interface ScoreTab {
  /** Read out whenever the tab comes to the front. */
  announcement: string;
  hasFailed: boolean;
  /** The tabs live as long as the app, so one that failed tries again when it or the app comes to the front. */
  onRetry: () => void;
  /** And one that hasn't asks again, behind what it shows. */
  refetch: () => Promise<unknown>;
}

/** What the score tabs do while they're in front. Returns the `ref` of the tab's page, which scrolls up. */
export const useScoreTab = ({ announcement, hasFailed, onRetry, refetch }: ScoreTab) => {
  const page = useRef<ScrollView>(null);
  const isFocused = useIsFocused();
  useScrollToTop(page);
  useRefetchOnFocus(hasFailed ? async () => onRetry() : refetch, false);

  const greet = useEffectEvent(() => device.announce(announcement));

  useEffect(() => {
    if (!isFocused) return undefined;
    greet();
    const scrolling = DeviceEventEmitter.addListener(scrollToTopEvent, () =>
      requestAnimationFrame(() => page.current?.scrollTo({ x: 0, y: 0, animated: true })),
    );
    return () => scrolling.remove();
  }, [isFocused]);

  return page;
};

import { useApolloClient } from '@apollo/client/react';
import { useEffect, useEffectEvent, useRef } from 'react';

import { logException } from '@/app/logging';
import { getSentAtTimestamp } from '@/app/tracking/serverside';
import { useAppState } from '@/app/useAppState';
import { useTimerDispatch } from '@/MediaPlayer';

import { LOG_TOOL_ACTIVITY_MUTATION } from './documents';

interface Activity {
  toolId: string;
  categoryId: string | null;
  exploreCategoryId: string | null;
  isDailyBoost: boolean;
  toolSessionId: string;
}

type ActivityEvent = 'TOOL_COMPLETED' | 'TOOL_PLAYED';

/** Counts how long a short is played, and tells the service at each stop. */
export const useToolActivity = (activity: Activity, isAudio: boolean) => {
  const client = useApolloClient();
  const timer = useTimerDispatch();
  const replays = useRef(0);

  const saveToolActivity = (seconds: number, toolActivityEvent: ActivityEvent = 'TOOL_PLAYED') => {
    const variables = {
      ...activity,
      toolActivityEvent,
      seconds,
      replays: replays.current,
      clientSentAtUtcTimestamp: getSentAtTimestamp(),
    };
    // In the cache each report would leave a trace, and a short that repeats all night makes thousands.
    client.mutate({ mutation: LOG_TOOL_ACTIVITY_MUTATION, variables, fetchPolicy: 'no-cache' }).catch(logException);
  };

  const stopTimer = (events: readonly ActivityEvent[]) =>
    timer.stop(({ total }) => {
      const isWorthTelling = total > 0 || (isAudio && replays.current > 0);
      if (!isWorthTelling) return;
      for (const event of events) saveToolActivity(total, event);
      timer.reset();
    });

  const startTimer = () => timer.start(false);
  const pauseTimer = () => stopTimer(['TOOL_PLAYED']);

  useAppState({
    onBackground() {
      pauseTimer();
      // Sound goes on there, and can be paused and played from the lock screen.
      startTimer();
    },
  });

  const leave = useEffectEvent(pauseTimer);
  useEffect(() => () => leave(), []);

  return {
    saveToolActivity,
    startTimer,
    pauseTimer,
    completeTimer: () => stopTimer(['TOOL_COMPLETED', 'TOOL_PLAYED']),
    countReplay: () => void (replays.current += 1),
  };
};

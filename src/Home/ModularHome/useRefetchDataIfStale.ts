import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { useAppState } from '@/app/useAppState';

type Refetch = (variables: { userLocalDateTime: string }) => Promise<{ error?: unknown }>;

/** The days turn at midnight UTC. */
const getDay = (dateTime: string) => dateTime.slice(0, 10);

/** Asks anew on the first look at Home on another day than that of `dateTime`, which the query was first run with. */
export const useRefetchDataIfStale = (refetch: Refetch, dateTime: string) => {
  const isFocused = useIsFocused();
  const lastDateTime = useRef(dateTime);

  const refetchIfStale = async () => {
    const now = new Date().toISOString();
    const before = lastDateTime.current;
    if (getDay(now) === getDay(before)) return;

    lastDateTime.current = now;
    const { error } = await refetch({ userLocalDateTime: now }).catch((failure: unknown) => ({ error: failure }));
    // The phone may have woken before its connection did. The next look tries again.
    if (error) lastDateTime.current = before;
  };

  const check = useEffectEvent(() => void refetchIfStale());
  useEffect(() => {
    if (isFocused) check();
  }, [isFocused]);
  useAppState({ onForeground: () => void refetchIfStale() });
};

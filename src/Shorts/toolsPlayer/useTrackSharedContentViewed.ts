import { useEffect, useEffectEvent } from 'react';

import { logException } from '@/app/logging';
import { logEvent } from '@/app/tracking/serverside';

/** Sends one event to the server when the user opens a tool that another user has shared. */
export const useTrackSharedContentViewed = (
  isShared: boolean,
  properties: { toolId: string; category?: string | null },
) => {
  const report = useEffectEvent(() => {
    if (!isShared) return;
    const input = { eventName: 'SHARED_CONTENT_VIEWED', eventProperties: properties, brazeProperties: properties };
    logEvent(input).catch(logException);
  });

  useEffect(() => report(), []);
};

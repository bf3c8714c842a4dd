import { useApolloClient } from '@apollo/client/react';
import { useEffect, useEffectEvent } from 'react';

import { logException } from '@/app/logging';
import { LOG_EVENT_MUTATION } from '@/app/tracking/serverside';

/** Tells the service once that somebody has opened what another person shared. */
export const useSharedContentReport = (isShared: boolean, properties: { toolId: string; category?: string | null }) => {
  const client = useApolloClient();

  const report = useEffectEvent(() => {
    if (!isShared) return;
    const input = { eventName: 'SHARED_CONTENT_VIEWED', eventProperties: properties, brazeProperties: properties };
    client.mutate({ mutation: LOG_EVENT_MUTATION, variables: { input } }).catch(logException);
  });

  useEffect(() => report(), []);
};

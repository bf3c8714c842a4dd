import { logException } from '@/app/logging';
import type { Properties } from '@/platform/contract';
import { client } from '@/state';

import { getSentAtTimestamp, LOG_EVENT_MUTATION } from './serverside';

interface ServerEvent {
  /** In capitals, with underscores. */
  eventName: string;
  eventProperties?: Properties;
  brazeProperties?: Properties;
}

/** Writes to the service's own log of events. Never fails. */
export const trackServerside = async ({ eventName, eventProperties, brazeProperties }: ServerEvent): Promise<void> => {
  const input = {
    eventName,
    eventProperties: { ...eventProperties, clientSentAtUtcTimestamp: getSentAtTimestamp() },
    ...(brazeProperties && { brazeProperties }),
  };
  try {
    await client.mutate({ mutation: LOG_EVENT_MUTATION, variables: { input } });
  } catch (error) {
    logException(error);
  }
};

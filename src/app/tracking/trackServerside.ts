import { logException } from '@/app/logging';
import type { Properties } from '@/platform/contract';

import { getSentAtTimestamp, logEvent } from './serverside';

interface ServerEvent {
  /** In capitals, with underscores. */
  eventName: string;
  eventProperties?: Properties;
  brazeProperties?: Properties;
}

/** Writes to the service's own log of events, with the time. Never fails. */
export const trackServerside = async ({ eventName, eventProperties, brazeProperties }: ServerEvent): Promise<void> => {
  await logEvent({
    eventName,
    eventProperties: { ...eventProperties, clientSentAtUtcTimestamp: getSentAtTimestamp() },
    ...(brazeProperties && { brazeProperties }),
  }).catch(logException);
};

import type { AnalyticsProperties } from '@/platform/contract';
import { crashReports } from '@/platform/crashReports';
import { customerMessaging } from '@/platform/customerMessaging';

import { track } from './track';
import { trackServerside } from './trackServerside';

export const Events = {
  IndexSubmitted: 'index-submitted',
  ContentFavourited: 'content-favourited',
  ContentUnfavourited: 'content-unfavourited',
  AiCoachChatbotMessageSent: 'ai-coach-chatbot-message-sent',
} as const;

type EventName = (typeof Events)[keyof typeof Events];
type Destination = 'braze' | 'core-api' | 'amplitude';

interface Event {
  eventName: EventName;
  properties: AnalyticsProperties;
}

const EventNameDestinationMap: Record<EventName, readonly Destination[]> = {
  [Events.IndexSubmitted]: ['amplitude', 'braze', 'core-api'],
  [Events.ContentFavourited]: ['braze', 'amplitude'],
  [Events.ContentUnfavourited]: ['braze', 'amplitude'],
  [Events.AiCoachChatbotMessageSent]: ['amplitude', 'braze'],
};

const EventNameServerSideMap: Partial<Record<EventName, string>> = { [Events.IndexSubmitted]: 'INDEX_SUBMITTED' };

/**
 * Sends an event to one analytics service. Reports an error instead of throwing it, so that the other services still
 * get the event.
 */
export const safeTrack = async (destination: Destination, action: () => unknown): Promise<void> => {
  try {
    await action();
  } catch (error) {
    crashReports.captureException(error, { tags: { destination } });
  }
};

const senders: readonly [Destination, (event: Event) => unknown][] = [
  [
    'braze',
    ({ eventName, properties }) => {
      if (!customerMessaging.logEvent) throw new Error('Braze.logCustomEvent is unavailable');
      customerMessaging.logEvent(eventName, properties);
    },
  ],
  [
    'core-api',
    ({ eventName, properties }) => {
      const serverName = EventNameServerSideMap[eventName];
      if (!serverName) throw new Error(`No server-side event name mapped for: ${eventName}`);
      return trackServerside({ eventName: serverName, eventProperties: properties });
    },
  ],
  ['amplitude', ({ eventName, properties }) => track(eventName, properties)],
];

export const multiDestinationLogger = async (event: Event): Promise<void> => {
  for (const [destination, send] of senders) {
    if (EventNameDestinationMap[event.eventName].includes(destination)) await safeTrack(destination, () => send(event));
  }
};

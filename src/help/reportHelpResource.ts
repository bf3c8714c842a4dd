import { logException } from '@/app/logging';
import { getSentAtTimestamp, LOG_EVENT_MUTATION, updateInteractionSession } from '@/app/tracking/serverside';
import { client } from '@/state';

/** Writes to the service's log which help somebody opened. The service knows the time by this very name. */
export const reportHelpResource = async (resource: { title: string; contentId: string }) => {
  await updateInteractionSession();
  const eventProperties = { ...resource, clientSentAtUtcTimetstamp: getSentAtTimestamp() };
  const input = { eventName: 'HELP_RESOURCE_CLICKED', eventProperties };
  await client.mutate({ mutation: LOG_EVENT_MUTATION, variables: { input } }).catch(logException);
};

import { logException } from '@/app/logging';
import { getSentAtTimestamp, logEvent, updateInteractionSession } from '@/app/tracking/serverside';

/** Writes to the service's log which help somebody opened. The service knows the time by this very name. */
export const reportHelpResource = async (resource: { title: string; contentId: string }) => {
  await updateInteractionSession();
  const eventProperties = { ...resource, clientSentAtUtcTimetstamp: getSentAtTimestamp() };
  await logEvent({ eventName: 'HELP_RESOURCE_CLICKED', eventProperties }).catch(logException);
};

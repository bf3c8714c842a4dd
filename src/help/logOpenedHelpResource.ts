import { logException } from '@/app/logging';
import { getSentAtTimestamp, logEvent, updateInteractionSession } from '@/app/tracking/serverside';

/**
 * Logs on the server which help article or folder the user opened. The server expects the misspelt name of the
 * timestamp.
 */
export const logOpenedHelpResource = async (resource: { title: string; contentId: string }) => {
  await updateInteractionSession();
  const eventProperties = { ...resource, clientSentAtUtcTimetstamp: getSentAtTimestamp() };
  await logEvent({ eventName: 'HELP_RESOURCE_CLICKED', eventProperties }).catch(logException);
};

import { device } from '@/platform/device';
import { getAccessTokenHeader } from '@/state/links/getAccessTokenHeader';

/**
 * Describes the app to the chat service. `client-os` is always "android", because the chat service accepts no other
 * operating system.
 */
export const getClientInfoHeaders = (): Record<string, string> => ({
  'client-os': 'android',
  'client-platform': 'mobile',
  ...(device.appVersion && { 'client-version': device.appVersion }),
});

export const getChatApiHeaders = async (): Promise<Record<string, string>> => ({
  ...getClientInfoHeaders(),
  ...(await getAccessTokenHeader()),
});

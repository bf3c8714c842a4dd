import { device } from '@/platform/device';
import { getAccessTokenHeader } from '@/state/links/getAccessTokenHeader';

/** The service knows no other system. */
export const getClientHeaders = (): Record<string, string> => ({
  'client-os': 'android',
  'client-platform': 'mobile',
  ...(device.appVersion && { 'client-version': device.appVersion }),
});

/** What every call of the chat service carries. */
export const getChatApiHeaders = async (): Promise<Record<string, string>> => ({
  ...getClientHeaders(),
  ...(await getAccessTokenHeader()),
});

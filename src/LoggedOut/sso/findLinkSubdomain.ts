import { getItem, LocalStoreKey } from '@/app/localstorage';
import { DEEPLINK_STATE_QUERY, getSubdomain } from '@/app/navigation/deeplinks';
import { client } from '@/state';

/** The organisation whose link was opened last, else the one of the link that started the app. */
export const findLinkSubdomain = async (): Promise<string> => {
  const stored = await getItem(LocalStoreKey.TempSubdomain);
  const subdomain = stored || getSubdomain(client.readQuery({ query: DEEPLINK_STATE_QUERY })?.deeplinkState?.url ?? '');
  if (!subdomain) throw new Error('SSO account confirmation error');
  return subdomain;
};

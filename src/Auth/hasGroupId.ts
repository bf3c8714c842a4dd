import { getItem, LocalStoreKey } from '@/app/localstorage';

/** Whether the app knows an organisation to sign in to. */
export const hasGroupId = async (): Promise<boolean> => Boolean(await getItem(LocalStoreKey.GroupId).catch(() => null));

import { getItem, LocalStoreKey } from '@/app/localstorage';

/** Whether the user has already chosen the organisation to sign in to. */
export const hasGroupId = async (): Promise<boolean> => Boolean(await getItem(LocalStoreKey.GroupId).catch(() => null));

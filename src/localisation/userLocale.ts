import { logException } from '@/app/logging';
import { device } from '@/platform/device';
import { UPDATE_USER_MUTATION } from '@/Services/User/user.services';
import { client } from '@/state';

import getUserLocale from './locale/userLocale';
import { USER_LOCALE_QUERY } from './userLocaleQuery';

/** Past the cache, which would fill in what an answer leaves out. */
export const getDbUserLocale = () => client.query({ query: USER_LOCALE_QUERY, fetchPolicy: 'no-cache' });

export const updateDbUserLocale = (userLocale: string, userLocaleOriginal: string | undefined) =>
  client.mutate({
    mutation: UPDATE_USER_MUTATION,
    variables: { userInput: { userLocale, ...(userLocaleOriginal && { userLocaleOriginal }) } },
  });

const update = async () => {
  const locale = getUserLocale();
  const { data } = await getDbUserLocale();
  // Null is an answer: the service doesn't know the language yet.
  if (data?.user?.userLocale === undefined) throw new Error('The service left out the language of the person.');
  if (locale && data.user.userLocale?.value !== locale) {
    await updateDbUserLocale(locale, device.preferredLocales()[0]);
  }
};

/** Tells the service in which language the person reads the app. Never fails. */
export const updateDbUserLocaleIfNeeded = (): Promise<void> => update().catch(logException);

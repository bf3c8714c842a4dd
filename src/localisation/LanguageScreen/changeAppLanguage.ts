import { CommonActions } from '@react-navigation/native';

import { getItem, LocalStoreKey, removeItem, setItem } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { navigationRef } from '@/app/navigation/NavigationService';
import { RouteName } from '@/app/navigation/routeNames';
import { track } from '@/app/tracking';
import { LOG_EVENT_MUTATION } from '@/app/tracking/serverside';
import { cache, client, saveCache } from '@/state';
import { getObjectsToPersist } from '@/state/cache';

import { changeLanguage } from '../i18n';
import { updateDbUserLocaleIfNeeded } from '../userLocale';

const tellService = (newLanguage: string) => {
  const properties = { newLanguage };
  const input = {
    eventName: 'SETTINGS_IN_APP_LANGUAGE_CHANGED',
    eventProperties: properties,
    brazeProperties: properties,
  };
  return client.mutate({ mutation: LOG_EVENT_MUTATION, variables: { input } });
};

/** Has all content fetched again in the new language. Who is signed in, and the downloads, stay. */
const clearCachedQueries = (): void => {
  const { ROOT_QUERY, ...records } = cache.extract();
  const { __typename = 'Query', app } = ROOT_QUERY ?? {};
  cache.restore({ ROOT_QUERY: { __typename, app }, ...getObjectsToPersist(records) });
  void saveCache();
};

/** Waits for all, also when one fails: the others would go on while everything is put back. */
const settle = async (steps: readonly Promise<unknown>[]): Promise<void> => {
  await Promise.allSettled(steps);
  await Promise.all(steps);
};

const restore = async (language: string, stored: string | null) => {
  await changeLanguage(language);
  await (stored === null
    ? removeItem(LocalStoreKey.InAppSelectedLanguage)
    : setItem(LocalStoreKey.InAppSelectedLanguage, stored));
  await updateDbUserLocaleIfNeeded();
};

/** Turns the whole app to another language, or leaves everything as it was. Tells whether it did. */
export const changeAppLanguage = async (tag: string, previous: string): Promise<boolean> => {
  const stored = await getItem(LocalStoreKey.InAppSelectedLanguage).catch(() => previous);
  try {
    await settle([changeLanguage(tag), setItem(LocalStoreKey.InAppSelectedLanguage, tag)]);
    await settle([updateDbUserLocaleIfNeeded(), tellService(tag)]);
    track('settings-in-app-language-changed', { locale: tag });
    clearCachedQueries();
    navigationRef.current?.dispatch(CommonActions.reset({ index: 0, routes: [{ name: RouteName.App }] }));
    return true;
  } catch (error) {
    logException(error);
    await restore(previous, stored).catch(logException);
    return false;
  }
};

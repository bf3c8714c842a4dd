import { CommonActions } from '@react-navigation/native';

import { getItem, LocalStoreKey, removeItem, setItem } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { navigationRef } from '@/app/navigation/NavigationService';
import { AccountRouteName, RouteName } from '@/app/navigation/routeNames';
import { track } from '@/app/tracking';
import { logEvent } from '@/app/tracking/serverside';
import { createLive } from '@/platform/live';
import { clearCachedQueries } from '@/Services/clearCachedQueries';
import { client } from '@/state';

import { changeLanguage } from '../i18n';
import { updateDbUserLocaleIfNeeded } from '../userLocale';

const tellService = (newLanguage: string) => {
  const properties = { newLanguage };
  return logEvent({
    eventName: 'SETTINGS_IN_APP_LANGUAGE_CHANGED',
    eventProperties: properties,
    brazeProperties: properties,
  });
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

let setLanguageToCome: (tag: string | null) => void = () => undefined;

/** What the app is turning to. That goes on when the person leaves the screen where it was chosen. */
export const languageToCome = createLive<string | null>(
  () => null,
  (set) => {
    setLanguageToCome = set;
  },
);

/** Whoever has moved on meanwhile stays there, and gets the content in place. */
const drawAnew = () => {
  if (navigationRef.current?.getCurrentRoute()?.name === AccountRouteName.Language) {
    navigationRef.current.dispatch(CommonActions.reset({ index: 0, routes: [{ name: RouteName.App }] }));
  } else {
    void client.refetchQueries({ include: 'active' });
  }
};

/** Turns the whole app to another language, or leaves everything as it was. Tells whether it did. */
export const changeAppLanguage = async (tag: string, previous: string): Promise<boolean> => {
  setLanguageToCome(tag);
  const stored = await getItem(LocalStoreKey.InAppSelectedLanguage).catch(() => previous);
  try {
    await settle([changeLanguage(tag), setItem(LocalStoreKey.InAppSelectedLanguage, tag)]);
    await settle([updateDbUserLocaleIfNeeded(), tellService(tag)]);
    track('settings-in-app-language-changed', { locale: tag });
    clearCachedQueries();
    drawAnew();
    return true;
  } catch (error) {
    logException(error);
    await restore(previous, stored).catch(logException);
    return false;
  } finally {
    setLanguageToCome(null);
  }
};

import { crashReports } from '@/platform/crashReports';
import { LocalStoreKey, removeItem, setItem } from '@/app/localstorage';
import { device } from '@/platform/device';
import { keyValueStore } from '@/platform/keyValueStore';

import { loadDateLocale, mapUserLocaleToShorthand } from './dateLocale';
import { getUserInitialLanguage } from './userLocale';

const startOn = (...locales: string[]) => {
  jest.spyOn(device, 'getPreferredLocales').mockReturnValue(locales);
  return getUserInitialLanguage();
};

afterEach(() => removeItem(LocalStoreKey.InAppSelectedLanguage));

test.each([
  ['en-gb', 'en-GB'],
  ['es-MX', 'es-419'],
  ['pt-PT', 'pt-BR'],
  ['gsw-CH', 'de-DE'],
  ['zh', 'zh-CN'],
  ['zh-Hans-CN', 'zh-CN'],
  ['zh-Hans-HK', 'zh-CN'],
  ['zh-Hant-TW', 'zh-Hant'],
  ['zh-HK', 'zh-Hant'],
  ['fr-CA', 'fr-FR'],
  ['es-ES', 'es-419'],
  ['id-SG', 'id-ID'],
  ['en-US-u-mu-celsius', 'en-US'],
  ['nb-NO', 'en-GB'],
  ['constructor', 'en-GB'],
])('maps the device language %s to the app language %s', async (tag, expected) => {
  expect(await startOn(tag, 'ja-JP')).toBe(expected);
});

test('starts in British English when the device reports no language', async () => {
  expect(await startOn()).toBe('en-GB');
});

test('starts in the language selected in the app instead of the device’s language', async () => {
  await setItem(LocalStoreKey.InAppSelectedLanguage, 'zh-Hant');
  expect(await startOn('de-DE')).toBe('zh-Hant');
});

test('starts in the device’s language when the stored language can’t be read', async () => {
  const log = jest.spyOn(crashReports, 'captureException');
  jest.spyOn(keyValueStore, 'get').mockRejectedValueOnce(new Error('The store is broken.'));
  expect(await startOn('fr-FR')).toBe('fr-FR');
  expect(log).toHaveBeenCalled();
});

test('formats dates like British English for languages without a date format', async () => {
  await loadDateLocale('es-419');
  await loadDateLocale('ur-PK');
  expect([undefined, 'es-419', 'ur-PK'].map((tag) => mapUserLocaleToShorthand(tag).code)).toEqual([
    'en-GB',
    'es',
    'en-GB',
  ]);
});

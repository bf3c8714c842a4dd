import { mapUserLocaleToShorthand } from '../locale/dateLocale';
import { changeLanguage, i18n, translationsReady } from '.';

beforeAll(async () => {
  await translationsReady;
  i18n.addResourceBundle('en-GB', 'welcome', {
    days: '{{count}} day',
    days_plural: '{{count}} days',
    only_here: 'In English',
    quote: '{{name}}!',
  });
  i18n.addResourceBundle('pl-PL', 'welcome', { days: '{{count}} dni', days_plural: 'unread' });
});

/** Translates a key that only this test defines. The types don't contain such keys. */
const read = (key: string, values: Record<string, unknown> = {}): string => i18n.t(`welcome:${key}` as never, values);

test('uses the plural forms of the selected language in translations', async () => {
  await i18n.changeLanguage('en-GB');
  expect([0, 1, 2].map((count) => read('days', { count }))).toEqual(['0 days', '1 day', '2 days']);

  await i18n.changeLanguage('pl-PL');
  expect(read('days', { count: 5 })).toBe('5 dni');
  expect(read('only_here')).toBe('In English');
});

test('inserts values into translations without escaping HTML characters', () => {
  expect(read('quote', { name: 'Ann & <b>Bob</b>' })).toBe('Ann & <b>Bob</b>!');
});

test('loads the date format of a language before the app changes to it', async () => {
  const dates = new Promise((resolve) => i18n.on('languageChanged', () => resolve(mapUserLocaleToShorthand().code)));
  await changeLanguage('es-419');
  expect(await dates).toBe('es');
});

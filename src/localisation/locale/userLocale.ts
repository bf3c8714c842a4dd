import { getItem, LocalStoreKey } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { device } from '@/platform/device';

import { i18n } from '../i18n/instance';
import { DEFAULT_FALLBACK_LOCALE, LOCALE_MAP, SUPPORTED_LOCALES } from './tables';

/** Some browsers return the region in lower case, such as "en-gb" instead of "en-GB". */
const formatLocale = (tag: string): string => tag.replace(/-[a-z]{2}\b/, (region) => region.toUpperCase());

/**
 * Returns the supported locale that is closest to a locale such as "fr-CA". Drops the region and the script until a
 * supported locale matches.
 */
const mapToSupportedLocale = (tag: string): string => {
  const target = Object.hasOwn(LOCALE_MAP, tag) ? LOCALE_MAP[tag] : undefined;
  const found = [tag, target].find((locale) => locale !== undefined && SUPPORTED_LOCALES.includes(locale));
  if (found) return found;
  const end = tag.lastIndexOf('-');
  return end < 0 ? DEFAULT_FALLBACK_LOCALE : mapToSupportedLocale(tag.slice(0, end));
};

const readStoredLanguage = () =>
  getItem(LocalStoreKey.InAppSelectedLanguage).catch((error: unknown) => {
    logException(error);
    return null;
  });

/** Returns the language that the user has selected in the app. Defaults to the device's language. */
export const getUserInitialLanguage = async (): Promise<string> => {
  const stored = await readStoredLanguage();
  if (stored && SUPPORTED_LOCALES.includes(stored)) return stored;
  const candidate = stored || device.getPreferredLocales()[0] || DEFAULT_FALLBACK_LOCALE;
  return mapToSupportedLocale(formatLocale(candidate));
};

const getUserLocale = (): string => i18n.language;

export default getUserLocale;

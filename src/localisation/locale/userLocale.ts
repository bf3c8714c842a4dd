import { getItem, LocalStoreKey } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { device } from '@/platform/device';

import { i18n } from '../i18n/instance';
import { DEFAULT_FALLBACK_LOCALE, LOCALE_MAP, SUPPORTED_LOCALES } from './tables';

/** Two parts at most, the second in capitals: "en-gb" becomes "en-GB". */
const formatLocale = (tag: string): string => {
  const [language, region] = tag.split('-');
  return region === undefined ? tag : `${language}-${region.toUpperCase()}`;
};

const mapToSupportedLocale = (tag: string): string => {
  const target = Object.hasOwn(LOCALE_MAP, tag) ? LOCALE_MAP[tag] : undefined;
  return [tag, target].find((one) => one !== undefined && SUPPORTED_LOCALES.includes(one)) ?? DEFAULT_FALLBACK_LOCALE;
};

const readStoredLanguage = () =>
  getItem(LocalStoreKey.InAppSelectedLanguage).catch((error: unknown) => {
    logException(error);
    return null;
  });

/** The language to start in: the one chosen in the app, or else the device's. */
export const getUserInitialLanguage = async (): Promise<string> => {
  const stored = await readStoredLanguage();
  if (stored && SUPPORTED_LOCALES.includes(stored)) return stored;
  const candidate = stored || device.preferredLocales()[0] || DEFAULT_FALLBACK_LOCALE;
  return mapToSupportedLocale(formatLocale(candidate));
};

const getUserLocale = (): string => i18n.language;

export default getUserLocale;

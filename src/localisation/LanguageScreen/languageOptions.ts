import { SUPPORTED_LOCALES } from '../locale/tables';
import { LOCALE_NAMES } from '../localeNames';

export interface LanguageOption {
  value: string;
  label: string;
}

export const localeToLanguage = (tag: string): LanguageOption | undefined => {
  const label = LOCALE_NAMES[tag];
  return label === undefined ? undefined : { value: tag, label };
};

/** By tag, so that the order is the same in every language. */
export const languageOptions = [...SUPPORTED_LOCALES]
  .sort()
  .map(localeToLanguage)
  .filter((option) => option !== undefined);

import { initReactI18next } from 'react-i18next';

import { logException } from '@/app/logging';

import { enGB } from '../catalogues/en-GB';
import { loadDateLocale } from '../locale/dateLocale';
import { DEFAULT_FALLBACK_LOCALE } from '../locale/tables';
import { getUserInitialLanguage } from '../locale/userLocale';
import { i18n } from './instance';

export { i18n };
export { useTranslation } from 'react-i18next';

/** Settles, never with an error, when texts can be read in the person's language. */
export const translationsReady: Promise<unknown> = i18n
  .use({ type: 'languageDetector', async: true, detect: getUserInitialLanguage, cacheUserLanguage: () => undefined })
  .use(initReactI18next)
  .init({
    resources: { [DEFAULT_FALLBACK_LOCALE]: enGB },
    fallbackLng: DEFAULT_FALLBACK_LOCALE,
    // Plurals are a key and the same key with "_plural".
    compatibilityJSON: 'v3',
    interpolation: { escapeValue: false },
    react: { useSuspense: false },
  })
  .then(() => loadDateLocale(i18n.language))
  .catch(logException);

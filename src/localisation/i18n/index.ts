import { initReactI18next } from 'react-i18next';

import { logException } from '@/app/logging';
import { SUPPORT_EMAIL, WEB_DOMAIN } from '@/env';
import { setPageLanguage } from '@/platform/page';

import { catalogues } from '../catalogues';
import { enGB } from '../catalogues/en-GB';
import { loadDateLocale } from '../locale/dateLocale';
import { DEFAULT_FALLBACK_LOCALE } from '../locale/tables';
import { getUserInitialLanguage } from '../locale/userLocale';
import { i18n } from './instance';

export { i18n };
export { Trans } from './Trans';
export { useTranslation } from 'react-i18next';

const loadCatalogue = async (tag: string): Promise<void> => {
  const load = Object.hasOwn(catalogues, tag) ? catalogues[tag] : undefined;
  for (const [namespace, texts] of Object.entries((await load?.()) ?? {})) {
    i18n.addResourceBundle(tag, namespace, texts);
  }
};

/** Brings the texts of a language and the form of its dates. */
const loadLanguage = async (tag: string): Promise<void> => {
  await Promise.all([loadCatalogue(tag), loadDateLocale(tag)]);
};

/** Must not fail: the instance would wait for its language for ever, and the app with it. */
const detect = async (): Promise<string> => {
  try {
    const tag = await getUserInitialLanguage();
    await loadLanguage(tag);
    return tag;
  } catch (error) {
    logException(error);
    return DEFAULT_FALLBACK_LOCALE;
  }
};

i18n.on('languageChanged', setPageLanguage);

/** Settles, never with an error, when texts can be read in the person's language. */
export const translationsReady: Promise<unknown> = i18n
  .use({ type: 'languageDetector', async: true, detect, cacheUserLanguage: () => undefined })
  .use(initReactI18next)
  .init({
    resources: { [DEFAULT_FALLBACK_LOCALE]: enGB },
    fallbackLng: DEFAULT_FALLBACK_LOCALE,
    // Else each text would also be looked for under "en" or "de", where no catalogue is.
    load: 'currentOnly',
    // Plurals are a key and the same key with "_plural".
    compatibilityJSON: 'v3',
    interpolation: {
      escapeValue: false,
      // Texts name the same addresses that their links lead to.
      defaultVariables: { support_email: SUPPORT_EMAIL, web_domain: WEB_DOMAIN },
    },
    react: { useSuspense: false },
  })
  .catch(logException);

/** Rejects, and leaves the language as it was, when the new one can't be loaded. */
export const changeLanguage = async (tag: string): Promise<void> => {
  await loadLanguage(tag);
  await i18n.changeLanguage(tag);
};

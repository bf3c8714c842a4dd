import { catalogues } from '../catalogues';
import { loadDateLocale } from '../locale/dateLocale';
import { i18n } from './instance';

const loadCatalogue = async (tag: string): Promise<void> => {
  const load = Object.hasOwn(catalogues, tag) ? catalogues[tag] : undefined;
  for (const [namespace, texts] of Object.entries((await load?.()) ?? {})) {
    i18n.addResourceBundle(tag, namespace, texts);
  }
};

/** Brings the texts of a language and the form of its dates. */
export const loadLanguage = async (tag: string): Promise<void> => {
  await Promise.all([loadCatalogue(tag), loadDateLocale(tag)]);
};

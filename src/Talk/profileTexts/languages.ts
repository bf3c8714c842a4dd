import { LANGUAGE_TABLE } from './languageTable';

/** Its English name, or the code itself for a language that isn't known. */
export const getLanguageName = (code: string) => LANGUAGE_TABLE[code] ?? code;

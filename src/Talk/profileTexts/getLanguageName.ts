import { LANGUAGE_TABLE } from './languageTable';

export const getLanguageName = (code: string) => LANGUAGE_TABLE[code] ?? code;

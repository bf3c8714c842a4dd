import { DEFAULT_SUPPORTED_LOCALES } from '@/env';

export const DEFAULT_FALLBACK_LOCALE = 'en-GB';

/** Locales that the user can select in this build of the app. */
export const SUPPORTED_LOCALES: readonly string[] = (DEFAULT_SUPPORTED_LOCALES || DEFAULT_FALLBACK_LOCALE).split(',');

const mapLocalesToTarget = (tags: readonly string[], target: string): Record<string, string> =>
  Object.fromEntries(tags.map((tag) => [tag, target]));

const spanish = 'es-AR es-BO es-CL es-CO es-CR es-DO es-EC es-GT es-HN es-MX es-NI es-PA es-PE es-PR es-PY es-SV es-US';
const german = 'de-AT de-BE de-CH de-IT de-LI de-LU gsw gsw-CH gsw-FR gsw-LI nds nds-DE nds-NL';
const portuguese = 'pt-AO pt-CV pt-GQ pt-FR pt-GW pt-LU pt-MO pt-MZ pt-PT pt-ST pt-CH pt-TL';

/** Maps a locale that the app doesn't support to the closest supported one. */
export const LOCALE_MAP: Readonly<Record<string, string>> = {
  ...mapLocalesToTarget([...spanish.split(' '), 'es-UY', 'es-VE', 'es-UN'], 'es-419'),
  ...mapLocalesToTarget(['en-AS', 'en-GU', 'en-MP', 'en-PR', 'en-UM', 'en-VI'], 'en-US'),
  ...mapLocalesToTarget(german.split(' '), 'de-DE'),
  ...mapLocalesToTarget(['it-SM', 'it-CH', 'it-VA'], 'it-IT'),
  ...mapLocalesToTarget(portuguese.split(' '), 'pt-BR'),
  ...mapLocalesToTarget(['no-NO', 'nb', 'nn'], 'no'),
  ...mapLocalesToTarget(['ar-EG'], 'ar'),
  ...mapLocalesToTarget(['pa-PK'], 'pa'),
  ...mapLocalesToTarget(['fil-PH'], 'tl'),
  ...mapLocalesToTarget(['zh-TW', 'zh-HK', 'zh-MO'], 'zh-Hant'),
  bn: 'bn-BD',
  cs: 'cs-CZ',
  da: 'da-DK',
  de: 'de-DE',
  el: 'el-GR',
  es: 'es-419',
  fa: 'fa-IR',
  fi: 'fi-FI',
  fr: 'fr-FR',
  he: 'he-IL',
  hi: 'hi-IN',
  hu: 'hu-HU',
  id: 'id-ID',
  it: 'it-IT',
  ja: 'ja-JP',
  jv: 'jv-ID',
  ko: 'ko-KR',
  lt: 'lt-LT',
  ms: 'ms-MY',
  nl: 'nl-NL',
  pl: 'pl-PL',
  pt: 'pt-BR',
  ro: 'ro-RO',
  ru: 'ru-RU',
  sv: 'sv-SE',
  sw: 'sw-KE',
  ta: 'ta-IN',
  th: 'th-TH',
  tr: 'tr-TR',
  ur: 'ur-PK',
  vi: 'vi-VN',
  zh: 'zh-CN',
};

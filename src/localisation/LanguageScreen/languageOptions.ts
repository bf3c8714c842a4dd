import { SUPPORTED_LOCALES } from '../locale/tables';

/** Name of each language, written in the language itself. */
const LOCALE_NAMES: Readonly<Record<string, string>> = {
  ar: 'العربية',
  'bn-BD': 'বাংলা (বাংলাদেশ)',
  'cs-CZ': 'čeština (Česko)',
  'da-DK': 'dansk (Danmark)',
  'de-DE': 'Deutsch (Deutschland)',
  'el-GR': 'Ελληνικά (Ελλάδα)',
  'en-AU': 'Australian English',
  'en-GB': 'British English',
  'en-US': 'American English',
  'es-419': 'español latinoamericano',
  'es-ES': 'español de España',
  'fa-IR': 'فارسی (ایران)',
  'fi-FI': 'suomi (Suomi)',
  'fr-FR': 'français (France)',
  'he-IL': 'עברית (ישראל)',
  'hi-IN': 'हिन्दी (भारत)',
  'hu-HU': 'magyar (Magyarország)',
  'id-ID': 'Indonesia (Indonesia)',
  'it-IT': 'italiano (Italia)',
  'ja-JP': '日本語 (日本)',
  'jv-ID': 'Javanese (Indonesia)',
  'ko-KR': '한국어(대한민국)',
  'lt-LT': 'lietuvių (Lietuva)',
  'ms-MY': 'Melayu (Malaysia)',
  'nl-NL': 'Nederlands (Nederland)',
  no: 'norsk',
  pa: 'ਪੰਜਾਬੀ',
  'pl-PL': 'polski (Polska)',
  'pt-BR': 'português (Brasil)',
  'ro-RO': 'română (România)',
  'ru-RU': 'русский (Россия)',
  'sv-SE': 'svenska (Sverige)',
  'sw-KE': 'Kiswahili (Kenya)',
  'ta-IN': 'தமிழ் (இந்தியா)',
  'th-TH': 'ไทย (ไทย)',
  tl: 'Filipino',
  'tr-TR': 'Türkçe (Türkiye)',
  'ur-PK': 'اردو (پاکستان)',
  'vi-VN': 'Tiếng Việt (Việt Nam)',
  'zh-CN': '中文（中国）',
  'zh-HK': '中文（香港）',
  'zh-Hant': '繁體中文',
};

/** Sorted by language tag, so that the order doesn't depend on the app's language. */
export const languageOptions = [...SUPPORTED_LOCALES].sort().flatMap((value) => {
  const label = LOCALE_NAMES[value];
  return label === undefined ? [] : { value, label };
});

export { changeLanguage, i18n, Trans, translationsReady, useTranslation } from './i18n';
export { mapUserLocaleToShorthand } from './locale/dateLocale';
export { uppercaseText, lowercaseHeadingForSentence } from './locale/letterCase';
export { default as getUserLocale, getUserInitialLanguage } from './locale/userLocale';

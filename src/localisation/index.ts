export { i18n, translationsReady, useTranslation } from './i18n';
export { loadDateLocale, mapUserLocaleToShorthand } from './locale/dateLocale';
export { default as getUserLocale, getUserInitialLanguage } from './locale/userLocale';

import { createInstance } from 'i18next';

/** The one translation instance. Its language is the app's. */
export const i18n = createInstance();

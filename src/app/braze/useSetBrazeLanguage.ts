import { useEffect } from 'react';

import { logException } from '@/app/logging';
import { getUserLocale, useTranslation } from '@/localisation';
import { customerMessaging } from '@/platform/customerMessaging';

/** The language part of the app's locale. */
export const getDeviceLanguageCode = (): string => {
  try {
    const locale = getUserLocale();
    if (!locale) throw new Error('user locale not found');
    return locale.replace(/-.*/, '');
  } catch (error) {
    logException(error);
    return 'en';
  }
};

/** Has the messaging service write in the app's language. */
export const useSetBrazeLanguage = (): void => {
  const { language } = useTranslation().i18n;

  useEffect(() => {
    const code = getDeviceLanguageCode();
    if (code) customerMessaging.setLanguage(code);
  }, [language]);
};

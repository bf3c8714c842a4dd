import { useEffect } from 'react';

import { logException } from '@/app/logging';
import { getUserLocale, useTranslation } from '@/localisation';
import { customerMessaging } from '@/platform/customerMessaging';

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

export const useSetBrazeLanguage = (): void => {
  const { language } = useTranslation().i18n;

  useEffect(() => {
    const code = getDeviceLanguageCode();
    if (code) customerMessaging.setLanguage(code);
  }, [language]);
};

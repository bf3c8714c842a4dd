import { useEffect } from 'react';

import { customerMessaging } from '@/platform/customerMessaging';

import { followLink } from './followLink';

/** Opens the last part of the link whose push message started the app. A link that leads nowhere is no failure. */
export const useNavigateToKilledAppDeepLink = (): void => {
  useEffect(() => {
    customerMessaging.launchLink().then(
      (link) => {
        if (link) followLink(`tevoli:///${link.split('/').at(-1)}`);
      },
      () => undefined,
    );
  }, []);
};

import { backendOrigin } from '@/env/backendOrigin';

import type { Mail } from './contract';
import { links } from './links';

/** What the service mailed lies in the inbox of the local back end. */
export const mail: Mail = {
  openInbox: () => links.open(`${backendOrigin}/inbox`),
};

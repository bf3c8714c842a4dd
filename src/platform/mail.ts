import { backendOrigin } from '@/env/backendOrigin';

import type { Mail } from './contract';
import { links } from './links';

/** Opens a web page with the emails that the local back end has sent. */
export const mail: Mail = {
  openInbox: () => links.open(`${backendOrigin}/inbox`),
};

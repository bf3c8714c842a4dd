import { identityProvider } from './identityProvider';
import { links, mails } from './mails';
import { organisations } from './organisations';
import { people } from './people';
import { practitioners } from './practitioners';
import { flags, settings } from './settings';

/** What each world has a copy of, to change as it likes. A test may put its own in place of any part. */
export const content = { organisations, people, links, mails, identityProvider, practitioners, flags, settings };

export type Content = typeof content;

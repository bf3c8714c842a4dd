import { identityProvider } from './identityProvider';
import { links, mails } from './mails';
import { organisations } from './organisations';
import { people } from './people';
import { sessions } from './sessions';
import { settings } from './settings';

/** What all features build on. */
export const sharedContent = { organisations, people, links, mails, sessions, identityProvider, settings };

type SharedContent = typeof sharedContent;

/** What each world has a copy of, for tests to read and set. A feature declares its own from its folder. */
export interface Content extends SharedContent {
  /** What the flag service answers for everybody. */
  flags: Record<string, boolean | string[]>;
}

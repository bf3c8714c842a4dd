import { identityProviderState } from './identityProviderState';
import { emailedLinks, mails } from './mails';
import { organisations } from './organisations';
import { people } from './people';
import { loginSessions } from './loginSessions';
import { settings } from './settings';

export const coreBackendData = {
  organisations,
  people,
  links: emailedLinks,
  mails,
  sessions: loginSessions,
  identityProvider: identityProviderState,
  settings,
};

type SharedContent = typeof coreBackendData;

/**
 * Data of one world, which is an isolated instance of the back end. Tests can read and set this data. Features declare
 * additional fields with `declare module`.
 */
export interface Content extends SharedContent {
  /** Feature flags, which have the same values for all users. */
  flags: Record<string, boolean | string[]>;
}

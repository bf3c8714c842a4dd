import { links } from './links';
import { organisations } from './organisations';
import { people } from './people';
import { practitioners } from './practitioners';
import { flags, settings } from './settings';

/** What each world has a copy of, to change as it likes. A test may put its own in place of any part. */
export const content = { organisations, people, links, practitioners, flags, settings };

export type Content = typeof content;

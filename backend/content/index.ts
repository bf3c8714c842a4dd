import { organisations } from './organisations';
import { people } from './people';

/** What each world has a copy of, to change as it likes. A test may put its own in place of any part. */
export const content = { organisations, people };

export type Content = typeof content;

import { sharedContent } from '../../content';
import { specialPeople } from '../account/specialPeople';
import type { Feature } from '../feature';
import { entitlements } from './entitlements';
import { events } from './events';
import { mailedLinks } from './mailedLinks';
import { organisations } from './organisations';
import { people } from './people';
import { registration } from './registration';
import { session } from './session';
import { version } from './version';

/** What all features build on: people, where they work, and how they get in. */
export const core: Feature[] = [
  { content: { ...sharedContent, people: [...sharedContent.people, ...Object.values(specialPeople)] } },
  entitlements,
  events,
  mailedLinks,
  organisations,
  people,
  registration,
  session,
  version,
];

import { entitlements } from './entitlements';
import { events } from './events';
import type { Feature } from './feature';
import { mailedLinks } from './mailedLinks';
import { organisations } from './organisations';
import { people } from './people';
import { practitioners } from './practitioners';
import { registration } from './registration';
import { session } from './session';
import { version } from './version';

export const features: Feature[] = [
  entitlements,
  events,
  mailedLinks,
  organisations,
  people,
  practitioners,
  registration,
  session,
  version,
];

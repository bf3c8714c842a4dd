import { entitlements } from './entitlements';
import { events } from './events';
import type { Feature } from './feature';
import { organisations } from './organisations';
import { people } from './people';
import { practitioners } from './practitioners';
import { session } from './session';

export const features: Feature[] = [entitlements, events, organisations, people, practitioners, session];

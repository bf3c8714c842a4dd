import type { Feature } from './feature';
import { organisations } from './organisations';
import { session } from './session';

export const features: Feature[] = [organisations, session];

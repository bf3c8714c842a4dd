import type { Feature } from '../feature';
import { catalogue } from './catalogue';
import { progress } from './progress';
import { questionnaires } from './questionnaires';
import { reminders } from './reminders';

export const series: Feature[] = [catalogue, progress, questionnaires, reminders];

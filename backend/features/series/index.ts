import type { BackendFeature } from '../feature';
import { catalogue } from './catalogue';
import { progress } from './progress';
import { courseQuestionnaires } from './courseQuestionnaires';
import { courseReminders } from './courseReminders';

export const series: BackendFeature[] = [catalogue, progress, courseQuestionnaires, courseReminders];

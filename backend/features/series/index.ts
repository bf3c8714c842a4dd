import type { BackendFeature } from '../feature';
import { catalogueFeature } from './catalogueFeature';
import { progressFeature } from './progressFeature';
import { courseQuestionnairesFeature } from './courseQuestionnairesFeature';
import { courseRemindersFeature } from './courseRemindersFeature';

export const seriesFeatures: BackendFeature[] = [
  catalogueFeature,
  progressFeature,
  courseQuestionnairesFeature,
  courseRemindersFeature,
];

import type { BackendFeature } from '../feature';
import { moodsFeature } from './moodsFeature';
import { wellbeingFeature } from './wellbeingFeature';

export const trackFeatures: BackendFeature[] = [moodsFeature, wellbeingFeature];

import type { BackendFeature } from '../feature';
import { categories } from './categories';
import { mediaDeliveryFeature } from './mediaDeliveryFeature';
import { favouritesFeature } from './favouritesFeature';
import { toolsFeature } from './toolsFeature';

export const mediaFeatures: BackendFeature[] = [categories, mediaDeliveryFeature, favouritesFeature, toolsFeature];

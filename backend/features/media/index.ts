import type { BackendFeature } from '../feature';
import { categories } from './categories';
import { mediaDelivery } from './mediaDelivery';
import { favourites } from './favourites';
import { tools } from './tools';

export const media: BackendFeature[] = [categories, mediaDelivery, favourites, tools];

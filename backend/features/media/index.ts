import type { Feature } from '../feature';
import { categories } from './categories';
import { mediaDelivery } from './mediaDelivery';
import { favourites } from './favourites';
import { tools } from './tools';

export const media: Feature[] = [categories, mediaDelivery, favourites, tools];

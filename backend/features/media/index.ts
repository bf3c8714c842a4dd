import type { Feature } from '../feature';
import { categories } from './categories';
import { delivery } from './delivery';
import { favourites } from './favourites';
import { tools } from './tools';

export const media: Feature[] = [categories, delivery, favourites, tools];

import type { Feature } from '../feature';
import { moods } from './moods';
import { wellbeing } from './wellbeing';

export const track: Feature[] = [moods, wellbeing];

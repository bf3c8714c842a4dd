import type { BackendFeature } from '../feature';
import { moods } from './moods';
import { wellbeing } from './wellbeing';

export const track: BackendFeature[] = [moods, wellbeing];

import type { Feature } from '../feature';
import { contents } from './contents';
import { support } from './support';

export const help: Feature[] = [contents, support];

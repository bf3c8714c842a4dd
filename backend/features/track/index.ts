import type { Feature } from '../feature';

export const track: Feature = {};

import type { Feature } from '../feature';

export const coach: Feature = {};

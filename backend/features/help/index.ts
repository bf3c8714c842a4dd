import type { Feature } from '../feature';

export const help: Feature = {};

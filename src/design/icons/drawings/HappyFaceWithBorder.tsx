/*
 * Supplies a slight smile, 68 units wide and dipping 10.5.
 */
import { createMoodIcon } from './createMoodIcon';

export const HappyFaceWithBorder = createMoodIcon('HappyFaceWithBorder', {
  mouth: 'M94 158C106 172 150 172 162 158',
});

/*
 * Supplies a frown 96 units wide that rises 25.5 units.
 */
import { createMoodIcon } from './createMoodIcon';

export const SadderFaceWithBorder = createMoodIcon('SadderFaceWithBorder', {
  mouth: 'M80 184C94 150 162 150 176 184',
});

/*
 * Supplies a slight frown, 64 units wide and rising 9.
 */
import { createMoodIcon } from './createMoodIcon';

export const SadFaceWithBorder = createMoodIcon('SadFaceWithBorder', {
  mouth: 'M96 172C108 160 148 160 160 172',
});

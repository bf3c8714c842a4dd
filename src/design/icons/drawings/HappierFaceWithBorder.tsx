/*
 * Supplies a smile 92 units wide that dips 25.5 units.
 */
import { createMoodIcon } from './createMoodIcon';

export const HappierFaceWithBorder = createMoodIcon('HappierFaceWithBorder', {
  mouth: 'M82 150C96 184 160 184 174 150',
});

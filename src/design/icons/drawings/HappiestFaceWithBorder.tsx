/*
 * Supplies closed, upward-arching eyes and an open mouth, whose outline is a closed shape.
 */
import { createMoodIcon } from './createMoodIcon';

export const HappiestFaceWithBorder = createMoodIcon('HappiestFaceWithBorder', {
  mouth: 'M80 146H176C174 176 154 194 128 194C102 194 82 176 80 146Z',
  closedEyes: 'M74 112C78 96 102 96 106 112M150 112C154 96 178 96 182 112',
  isMouthOpen: true,
});

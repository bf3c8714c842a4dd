/*
 * Supplies a frown rising 33 units, brows that slant up toward the middle, and downward-curving
 * closed eyes.
 */
import { createMoodIcon } from './createMoodIcon';

export const SaddestFaceWithBorder = createMoodIcon('SaddestFaceWithBorder', {
  mouth: 'M80 188C92 144 164 144 176 188',
  brows: 'M66 90C78 86 90 76 96 64M190 90C178 86 166 76 160 64',
  closedEyes: 'M74 110C80 124 100 124 106 110M150 110C156 124 176 124 182 110',
});

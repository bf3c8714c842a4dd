import { createMoodFace } from './moodFace';

export const SaddestFaceWithBorder = createMoodFace('SaddestFaceWithBorder', {
  mouth: 'M84 184C98 152 158 152 172 184',
  brows: 'M70 88C80 84 90 76 96 66M186 88C176 84 166 76 160 66',
});

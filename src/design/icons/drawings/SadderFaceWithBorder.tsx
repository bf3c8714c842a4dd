import { createMoodFace } from './moodFace';

export const SadderFaceWithBorder = createMoodFace('SadderFaceWithBorder', {
  mouth: 'M90 178C104 156 152 156 166 178',
  brows: 'M72 80C82 78 90 74 96 68M184 80C174 78 166 74 160 68',
});

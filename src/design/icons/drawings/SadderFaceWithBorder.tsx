import { createMoodFace } from './moodFace';

export const SadderFaceWithBorder = createMoodFace('SadderFaceWithBorder', {
  mouth: 'M80 184C94 150 162 150 176 184',
});

import { createMoodFace } from './moodFace';

export const SadFaceWithBorder = createMoodFace('SadFaceWithBorder', {
  mouth: 'M96 172C108 160 148 160 160 172',
});

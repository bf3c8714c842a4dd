import { createMoodFace } from './moodFace';

export const HappierFaceWithBorder = createMoodFace('HappierFaceWithBorder', {
  mouth: 'M82 150C96 184 160 184 174 150',
});

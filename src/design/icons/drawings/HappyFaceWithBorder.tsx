import { createMoodFace } from './moodFace';

export const HappyFaceWithBorder = createMoodFace('HappyFaceWithBorder', {
  mouth: 'M94 158C106 172 150 172 162 158',
});

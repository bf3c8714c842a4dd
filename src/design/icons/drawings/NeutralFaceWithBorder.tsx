import { createMoodFace } from './moodFace';

export const NeutralFaceWithBorder = createMoodFace('NeutralFaceWithBorder', {
  mouth: 'M96 166H160',
});

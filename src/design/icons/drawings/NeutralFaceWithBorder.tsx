import { createMoodIcon } from './moodFace';

export const NeutralFaceWithBorder = createMoodIcon('NeutralFaceWithBorder', {
  mouth: 'M96 166H160',
});

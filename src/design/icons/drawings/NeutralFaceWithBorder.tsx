import { createMoodIcon } from './createMoodIcon';

export const NeutralFaceWithBorder = createMoodIcon('NeutralFaceWithBorder', {
  mouth: 'M96 166H160',
});

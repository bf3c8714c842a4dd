export interface Feeling {
  id: string;
  name: string;
}

const names = [
  'Calm',
  'Content',
  'Grateful',
  'Tired',
  'Stressed',
  'Anxious',
  'Hopeful',
  'Proud',
  'Relieved',
  'Sad',
  'Lonely',
  'Disappointed',
  'Loved',
  'Playful',
  'Excited',
  'Angry',
  'Frustrated',
  'Irritable',
  'Rested',
  'Relaxed',
  'Energetic',
  'Overwhelmed',
  'Restless',
  'Bored',
  'Curious',
  'Inspired',
  'Confident',
  'Guilty',
  'Self-conscious',
  'Misunderstood',
];

export const getFeelingId = (name: string) => `feeling-${name.toLowerCase()}`;

export const feelings = names.map((name): Feeling => ({ id: getFeelingId(name), name }));

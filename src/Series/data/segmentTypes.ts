export const SeriesSegmentType = {
  audio: 'audio',
  image: 'image',
  questionnaire: 'questionnaire',
  video: 'video',
  text: 'text',
} as const;

export type SeriesSegmentType = (typeof SeriesSegmentType)[keyof typeof SeriesSegmentType];

export const lookupSegmentType = (mediaType: string | null | undefined): SeriesSegmentType | undefined =>
  Object.values(SeriesSegmentType).find((type) => type === mediaType);

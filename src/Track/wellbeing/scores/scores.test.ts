import { getScoresByType, readWellbeingScores } from './scores';

const createNode = (date: string, overallScore: number) => ({
  id: date,
  date,
  overallScore,
  categories: [
    { key: 'coping', name: 'Coping', score: overallScore, band: 'Mid', shortDescription: null },
    { key: 'luck', name: 'Luck', score: 160, band: 'High', shortDescription: null },
    null,
  ],
});

test('shows only the latest wellbeing scores of each day', () => {
  const nodes = [
    createNode('2026-03-05T21:00:00', 100),
    createNode('2026-03-05T08:00:00', 90),
    createNode('2026-03-04T23:59:00', 80),
  ];
  const scores = readWellbeingScores({
    user: {
      id: 'person',
      wellbeingTrackerScores: { edges: [null, ...nodes.map((node) => ({ node })), { node: null }] },
    },
    wellbeingTracker: null,
  });
  const { total, coping, sleep, luck } = getScoresByType(scores);

  expect(total).toEqual([
    { date: new Date('2026-03-05T21:00:00'), value: 100 },
    { date: new Date('2026-03-04T23:59:00'), value: 80 },
  ]);
  expect(coping).toEqual(total);
  expect(sleep).toEqual([]);
  expect(luck).toBeUndefined();
});

import { findScoreBand } from './findScoreBand';

const bands = [
  { name: 'Low', lower: 40, upper: 85 },
  { name: 'Mid', lower: 85, upper: 115 },
  { name: 'High', lower: 115, upper: 160 },
];

test.each([
  { score: 20, index: 0, relativePosition: 0 },
  { score: 40, index: 0, relativePosition: 0 },
  { score: 85, index: 1, relativePosition: 0 },
  { score: 100, index: 1, relativePosition: 0.5 },
  { score: 115, index: 2, relativePosition: 0 },
  { score: 160, index: 2, relativePosition: 1 },
  { score: 170, index: 2, relativePosition: 1 },
])('assigns the wellbeing score $score to the score band with index $index', ({ score, ...position }) => {
  expect(findScoreBand(bands, score)).toEqual(position);
});

test('assigns a wellbeing score between two score bands to the lower band', () => {
  expect(findScoreBand([bands[0]!, bands[2]!], 100)).toEqual({ index: 0, relativePosition: 1 });
  expect(findScoreBand([], 100)).toBeUndefined();
});

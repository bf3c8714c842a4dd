import { writeInCapitals, writeWithinSentence } from './letterCase';

test.each([
  ['en-GB', 'Overall', 'overall', 'OVERALL'],
  ['de-DE', 'Innere Ruhe', 'Innere Ruhe', 'INNERE RUHE'],
  ['tr-TR', 'İlişki', 'ilişki', 'İLİŞKİ'],
  ['el-GR', 'Ύπνος', 'ύπνος', 'ΥΠΝΟΣ'],
])('%s has capitals of its own', (tag, name, withinSentence, capitals) => {
  expect([writeWithinSentence(name, tag), writeInCapitals(name, tag)]).toEqual([withinSentence, capitals]);
});

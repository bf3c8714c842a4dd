import { uppercaseText, lowercaseHeadingForSentence } from './letterCase';

test.each([
  ['en-GB', 'Overall', 'overall', 'OVERALL'],
  ['de-DE', 'Innere Ruhe', 'Innere Ruhe', 'INNERE RUHE'],
  ['tr-TR', 'İlişki', 'ilişki', 'İLİŞKİ'],
  ['el-GR', 'Ύπνος', 'ύπνος', 'ΥΠΝΟΣ'],
])('converts text to upper and lower case by the rules of the language %s', (tag, name, withinSentence, capitals) => {
  expect([lowercaseHeadingForSentence(name, tag), uppercaseText(name, tag)]).toEqual([withinSentence, capitals]);
});

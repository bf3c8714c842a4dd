import { checkTwoCategoryColumns } from './rules';

test.each([
  [['Sleep', null, 'Overcome'], false],
  [['Sleep', 'Meditation'], true],
])('checks whether the category titles %j need two columns: %s', (titles, expected) => {
  const categories = titles.map((title) => ({ title }));
  expect(checkTwoCategoryColumns(categories)).toBe(expected);
});

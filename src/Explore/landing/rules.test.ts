import { CombinedGraphQLErrors } from '@apollo/client/errors';

import { checkTwoCategoryColumns, hasSectionErrored } from './rules';

test('recognises which section of the Explore tab a GraphQL error belongs to', () => {
  const error = new CombinedGraphQLErrors({
    errors: [{ message: 'No hero today', path: ['exploreFeaturedHero', 'id'] }],
  });
  expect(hasSectionErrored(error, 'exploreFeaturedHero')).toBe(true);
  expect(hasSectionErrored(error, 'exploreTopLevelCategories')).toBe(false);
  expect(hasSectionErrored(new Error('No connection'), 'exploreFeaturedHero')).toBe(false);
});

test.each([
  [['Sleep', null, 'Overcome'], 1, false],
  [['Sleep', null, 'Overcome'], 2, true],
  [['Sleep', 'Meditation'], 1, true],
])('checks whether the category titles %j at font scale %d need two columns: %s', (titles, fontScale, expected) => {
  const categories = titles.map((title) => ({ title }));
  expect(checkTwoCategoryColumns(categories, fontScale)).toBe(expected);
});

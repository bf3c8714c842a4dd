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
  [['Sleep', null, 'Overcome'], false],
  [['Sleep', 'Meditation'], true],
])('checks whether the category titles %j need two columns: %s', (titles, expected) => {
  const categories = titles.map((title) => ({ title }));
  expect(checkTwoCategoryColumns(categories)).toBe(expected);
});

import { CombinedGraphQLErrors } from '@apollo/client/errors';

import { checkTwoCategoryColumns, hasSectionErrored } from './rules';

test('an error belongs to the section that it names', () => {
  const error = new CombinedGraphQLErrors({
    errors: [{ message: 'No hero today', path: ['exploreFeaturedHero', 'id'] }],
  });
  expect(hasSectionErrored(error, 'exploreFeaturedHero')).toBe(true);
  expect(hasSectionErrored(error, 'exploreTopLevelCategories')).toBe(false);
  expect(hasSectionErrored(new Error('No connection'), 'exploreFeaturedHero')).toBe(false);
});

test.each([
  [['Sleep', null, 'Relax'], false],
  [['Sleep', 'Meditation'], true],
])('categories named %j need two columns: %s', (titles, expected) => {
  expect(checkTwoCategoryColumns(titles.map((title) => ({ title })))).toBe(expected);
});

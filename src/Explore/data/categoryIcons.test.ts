import { ExploreCategoryGrow, ExploreCategoryOvercome, ExploreCategorySleep } from '@/design/icons';

import { getCategoryIcon } from './categoryIcons';

test.each([
  [' Sleep-Sounds ', ExploreCategorySleep],
  ['grow', ExploreCategoryGrow],
  ['constructor', ExploreCategoryOvercome],
  [undefined, ExploreCategoryOvercome],
])('the category “%s” has a picture', (slug, icon) => {
  expect(getCategoryIcon(slug)).toBe(icon);
});

import {
  getCategoryAnalyticsProperties,
  getSeriesAnalyticsProperties,
  getShortAnalyticsProperties,
} from './contentSelected';

test('creates the analytics properties of selected courses and tools', () => {
  expect(
    getShortAnalyticsProperties({ id: 'rain', slug: 'rain', estimatedMins: 10 }, 'explore-content-page'),
  ).toStrictEqual({
    contentId: 'rain',
    contentSlug: 'rain',
    contentDuration: 10,
    contentType: 'short',
    source: 'explore-content-page',
    contentCategoryPath: undefined,
    isFavourite: null,
  });
  expect(getShortAnalyticsProperties({ id: 'rain', isFavourite: false }, 'explore-content-page').isFavourite).toBe(
    false,
  );
  expect(
    getSeriesAnalyticsProperties(
      { id: 'nights', totalDays: 5, exploreCategory: { internalName: 'sleep' } },
      'your-courses',
    ),
  ).toMatchObject({ contentDuration: 5, contentCategoryPath: 'sleep', isFavourite: null });
});

test('reports a category’s `exploreCategorySlug` to analytics instead of its `slug` if both are set', () => {
  const category = { id: 'sounds', slug: 'other', exploreCategorySlug: 'sleep-sounds' };
  expect(getCategoryAnalyticsProperties(category, 'explore-category-hero-banner').contentSlug).toBe('sleep-sounds');
});

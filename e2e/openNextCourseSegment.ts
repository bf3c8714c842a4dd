import type { Page } from '@playwright/test';

import { createCourseProgress } from './createCourseProgress';
import type { BrowserTestFixtures } from './journey';

type SegmentTestFixtures = Pick<BrowserTestFixtures, 'world' | 'openSignedIn'> & { page: Page };

/** Opens a course whose first segments the test user has already completed, and continues with the next segment. */
export const openNextCourseSegment = async (
  { page, world, openSignedIn }: SegmentTestFixtures,
  completedSegmentCount: number,
) => {
  await world.changePerson('person-maya', createCourseProgress('meditation-for-fidgets', 1, completedSegmentCount));
  await openSignedIn('/explore/courses/meditation-for-fidgets');
  await page.getByRole('button', { name: 'Continue' }).click();
};

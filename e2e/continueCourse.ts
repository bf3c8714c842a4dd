import type { Page } from '@playwright/test';

import { inCourse } from './inCourse';
import type { Fixtures } from './journey';

type Journey = Pick<Fixtures, 'world' | 'openSignedIn'> & { page: Page };

/** Opens the next step for whoever has finished the first ones of a course's first day. */
export const continueCourse = async ({ page, world, openSignedIn }: Journey, steps: number) => {
  await world.changePerson('person-maya', inCourse('meditation-for-fidgets', 1, steps));
  await openSignedIn('/explore/courses/meditation-for-fidgets');
  await page.getByRole('button', { name: 'Continue' }).click();
};

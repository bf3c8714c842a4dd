import type { BackendDataOverrides } from '../../world';
import type { Short } from '../media/library/createShorts';
import { shorts } from '../media/library';
import { type Course, courses } from '../series/courses';

const CATEGORIES = ['category-sleep', 'category-work', 'category-body', 'category-relax'];

const repeatItems = <Item extends Course | Short>(items: Item[], count: number) =>
  Array.from({ length: count }, (_, index) => {
    const item = items[index % items.length]!;
    const volume = Math.floor(index / items.length) + 1;
    return {
      ...item,
      id: `${item.id}-${volume}`,
      slug: `${item.slug}-${volume}`,
      title: `${item.title}, volume ${volume}`,
      categoryId: CATEGORIES[index % CATEGORIES.length]!,
      // Each copy has its own picture URL. Otherwise browsers would reuse cached pictures in performance tests.
      picture: item.picture && `${volume}/${item.picture}`,
    };
  });

/** Creates 2,000 entries and divides them equally among four categories. A search for "volume" returns all of them. */
export const createLargeLibrary = (): BackendDataOverrides => ({
  courses: repeatItems(courses, 400),
  shorts: repeatItems(shorts, 1600),
});

import type { WorldDescription } from '../../world';
import type { Short } from '../media/library/shelve';
import { shorts } from '../media/library';
import { type Course, courses } from '../series/courses';

const CATEGORIES = ['category-sleep', 'category-work', 'category-body', 'category-relax'];

const multiply = <Item extends Course | Short>(items: Item[], count: number) =>
  Array.from({ length: count }, (_, index) => {
    const item = items[index % items.length]!;
    const volume = Math.floor(index / items.length) + 1;
    return {
      ...item,
      id: `${item.id}-${volume}`,
      slug: `${item.slug}-${volume}`,
      title: `${item.title}, volume ${volume}`,
      categoryId: CATEGORIES[index % CATEGORIES.length]!,
      // The same file, but an address of its own.
      picture: item.picture && `${volume}/${item.picture}`,
    };
  });

/** Four categories of 500, and 2,000 hits for "volume". */
export const createLargeLibrary = (): WorldDescription => ({
  courses: multiply(courses, 400),
  shorts: multiply(shorts, 1600),
});

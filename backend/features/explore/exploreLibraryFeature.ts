import type { World } from '../../world';
import { getSignedInPerson } from '../core/sessionFeature';
import type { BackendFeature } from '../feature';
import { type ExploreCategory, findCategory } from '../media/categories';
import { createAsset } from '../media/mediaDeliveryFeature';
import { pickShorts } from '../media/toolsFeature';

declare module '../../content' {
  interface Content {
    /** Content of the Explore tab's first screen, as ids of shorts and courses. */
    exploreLanding: { heroId: string | null; featuredIds: string[]; newReleaseIds: string[] };
    /** Maps a screen, such as "talk-home", to the ids of the sounds and videos that it recommends. */
    shortContainers: Record<string, string[]>;
  }
}

/** Courses and shorts with the `__typename` that GraphQL needs to resolve unions. */
export const getCoursesAndShorts = ({ courses, shorts }: World) => [
  ...courses.map((course) => ({ __typename: 'Series' as const, ...course })),
  ...shorts.map((short) => ({ __typename: 'Tool' as const, ...short })),
];

const find = (world: World, id: string | null) => getCoursesAndShorts(world).find((item) => item.id === id) ?? null;

const pick = (world: World, ids: string[]) => ids.flatMap((id) => find(world, id) ?? []);

export const exploreLibraryFeature: BackendFeature = {
  content: {
    exploreLanding: {
      heroId: 'course-better-nights',
      featuredIds: [
        'short-when-worry-is-loud',
        'course-an-appointment-with-worry',
        'short-between-two-meetings',
        'course-one-small-habit',
        'short-a-walk-around-the-block',
        'short-six-breaths-a-minute',
        'course-the-hour-before-bed',
      ],
      newReleaseIds: [
        'course-a-weekend-with-nothing-on',
        'short-watch-the-evening-come-in',
        'short-learn-one-bird',
        'course-back-after-a-long-break',
        'short-home-time',
        'short-night-train-north',
      ],
    },
    shortContainers: {
      'talk-home': ['short-the-ten-minutes-before', 'short-hand-on-heart', 'short-a-kinder-voice'],
      'track-wellbeing': ['short-three-good-things', 'short-what-would-make-today-good', 'short-one-bell'],
    },
  },
  main: {
    Query: {
      exploreTopLevelCategories(_root, _args, request) {
        getSignedInPerson(request);
        return request.world.exploreCategories.filter(({ parentId }) => parentId === null);
      },
      exploreCategory(_root, { slug }: { slug: string }, request) {
        getSignedInPerson(request);
        return request.world.exploreCategories.find((category) => category.slug === slug) ?? null;
      },
      exploreFeaturedContent(_root, _args, request) {
        getSignedInPerson(request);
        return pick(request.world, request.world.exploreLanding.featuredIds);
      },
      exploreFeaturedHero(_root, _args, request) {
        getSignedInPerson(request);
        return find(request.world, request.world.exploreLanding.heroId);
      },
      exploreNewReleases(_root, _args, request) {
        getSignedInPerson(request);
        return pick(request.world, request.world.exploreLanding.newReleaseIds);
      },
      getShortsByContainerSlug(_root, { slug }: { slug: string }, request) {
        getSignedInPerson(request);
        return pickShorts(request.world, request.world.shortContainers[slug] ?? []);
      },
    },
    ExploreCategory: {
      cloudinaryThumbnail: ({ picture }: ExploreCategory, _args, request) =>
        picture && createAsset(request, `/${picture}`),
      content: ({ id }: ExploreCategory, _args, { world }) =>
        getCoursesAndShorts(world).filter(({ categoryId }) => categoryId === id),
      featuredContent({ featuredId }: ExploreCategory, _args, { world }) {
        const category = findCategory(world, featuredId);
        return category ? { __typename: 'ExploreCategory', ...category } : find(world, featuredId);
      },
      subCategories: ({ id }: ExploreCategory, _args, { world }) =>
        world.exploreCategories.filter(({ parentId }) => parentId === id),
    },
  },
};

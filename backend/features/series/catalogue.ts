import { ServiceError } from '../../errors';
import type { World } from '../../world';
import { getPerson } from '../core/session';
import type { Feature, Request } from '../feature';
import { findCategory } from '../media/categories';
import { getAsset, getMediaPath, withPictures } from '../media/delivery';
import { type Course, courses } from './courses';
import type { CourseDay, Segment } from './courses/course';

declare module '../../content' {
  interface Content {
    courses: Course[];
  }
}

declare module '../../content/people' {
  interface Person {
    /** Ids of the courses that this person completed when they were still other ones. */
    coursesCompletedEarlier?: string[];
  }
}

export const inOrder = <Item extends { orderNo: number }>(items: Item[]) =>
  items.toSorted((one, other) => one.orderNo - other.orderNo);

export const getCourse = ({ courses }: World, id: string) => {
  const course = courses.find((one) => one.id === id);
  if (!course) throw new ServiceError('NotFoundError');
  return course;
};

export const getDays = ({ courses }: World) => courses.flatMap(({ days }) => days);

/** An attribute has a field for every sort of value, and fills one. */
const hold = (value: { stringValue: string } | { longValue: string } | { numericValue: number }) => ({
  stringValue: null,
  longValue: null,
  numericValue: null,
  ...value,
});

const withType = (segment: Segment) => ({
  __typename: segment.kind === 'text' ? 'SeriesSegmentText' : 'SeriesSegmentLegacy',
  ...segment,
});

const getPath = ({ kind, media, seconds }: Segment) => {
  if (media === null) return null;
  return kind === 'image' ? `/${media}` : getMediaPath({ media, seconds });
};

const segmentFields = {
  cloudinaryMedia(segment: Segment, _args: unknown, request: Request) {
    const path = getPath(segment);
    return path && getAsset(request, path);
  },
  // The app tells whole minutes, and nothing takes none.
  durationSeconds: ({ seconds }: Segment) => hold({ numericValue: Math.max(seconds, 60) }),
  html: () => null,
  icon: ({ icon }: Segment) => hold({ stringValue: icon }),
  introHTML: ({ intro }: Segment) => intro,
  mediaSrc(segment: Segment) {
    const path = getPath(segment);
    return path && hold({ stringValue: path });
  },
  mediaType: ({ kind }: Segment) => hold({ stringValue: kind }),
  transcription: ({ transcript }: Segment) => (transcript ? hold({ longValue: transcript }) : null),
};

const getMinutesPerDay = ({ days }: Course) => {
  const seconds = days.flatMap(({ segments }) => segments).reduce((sum, segment) => sum + segment.seconds, 0);
  return Math.round(seconds / 60 / days.length);
};

export const catalogue: Feature = {
  content: { courses },
  people: { 'person-maya': { coursesCompletedEarlier: ['course-one-small-habit'] } },
  main: {
    Query: {
      seriesDay(_root, { id }: { id: string }, request) {
        getPerson(request);
        return getDays(request.world).find((day) => day.id === id) ?? null;
      },
      seriesSegment(_root, { id }: { id: string }, request) {
        getPerson(request);
        const segments = getDays(request.world).flatMap((day) => day.segments);
        return segments.map(withType).find((segment) => segment.id === id) ?? null;
      },
      singleSeries(_root, { slug }: { slug: string }, request) {
        getPerson(request);
        return request.world.courses.find((course) => course.slug === slug) ?? null;
      },
    },
    Series: {
      benefit1: ({ benefits }: Course) => hold({ stringValue: benefits[0] }),
      benefit2: ({ benefits }: Course) => hold({ stringValue: benefits[1] }),
      benefit3: ({ benefits }: Course) => hold({ stringValue: benefits[2] }),
      cloudinaryThumbnail: ({ picture }: Course, _args, request) => picture && getAsset(request, `/${picture}`),
      description: ({ description }: Course) => hold({ longValue: description }),
      exploreCategory: ({ categoryId }: Course, _args, { world }) => findCategory(world, categoryId),
      hasCompletedPreviousVersion: ({ id }: Course, _args, request) =>
        getPerson(request).coursesCompletedEarlier?.includes(id) ?? false,
      minsPerDay: (course: Course) => hold({ numericValue: getMinutesPerDay(course) }),
      seriesDays: ({ days }: Course) => days,
      totalDays: ({ days }: Course) => days.length,
    },
    SeriesDay: {
      dayHighlight1: ({ highlights }: CourseDay) => highlights[0] ?? '',
      dayHighlight2: ({ highlights }: CourseDay) => highlights[1] ?? '',
      dayHighlight3: ({ highlights }: CourseDay) => highlights[2] ?? '',
      exploreCategoryId: ({ id }: CourseDay, _args, { world }) =>
        world.courses.find(({ days }) => days.some((day) => day.id === id))?.categoryId,
      segments: ({ segments }: CourseDay) => segments.map(withType),
    },
    SeriesSegmentLegacy: segmentFields,
    SeriesSegmentText: {
      ...segmentFields,
      bodyHTML: ({ body }: Segment, _args, request) => withPictures(body, request),
    },
  },
};

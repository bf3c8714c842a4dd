import type { Person } from '../../content/people';
import { getPerson } from '../core/session';
import type { Feature } from '../feature';
import { findCategory } from '../media/categories';
import { getAsset } from '../media/delivery';
import { getPage, type PageArguments } from '../pages';
import { type Course, courses } from './courses';

declare module '../../content' {
  interface Content {
    courses: Course[];
  }
}

declare module '../../content/people' {
  interface Person {
    /** The one that was followed last comes first. */
    startedCourses?: { courseId: string; daysCompleted: number }[];
  }
}

interface Listing {
  input?: PageArguments & { status?: 'ALL' | 'COMPLETED' | 'IN_PROGRESS' };
}

const countCompletedDays = ({ startedCourses = [] }: Person, { id }: Course) =>
  startedCourses.find(({ courseId }) => courseId === id)?.daysCompleted ?? 0;

export const series: Feature = {
  content: { courses },
  people: {
    'person-maya': {
      startedCourses: [
        { courseId: 'course-an-appointment-with-worry', daysCompleted: 2 },
        { courseId: 'course-the-hour-before-bed', daysCompleted: 2 },
      ],
    },
  },
  main: {
    Query: {
      getUserCourses(_root, { input }: Listing, request) {
        const person = getPerson(request);
        const started = (person.startedCourses ?? []).flatMap(
          ({ courseId }) => request.world.courses.find(({ id }) => id === courseId) ?? [],
        );
        const isListed = (course: Course) => {
          if (!input?.status || input.status === 'ALL') return true;
          return countCompletedDays(person, course) >= course.totalDays === (input.status === 'COMPLETED');
        };
        return getPage(started.filter(isListed), input ?? {});
      },
    },
    Series: {
      cloudinaryThumbnail: ({ picture }: Course, _args, request) => picture && getAsset(request, `/${picture}`),
      daysCompleted: (course: Course, _args, request) => countCompletedDays(getPerson(request), course),
      exploreCategory: ({ categoryId }: Course, _args, { world }) => findCategory(world, categoryId),
    },
  },
};

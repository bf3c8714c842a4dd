import type { Content } from '../../content';
import { courses } from './courses';
import { createCourse, createTextSegment } from './courses/course';

const segments = Array.from({ length: 20 }, (_, index) =>
  createTextSegment(`Page ${index + 1}`, {
    icon: 'journal',
    minutes: 1,
    body: ['One page a minute.', 'Nobody counts them.'],
  }),
);

const days = Array.from({ length: 30 }, (_, index) => ({
  title: `Chapter ${index + 1}`,
  highlights: ['A page', 'Another one', 'And so on'],
  segments,
}));

/** Extends the course “Meditation for fidgets” to 30 days with 20 texts each. */
export const createOverridesWithLongCourse = (): Pick<Content, 'courses'> => ({
  courses: courses.map((course) =>
    course.slug === 'meditation-for-fidgets' ? createCourse({ ...course, days }) : course,
  ),
});

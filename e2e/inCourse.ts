/** What is known of whoever has finished the first steps of a day of a course, and those before it. */
export const inCourse = (slug: string, day: number, steps: number) => {
  const courseId = `course-${slug}`;
  return {
    startedCourses: [{ courseId, daysCompleted: day - 1 }],
    completedSegments: Array.from({ length: steps }, (_, index) => ({
      courseId,
      segmentId: `segment-${slug}-${day}-${index + 1}`,
      seconds: 60,
    })),
  };
};

/**
 * Returns the progress of a user who has completed all days of a course before `day`, and the first segments of `day`.
 */
export const createCourseProgress = (slug: string, day: number, completedSegmentCount: number) => {
  const courseId = `course-${slug}`;
  return {
    startedCourses: [{ courseId, daysCompleted: day - 1 }],
    completedSegments: Array.from({ length: completedSegmentCount }, (_, index) => ({
      courseId,
      segmentId: `segment-${slug}-${day}-${index + 1}`,
      seconds: 60,
    })),
  };
};

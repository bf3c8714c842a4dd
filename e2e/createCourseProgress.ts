/** All days before `currentDay` are complete. On `currentDay`, only the given number of segments is complete. */
export const createCourseProgress = (slug: string, currentDay: number, completedSegmentCount: number) => {
  const courseId = `course-${slug}`;
  return {
    startedCourses: [{ courseId, daysCompleted: currentDay - 1 }],
    completedSegments: Array.from({ length: completedSegmentCount }, (_, index) => ({
      courseId,
      segmentId: `segment-${slug}-${currentDay}-${index + 1}`,
      seconds: 60,
    })),
  };
};

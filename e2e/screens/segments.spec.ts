import { type ScreenTestFixtures, testScreens } from './testScreens';

/** Opens the next segment of a course for a user who has already completed some days and segments. */
const openSegment = async (
  { page, world, openSignedIn }: ScreenTestFixtures,
  slug: string,
  { daysCompleted, segmentsCompleted }: { daysCompleted: number; segmentsCompleted: number },
) => {
  const courseId = `course-${slug}`;
  await world.changePerson('person-maya', {
    startedCourses: [{ courseId, daysCompleted }],
    completedSegments: Array.from({ length: segmentsCompleted }, (_, index) => ({
      courseId,
      segmentId: `segment-${slug}-${daysCompleted + 1}-${index + 1}`,
      seconds: 60,
    })),
  });
  await openSignedIn(`/explore/courses/${slug}`);
  await page.getByRole('button', { name: 'Continue' }).click();
};

const openBell = (journey: ScreenTestFixtures) =>
  openSegment(journey, 'meditation-for-fidgets', { daysCompleted: 0, segmentsCompleted: 1 });

testScreens({
  'Five breaths on one hand': (journey) =>
    openSegment(journey, 'meditation-for-fidgets', { daysCompleted: 1, segmentsCompleted: 0 }),
  'Three things for the way': (journey) =>
    openSegment(journey, 'be-nice-to-your-back', { daysCompleted: 2, segmentsCompleted: 0 }),
  'The worry tree': (journey) =>
    openSegment(journey, 'an-appointment-with-worry', { daysCompleted: 2, segmentsCompleted: 0 }),
  'Listen to audio': openBell,
  'Next Step': async (journey) => {
    await openBell(journey);
    await journey.page.getByRole('button', { name: 'Listen to audio' }).click();
    await journey.page.getByRole('button', { name: 'replay' }).waitFor();
  },
  'A single bell rings once and fades': async (journey) => {
    await openBell(journey);
    await journey.page.getByRole('button', { name: 'Read transcript' }).click();
  },
});

import { sendGraphqlRequest as askWorld, logIn, origin } from '../../jest/sendGraphqlRequest';
import { createTestWorld, type TestWorld } from '../../testing';

let world: TestWorld;
let token: string;

const ask = async (query: string) => {
  const { data, errors } = await askWorld(world, query, { token });
  return errors ?? data;
};

beforeEach(async () => {
  world = await createTestWorld(origin);
  token = await logIn(world, 'jonas@harbourpine.example', 'quiet-forest-3');
});

/** `segment` contains the numbers of the day and of the segment. "1-3" is the third segment of the first day. */
const complete = (segment: string, day = segment.split('-')[0]) =>
  ask(`mutation {
    recordSeriesSegmentCompleted(input: {
      seriesId: "course-the-hour-before-bed", sessionId: "day-the-hour-before-bed-${day}"
      segmentId: "segment-the-hour-before-bed-${segment}"
      secondsToCompleteSegment: 90, clientSentAtUtcTimestamp: ""
    }) { userSeriesInsights { completedCount inProgressCount completedMinutes } }
  }`);

const getProgress = async () => {
  const { getUserCourses, seriesDaysCompleted, seriesDaysCompletedIds, seriesSegmentsCompleted } = await ask(`{
    getUserCourses(input: { status: IN_PROGRESS }) { edges { node { slug daysCompleted } } }
    seriesDaysCompleted { daysCompleted }
    seriesDaysCompletedIds(seriesId: "course-the-hour-before-bed") { dayId }
    seriesSegmentsCompleted(by: DATE_CREATED, order: ASC, seriesDayId: "day-the-hour-before-bed-1") {
      edges { node { segmentId } }
    }
  }`);
  return {
    inProgress: getUserCourses.edges.map(({ node }: { node: unknown }) => node),
    days: seriesDaysCompleted,
    dayIds: seriesDaysCompletedIds.map(({ dayId }: { dayId: string }) => dayId),
    segments: seriesSegmentsCompleted.edges.map(({ node }: { node: { segmentId: string } }) => node.segmentId),
  };
};

test('marks a day of a course as completed after the day’s last segment', async () => {
  const slug = 'the-hour-before-bed';
  expect(await getProgress()).toEqual({ inProgress: [], days: [], dayIds: [], segments: [] });

  for (const segment of ['1-3', '1-1', '1-3']) await complete(segment);
  expect(await getProgress()).toEqual({
    inProgress: [{ slug, daysCompleted: 0 }],
    days: [{ daysCompleted: 0 }],
    dayIds: [],
    segments: [`segment-${slug}-1-3`, `segment-${slug}-1-1`],
  });

  await complete('1-5');
  expect(await getProgress()).toMatchObject({ inProgress: [{ slug, daysCompleted: 1 }], dayIds: [`day-${slug}-1`] });

  const { recordSeriesSegmentCompleted } = await complete('2-3');
  expect(recordSeriesSegmentCompleted.userSeriesInsights).toEqual({
    completedCount: 1,
    inProgressCount: 0,
    completedMinutes: 8,
  });
  await complete('1-5');
  expect(await getProgress()).toMatchObject({ inProgress: [], days: [{ daysCompleted: 2 }] });
});

test('refuses to mark a course segment as completed if the request contains the wrong day', async () => {
  expect(await complete('2-1', '1')).toMatchObject([{ name: 'NotFoundError' }]);
  expect((await getProgress()).days).toEqual([]);
});

test('stores a user’s answers from before and after a course separately', async () => {
  const record = async (isInitial: boolean, answer: number) => {
    const { recordSeriesQuestionnaireResponses } = await ask(`mutation {
      recordSeriesQuestionnaireResponses(input: {
        seriesId: "course-better-nights", isInitialQuestionnaire: ${isInitial}, clientSentAtUtcTimestamp: ""
        responses: [{ seriesQuestionId: "question-better-nights-1", answer: ${answer} }]
      }) { success }
    }`);
    return recordSeriesQuestionnaireResponses.success;
  };
  expect([await record(true, 3), await record(true, 0), await record(false, 5), await record(false, 6)]).toEqual([
    true,
    true,
    true,
    false,
  ]);
  const { seriesQuestionnaireAnswers } = await ask(`{
    seriesQuestionnaireAnswers(seriesId: "course-better-nights") {
      edges { node { beforeSeriesCompletionAnswer afterSeriesCompletionAnswer } relatedQuestion { id } }
    }
  }`);
  expect(seriesQuestionnaireAnswers.edges.slice(0, 2)).toEqual([
    {
      node: { beforeSeriesCompletionAnswer: 1, afterSeriesCompletionAnswer: 6 },
      relatedQuestion: { id: 'question-better-nights-1' },
    },
    {
      node: { beforeSeriesCompletionAnswer: null, afterSeriesCompletionAnswer: null },
      relatedQuestion: { id: 'question-better-nights-2' },
    },
  ]);
});

test('refuses to email a course reminder that links to another website', async () => {
  const remind = async (link: string) => {
    const answer = await ask(`mutation { sendSeriesEndOfDayReminder(seriesLink: "${link}", templateVars: []) }`);
    return answer.sendSeriesEndOfDayReminder;
  };
  expect([await remind('@elsewhere.example'), await remind('/Series/better-nights/#progress')]).toEqual([false, true]);
  expect(await world.mails()).toMatchObject([
    {
      to: 'jonas@harbourpine.example',
      link: `http://localhost:${new URL(origin).port}/Series/better-nights/#progress`,
    },
  ]);
});

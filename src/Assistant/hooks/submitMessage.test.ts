import {
  getSent,
  getTexts,
  openConversation,
  readAgain,
  SEND,
  signIn,
  until,
  withoutTime,
} from '../../../backend/jest/converse';
import { hurry, seconds } from '../../../backend/jest/hurry';
import { crashReports } from '@/platform/crashReports';

import { fetchVoiceToken } from '../voice/fetchVoiceToken';

let stopHurrying = () => {};

beforeEach(() => jest.spyOn(crashReports, 'captureException').mockClear());
afterEach(() => stopHurrying());

/** Sends messages to which no answer comes. The service may still be at them when that shows. */
const lose = async (send: () => Promise<void>, isDone = true) => {
  const { fetch } = globalThis;
  globalThis.fetch = async (address, init) => {
    const answer = fetch(address, init);
    if (!String(address).includes('/conversation?')) return answer;
    if (isDone) await (await answer).text();
    throw new TypeError('Network request failed');
  };
  await send();
  globalThis.fetch = fetch;
};

test('what was written before the conversation could be loaded goes out when it is', async () => {
  const world = await signIn('maya', { nextCoachReplies: [['What would help?'], ['I see.']] });
  await world.setFaults({ operation: 'GET /conversation_messages', status: 500, times: 1 });
  const { conversation, loadNewest, addMessageWithTransparencyCheck, retryLoadingHistory } = openConversation();
  await loadNewest(20);
  for (const content of ['A long day', 'My boss shouted'])
    await addMessageWithTransparencyCheck({ id: content, createdAt: '', content, type: 'text' }, 'test');
  await retryLoadingHistory();
  expect(await getSent(world)).toMatchObject([
    { message: { value: 'A long day' } },
    { message: { value: 'My boss shouted' } },
  ]);
  expect(getTexts(conversation.read().messages)).toEqual(expect.arrayContaining(['What would help?', 'I see.']));
});

test.each([
  [401, 'USER_SESSION_EXPIRED'],
  [403, 'ACCESS_DENIED'],
])('an empty %i ends the sending and the loading the next try', async (status, refusal) => {
  const world = await signIn('jonas');
  await world.setFaults({ endpoint: 'chat', status, body: '' });
  const { conversation, history, say } = openConversation();
  await say('Hello');
  expect(history.read().refusal).toBe(refusal);
  expect(conversation.read().submissions.size).toBe(0);

  const other = openConversation();
  await other.history.load();
  expect(other.history.read().refusal).toBe(refusal);
  await world.setFaults();
  await other.history.load();
  expect(other.history.read().refusal).toBeUndefined();
});

test.each([{ status: 500, body: '' }, { status: 500 }, { status: 422 }, { body: '' }, { body: '{"id":' }])(
  'what failed with %j can be sent again as it was',
  async (fault) => {
    const world = await signIn('jonas');
    await world.setFaults({ operation: SEND, ...fault });
    const { conversation, say, resubmitMessages } = openConversation();
    await say('Hello');
    expect(conversation.read()).toMatchObject({ submissions: new Map(), messages: [{ hasFailed: true }] });
    expect(crashReports.captureException).toHaveBeenCalledTimes(1);

    await world.setFaults();
    await Promise.all([resubmitMessages(), resubmitMessages()]);
    expect(getTexts(conversation.read().messages)).toHaveLength(2);
    expect(withoutTime(conversation.read().messages)).toEqual(withoutTime(await readAgain()));
  },
);

test('the report of a refused message doesn’t quote it', async () => {
  const world = await signIn('jonas');
  const fault = { loc: ['body', 'message'], msg: 'This is refused.', type: 'value_error' };
  const body = JSON.stringify({ detail: [{ ...fault, input: 'I feel awful' }] });
  await world.setFaults({ operation: SEND, status: 422, body });
  await openConversation().say('I feel awful');
  const reports = jest.mocked(crashReports.captureException).mock.calls;
  expect(reports).toMatchObject([[expect.anything(), { extra: { validationErrors: [fault] } }]]);
  expect(JSON.stringify(reports)).not.toContain('awful');
});

test('a reply that broke off is read to its end, and its message isn’t sent twice', async () => {
  const world = await signIn('jonas');
  await world.setFaults({ operation: SEND, cut: true });
  const { conversation, say, resubmitMessages } = openConversation();
  await say('Hello');
  expect(conversation.read().messages).toMatchObject([{}, { hasFailed: true }]);

  await resubmitMessages();
  expect(withoutTime(conversation.read().messages)).toEqual(withoutTime(await readAgain()));
});

test.each([
  ['while it’s tried again', 1],
  ['after that', undefined],
])('a reply that broke off becomes whole although the service has it only %s', async (_when, times) => {
  const world = await signIn('jonas');
  await world.setFaults(
    { operation: SEND, cut: true },
    { operation: 'GET /conversation_messages', body: '{"conversation_id":"1","hasPrevious":false,"items":[]}', times },
  );
  const { conversation, history, say, resubmitMessages } = openConversation();
  await say('Hello');
  stopHurrying = hurry();
  await resubmitMessages();
  expect(conversation.read().messages.at(-1)?.hasFailed).toBeUndefined();

  await world.setFaults();
  if (!times) await history.load();
  expect(withoutTime(conversation.read().messages)).toEqual(withoutTime(await readAgain()));
});

test('a message that failed can still be sent when others were written after it', async () => {
  const world = await signIn('jonas');
  const { conversation, say, resubmitMessages } = openConversation();
  await say('Yes');
  await world.setFaults({ operation: SEND, status: 500, times: 2 });
  await say('Yes');
  await say('No');
  await say('Perhaps');
  const [, , message] = conversation.read().messages;
  expect(message).toMatchObject({ content: 'Yes', hasFailed: true });

  await Promise.all([resubmitMessages({ message }), resubmitMessages({ message })]);
  const { messages } = conversation.read();
  expect(getTexts(messages).filter((text) => text.length < 8)).toEqual(['Yes', 'No', 'Perhaps', 'Yes']);
  expect(withoutTime(messages.filter(({ hasFailed }) => !hasFailed))).toEqual(withoutTime(await readAgain()));
});

test('a message whose answer was lost isn’t sent twice, nor shown twice', async () => {
  await signIn('jonas');
  const { conversation, say, resubmitMessages } = openConversation();
  await lose(async () => {
    await say('Hello');
    await say('Are you there?');
  });
  expect(conversation.read().messages).toMatchObject([{ hasFailed: true }, { hasFailed: true }]);
  await say('Well');

  const [message] = conversation.read().messages;
  await resubmitMessages({ message });
  expect(conversation.read().messages).toHaveLength(6);
  expect(withoutTime(conversation.read().messages)).toEqual(withoutTime(await readAgain()));
});

test('a lost message is found while the next one waits for its first word', async () => {
  const world = await signIn('jonas');
  const { conversation, say, resubmitMessages } = openConversation();
  await lose(() => say('Hello'));
  await world.setFaults({ operation: SEND, hold: true });
  const next = say('Are you there?');
  const [message] = conversation.read().messages;
  await resubmitMessages({ message });
  expect(conversation.read().messages).toMatchObject([{ content: 'Hello' }, {}, { content: 'Are you there?' }]);

  await world.setFaults();
  await next;
  expect(await getSent(world)).toHaveLength(2);
  expect(withoutTime(conversation.read().messages)).toEqual(withoutTime(await readAgain()));
});

test('a message that the service is still at isn’t sent again', async () => {
  const world = await signIn('jonas');
  await world.setFaults({ operation: SEND, slow: seconds(12) });
  const { conversation, say, resubmitMessages } = openConversation();
  stopHurrying = hurry();
  await lose(() => say('Hello'), false);
  await resubmitMessages();
  expect(await getSent(world)).toHaveLength(1);
  expect(withoutTime(conversation.read().messages)).toEqual(withoutTime(await readAgain()));
});

test('an answer counts although it comes after the message could be tried again', async () => {
  const world = await signIn('jonas');
  await world.setFaults({ endpoint: 'chat', hold: true });
  const { conversation, say } = openConversation();
  stopHurrying = hurry();
  const start = Date.now();
  const said = say('Hello');
  await until(() => Boolean(conversation.read().messages[0]?.hasFailed));
  expect(Date.now() - start).toBeLessThan(13_000);
  expect(conversation.read().submissions.size).toBe(0);

  await world.setFaults();
  await said;
  expect(withoutTime(conversation.read().messages)).toEqual(withoutTime(await readAgain()));
});

test('no failure is told while the service is at it', async () => {
  const world = await signIn('jonas');
  await world.setFaults({ operation: SEND, slow: seconds(15) });
  const { conversation, say } = openConversation();
  stopHurrying = hurry();
  const states: boolean[] = [];
  conversation.shown.watch(() => states.push(conversation.read().messages.some(({ hasFailed }) => hasFailed)));
  await say('Hello');
  expect(states).not.toContain(true);
});

test('an answer that the phone never hears is taken from the conversation', async () => {
  await signIn('jonas');
  const { conversation, say } = openConversation();
  stopHurrying = hurry();
  const { fetch } = globalThis;
  jest.spyOn(globalThis, 'fetch').mockImplementationOnce(async (...request) => {
    await fetch(...request);
    return new Promise(() => {});
  });
  void say('Hello');
  await until(() => conversation.read().submissions.size === 0);
  expect(withoutTime(conversation.read().messages)).toEqual(withoutTime(await readAgain()));
});

test('what is never answered fails in the end, and can be tried again', async () => {
  const world = await signIn('jonas');
  const { conversation, history, say, resubmitMessages } = openConversation();
  stopHurrying = hurry();
  const { fetch } = globalThis;
  globalThis.fetch = () => new Promise(() => {});
  await Promise.all([history.load(), say('Hello')]);
  expect(history.read()).toMatchObject({ isLoading: false, hadError: true });
  expect(conversation.read()).toMatchObject({ submissions: new Map(), messages: [{ hasFailed: true }] });
  expect(await fetchVoiceToken(false)).toBeNull();

  globalThis.fetch = fetch;
  await resubmitMessages();
  expect(await getSent(world)).toHaveLength(1);
  expect(withoutTime(conversation.read().messages)).toEqual(withoutTime(await readAgain()));
});

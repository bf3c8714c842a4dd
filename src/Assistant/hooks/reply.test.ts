import {
  getTexts,
  openConversation,
  readAgain,
  SEND,
  signIn,
  until,
  withoutTime,
} from '../../../backend/jest/converse';
import { hurry } from '../../../backend/jest/hurry';

let stopHurrying = () => {};

afterEach(() => stopHurrying());

test.each([3, 1000])('a reply in blocks of %i bytes is whole', async (blockSize) => {
  const reply = ['Grüße 🌊, 你好. ', { short: 'let-the-day-go' }, 'Und jetzt?'];
  const world = await signIn('jonas', { nextCoachReplies: [reply] });
  await world.setFaults({ operation: SEND, blockSize });
  const { conversation, say } = openConversation();
  await say('Hello');

  const { messages, submissions } = conversation.read();
  expect(messages[1]).toMatchObject({ chunks: [{ value: reply[0] }, { type: 'content_card' }, { value: reply[2] }] });
  expect(withoutTime(messages)).toEqual(withoutTime(await readAgain()));
  expect(submissions.size).toBe(0);
});

test('two replies at once stay apart, and a page in the middle of them doubles nothing', async () => {
  const long = (word: string) => [`${word} `.repeat(30).trim()];
  await signIn('jonas', { coachWordPause: 5, nextCoachReplies: [long('one'), long('two')] });
  const { conversation, history, say } = openConversation();
  const first = say('First');
  const runningAfterFirst = first.then(() => conversation.read().submissions.size);
  await history.load();
  expect(conversation.read().messages.filter(({ role }) => role === 'user')).toHaveLength(1);
  await until(() => conversation.read().messages.length === 2);

  const second = say('Second');
  await history.load();
  expect(await runningAfterFirst).toBe(1);
  await second;
  expect(getTexts(conversation.read().messages)).toEqual(['First', ...long('one'), 'Second', ...long('two')]);

  const before = conversation.read().messages;
  await history.load();
  await history.load();
  expect(withoutTime(conversation.read().messages)).toEqual(withoutTime(before));
  expect(withoutTime(before)).toEqual(withoutTime(await readAgain()));
});

const createLine = (value: string) =>
  `${JSON.stringify({ id: 'reply', triggered_by_user_message_id: 'question', content: { type: 'text', value } })}\n`;

test.each([
  ['an unreadable line', [`${createLine('Then ')}${createLine('rest.')}{"id":\n`], true],
  ['a line that isn’t text', [createLine('Then '), createLine('rest.'), new Uint8Array([0xff, 0x0a])], true],
  ['silence', [createLine('Then '), createLine('rest.')], false],
])('the words before %s stay', async (_name, blocks, isEnded) => {
  await signIn('jonas');
  stopHurrying = hurry();
  const { conversation, say } = openConversation();
  const body = new ReadableStream({
    start(controller) {
      for (const block of blocks)
        controller.enqueue(typeof block === 'string' ? new TextEncoder().encode(block) : block);
      if (isEnded) controller.close();
    },
  });
  jest.spyOn(globalThis, 'fetch').mockResolvedValueOnce(new Response(body));
  await say('I am tired');
  expect(getTexts(conversation.read().messages)).toEqual(['I am tired', 'Then rest.']);
  expect(conversation.read()).toMatchObject({ submissions: new Map(), messages: [{}, { hasFailed: true }] });
});

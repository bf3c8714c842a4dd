import { act, renderHook, waitFor } from '@testing-library/react-native';

import { hurry, seconds } from '../../backend/jest/hurry';
import { joinWorld } from '../../backend/jest/joinWorld';
import type { Fault, WorldDescription } from '../../backend/testing';
import { SecureStoreKey } from '@/app/secureStorage';
import { startSession } from '@/Auth';
import { crashReports } from '@/platform/crashReports';
import { device } from '@/platform/device';
import { secureStore } from '@/platform/secureStore';
import { login } from '@/Services';
import { USER_ENTITLEMENTS_QUERY } from '@/Services/entitlements';
import { client } from '@/state';

import { clearAssistantMessages } from './core';
import { createConversationActions } from './hooks/conversationActions';
import { createConversationHistory } from './hooks/conversationHistory';
import { useConversationHistory } from './hooks/useConversationHistory';
import { AssistantProvider } from './state/AssistantProvider';
import { type Conversation, createConversation } from './state/conversation';
import { createClearing } from './screens/ClearChat/createClearing';
import type { MappedMessage } from './state/messages';
import { fetchVoiceToken } from './voice/fetchVoiceToken';

// The renderer of hooks warns elsewhere.
Object.assign(globalThis, { IS_REACT_NATIVE_TEST_ENVIRONMENT: true });

const SEND = 'POST /conversation';

const signIn = async (person: 'maya' | 'jonas', description: WorldDescription = {}) => {
  const world = await joinWorld({ coachWordPause: 0, ...description });
  const answer = await login({
    emailAddress: `${person}@harbourpine.example`,
    password: { maya: 'calm-waters-7', jonas: 'quiet-forest-3' }[person],
    groupId: 'organisation-harbourpine',
  });
  await secureStore.set(SecureStoreKey.UserToken, 'token' in answer ? answer.token : '');
  await startSession('CREDENTIALS');
  return world;
};

/** As a view does, but for drawing. */
const open = (conversation: Conversation = createConversation()) => {
  const history = createConversationHistory(conversation);
  const actions = createConversationActions(conversation, history);
  const say = (content: string) =>
    actions.addMessage({ id: device.uuid(), createdAt: new Date().toISOString(), content, type: 'text' }, 'test');
  return { conversation, history, say, ...actions };
};

const until = async (isTrue: () => boolean) => {
  while (!isTrue()) await new Promise((resolve) => setTimeout(resolve, 5));
};

const getTexts = (messages: readonly MappedMessage[]) =>
  messages.map((message) =>
    message.role === 'user'
      ? message.content
      : message.chunks.map((chunk) => (chunk.type === 'text' ? chunk.value : chunk.card.title)).join('|'),
  );

/** As a fresh start of the app finds it. */
const readAgain = async () => {
  const { conversation, history } = open();
  await history.load();
  return conversation.read().messages;
};

/** As the service has them, whatever its clock says. */
const withoutTime = (messages: readonly MappedMessage[]) =>
  messages.map((message) => ({ ...message, createdAt: '', temporaryId: undefined }));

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

const getSent = async (world: Awaited<ReturnType<typeof joinWorld>>) =>
  (await world.journal()).flatMap((entry) =>
    entry.kind === 'request' && entry.operation === SEND ? [entry.variables] : [],
  );

test.each([3, 1000])('a reply in blocks of %i bytes is whole', async (blockSize) => {
  const reply = ['Grüße 🌊, 你好. ', { short: 'let-the-day-go' }, 'Und jetzt?'];
  const world = await signIn('jonas', { nextCoachReplies: [reply] });
  await world.setFaults({ operation: SEND, blockSize });
  const { conversation, say } = open();
  await say('Hello');

  const { messages, submissions } = conversation.read();
  expect(messages[1]).toMatchObject({ chunks: [{ value: reply[0] }, { type: 'content_card' }, { value: reply[2] }] });
  expect(withoutTime(messages)).toEqual(withoutTime(await readAgain()));
  expect(submissions.size).toBe(0);
});

test('two replies at once stay apart, and a page in the middle of them doubles nothing', async () => {
  const long = (word: string) => [`${word} `.repeat(30).trim()];
  await signIn('jonas', { coachWordPause: 5, nextCoachReplies: [long('one'), long('two')] });
  const { conversation, history, say } = open();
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

test('after a logout nothing of before comes back, and no late answer signs the next person out', async () => {
  const world = await signIn('maya', { coachWordPause: 5 });
  const { conversation, history, say, addMessageWithTransparencyCheck } = open();
  const parked = { id: 'parked', createdAt: '', content: 'For later', type: 'text' } as const;
  await addMessageWithTransparencyCheck(parked, 'test');
  const empty = createConversation().read();
  const reply = say('Hello');
  await until(() => conversation.read().messages.length === 2);
  await world.setFaults({ endpoint: 'chat', hold: true, status: 401 });
  const late = [reply, say('Again'), history.load()];

  conversation.forgetPerson();
  await world.setFaults();
  await Promise.all(late);
  expect(conversation.read()).toEqual(empty);
  expect(history.read()).toEqual({ isLoading: false, hadError: false, hasPrevious: false });
  expect(crashReports.captureException).not.toHaveBeenCalled();
});

test('an emptied conversation keeps its name, and what waits for the disclosure, which goes out once', async () => {
  const world = await signIn('jonas');
  const { conversation, history, addMessageWithTransparencyCheck, handleAcknowledgeTransparencyCheck } = open();
  await history.load();
  await addMessageWithTransparencyCheck({ id: '1', createdAt: '', content: 'Hello', type: 'text' }, 'test', 'default');
  conversation.clearAllMessages();
  expect(conversation.read().conversationId).toBe('conversation-person-jonas');
  await Promise.all([handleAcknowledgeTransparencyCheck(), handleAcknowledgeTransparencyCheck()]);
  expect(await getSent(world)).toMatchObject([{ chat_model_id: 'default', message: { value: 'Hello' } }]);
});

test('what was written before the conversation could be loaded goes out when it is', async () => {
  const world = await signIn('maya', { nextCoachReplies: [['What would help?']] });
  await world.setFaults({ operation: 'GET /conversation_messages', status: 500, times: 1 });
  const { conversation, loadNewest, addMessageWithTransparencyCheck, retryLoadingHistory } = open();
  await loadNewest(20);
  await addMessageWithTransparencyCheck({ id: '1', createdAt: '', content: 'Hello', type: 'text' }, 'test');
  await retryLoadingHistory();
  expect(getTexts(conversation.read().messages)).toContain('What would help?');
});

test.each([
  [401, 'USER_SESSION_EXPIRED'],
  [403, 'ACCESS_DENIED'],
])('an empty %i ends the sending and the loading, until the next try', async (status, refusal) => {
  const world = await signIn('jonas');
  await world.setFaults({ endpoint: 'chat', status, body: '' });
  const { conversation, history, say } = open();
  await say('Hello');
  expect(history.read().refusal).toBe(refusal);
  expect(conversation.read().submissions.size).toBe(0);

  const other = open();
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
    const { conversation, say, resubmitMessages } = open();
    await say('Hello');
    expect(conversation.read()).toMatchObject({ submissions: new Map(), messages: [{ hasFailed: true }] });
    expect(crashReports.captureException).toHaveBeenCalledTimes(1);

    await world.setFaults();
    await Promise.all([resubmitMessages(), resubmitMessages()]);
    expect(getTexts(conversation.read().messages)).toHaveLength(2);
    expect(withoutTime(conversation.read().messages)).toEqual(withoutTime(await readAgain()));
  },
);

test('a reply that broke off is read to its end, and its message isn’t sent twice', async () => {
  const world = await signIn('jonas');
  await world.setFaults({ operation: SEND, cut: true });
  const { conversation, say, resubmitMessages } = open();
  await say('Hello');
  expect(conversation.read().messages).toMatchObject([{}, { hasFailed: true }]);

  await resubmitMessages();
  expect(withoutTime(conversation.read().messages)).toEqual(withoutTime(await readAgain()));
});

test('a message that failed can still be sent when others were written after it', async () => {
  const world = await signIn('jonas');
  const { conversation, say, resubmitMessages } = open();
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
  const { conversation, say, resubmitMessages } = open();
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
  const { conversation, say, resubmitMessages } = open();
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
  const { conversation, say, resubmitMessages } = open();
  stopHurrying = hurry();
  await lose(() => say('Hello'), false);
  await resubmitMessages();
  expect(await getSent(world)).toHaveLength(1);
  expect(withoutTime(conversation.read().messages)).toEqual(withoutTime(await readAgain()));
});

test('what is never answered fails in the end, and can be tried again', async () => {
  const world = await signIn('jonas');
  const { conversation, history, say, resubmitMessages } = open();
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

const createLine = (value: string) =>
  `${JSON.stringify({ id: 'reply', triggered_by_user_message_id: 'question', content: { type: 'text', value } })}\n`;

test.each([
  ['an unreadable line', [`${createLine('Then ')}${createLine('rest.')}{"id":\n`], true],
  ['a line that isn’t text', [createLine('Then '), createLine('rest.'), new Uint8Array([0xff, 0x0a])], true],
  ['silence', [createLine('Then '), createLine('rest.')], false],
])('the words before %s stay', async (_name, blocks, isEnded) => {
  await signIn('jonas');
  stopHurrying = hurry();
  const { conversation, say } = open();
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

test.each<[string, Fault, boolean]>([
  ['is refused', { status: 500 }, false],
  ['is cut off after it was done', { cut: true }, true],
  ['comes late', { slow: seconds(12) }, true],
  ['comes too late', { slow: seconds(29), status: 504 }, false],
])('a clearing whose answer %s is told as what it is', async (_name, fault, isDone) => {
  const world = await signIn('maya');
  await world.setFaults({ operation: 'POST /conversation/clear', ...fault });
  stopHurrying = hurry();
  const clear = createClearing();
  const { signal } = createConversation().begin();
  expect(await clear(signal).catch(() => false)).toBe(isDone);
  expect(await readAgain()).toHaveLength(isDone ? 0 : 20);

  await world.setFaults();
  expect(await clear(signal)).toBe(true);
  expect(await readAgain()).toHaveLength(0);
});

test('who loses the coach learns it although an earlier question is still open', async () => {
  const world = await signIn('maya');
  await world.setFaults({ operation: 'useUserEntitlements', slow: 500, times: 1 });
  const query = { query: USER_ENTITLEMENTS_QUERY, fetchPolicy: 'network-only' } as const;
  const earlier = client.query(query);
  await world.changePerson('person-maya', { entitlements: {} });
  await open().history.load();
  const hasCoach = () => client.readQuery(query)?.user?.entitlements?.qiro;
  await until(() => hasCoach() === false);
  expect(await Promise.race([earlier, 'open'])).toBe('open');
  await earlier;
});

test('older pages come one after the other, and the newest can be loaded again', async () => {
  await signIn('maya');
  const { conversation, history } = open();
  await history.load();
  const [oldest] = conversation.read().messages;
  await Promise.all([history.loadMore(), history.loadMore()]);
  expect(conversation.read().messages[20]).toBe(oldest);
  await history.load();
  await history.loadMore();
  await history.loadMore();
  expect(conversation.read().messages).toHaveLength(45);
  expect(history.read().hasPrevious).toBe(false);
});

test('all views show the one conversation, and none of it after a logout', async () => {
  await signIn('maya');
  const { result } = renderHook(() => [useConversationHistory(), useConversationHistory({ initialChunkSize: 5 })], {
    wrapper: AssistantProvider,
  });
  await waitFor(() => expect(result.current.map(({ isLoadingHistory }) => isLoadingHistory)).toEqual([false, false]));
  const [one, other] = result.current;
  expect(one!.messages).toHaveLength(20);
  expect(other!.messages).toBe(one!.messages);

  act(clearAssistantMessages);
  const emptied = { messages: [], transparencyCheckRequired: true, isLoadingHistory: false, conversationId: undefined };
  expect(result.current).toMatchObject([emptied, emptied]);
});

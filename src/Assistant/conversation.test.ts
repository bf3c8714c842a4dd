import { act, renderHook, waitFor } from '@testing-library/react-native';

import { getSent, openConversation, SEND, signIn, until } from '../../backend/jest/converse';
import { crashReports } from '@/platform/crashReports';
import { USER_ENTITLEMENTS_QUERY } from '@/Services/entitlements';
import { client } from '@/state';
import { PERSON_QUERY } from '@/state/personQuery';

import { clearAssistantMessages } from './core';
import { useConversationHistory } from './hooks/useConversationHistory';
import { AssistantProvider } from './state/AssistantProvider';
import { createConversation } from './state/conversation';
import { CHAT_SOURCE, getDrafts } from './state/drafts';

// The renderer of hooks warns elsewhere.
Object.assign(globalThis, { IS_REACT_NATIVE_TEST_ENVIRONMENT: true });

beforeEach(() => jest.spyOn(crashReports, 'captureException').mockClear());

test('after a logout nothing of before comes back, and no late answer signs the next person out', async () => {
  const world = await signIn('maya', { coachWordPause: 5 });
  const { conversation, history, say, addMessageWithTransparencyCheck } = openConversation();
  const parked = { id: 'parked', createdAt: '', content: 'For later', type: 'text' } as const;
  await addMessageWithTransparencyCheck(parked, 'test');
  const empty = createConversation().read();
  const reply = say('Hello');
  await until(() => conversation.read().messages.length === 2);
  await world.setFaults({ endpoint: 'chat', hold: true, status: 401 });
  const late = [reply, say('Again'), history.load()];
  await until(async () =>
    (await world.journal()).some((entry) => 'operation' in entry && entry.operation === 'GET /conversation_messages'),
  );

  conversation.forgetPerson();
  await world.setFaults();
  await Promise.all(late);
  expect(conversation.read()).toEqual(empty);
  expect(history.read()).toEqual({ isLoading: false, hadError: false, hasPrevious: false });
  expect(crashReports.captureException).not.toHaveBeenCalled();
});

test('whoever has to sign in again finds the words that the service hasn’t taken', async () => {
  const world = await signIn('maya');
  await client.query({ query: PERSON_QUERY });
  const { conversation, say, addMessageWithTransparencyCheck } = openConversation();
  await say('I sleep badly');
  await world.setFaults({ operation: SEND, refuseToken: true });
  await say('Above all on Sundays');
  const waiting = { id: '1', createdAt: '', content: 'Since spring', type: 'text' } as const;
  await addMessageWithTransparencyCheck(waiting, 'test');
  conversation.forgetPerson();
  expect(getDrafts().get(CHAT_SOURCE)).toBe('Above all on Sundays\nSince spring');
});

test('an emptied conversation keeps its name, and what waits for the disclosure, which goes out once', async () => {
  const world = await signIn('jonas');
  const { conversation, history, addMessageWithTransparencyCheck, handleAcknowledgeTransparencyCheck } =
    openConversation();
  await history.load();
  await addMessageWithTransparencyCheck({ id: '1', createdAt: '', content: 'Hello', type: 'text' }, 'test', 'default');
  conversation.clearAllMessages();
  expect(conversation.read().conversationId).toBe('conversation-person-jonas');
  await Promise.all([handleAcknowledgeTransparencyCheck(), handleAcknowledgeTransparencyCheck()]);
  expect(await getSent(world)).toMatchObject([{ chat_model_id: 'default', message: { value: 'Hello' } }]);
});

test('who loses the coach learns it although an earlier question is still open', async () => {
  const world = await signIn('maya');
  await world.setFaults({ operation: 'useUserEntitlements', slow: 500, times: 1 });
  const query = { query: USER_ENTITLEMENTS_QUERY, fetchPolicy: 'network-only' } as const;
  const earlier = client.query(query);
  await world.changePerson('person-maya', { entitlements: {} });
  await openConversation().history.load();
  const hasCoach = () => client.readQuery(query)?.user?.entitlements?.qiro;
  await until(() => hasCoach() === false);
  expect(await Promise.race([earlier, 'open'])).toBe('open');
  await earlier;
});

test('older pages come one after the other, and the newest can be loaded again', async () => {
  await signIn('maya');
  const { conversation, history } = openConversation();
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

test.each([
  ['ten times a second', 0, 10],
  ['less often where that takes long', 30, 3],
  ['twice a second at least', 1000, 2],
])('a reply that comes word by word is drawn %s', (_name, drawing, times) => {
  jest.useFakeTimers();
  const { begin, shown } = createConversation();
  const { changeCalmly } = begin();
  let drawn = 0;
  const now = jest.spyOn(performance, 'now').mockImplementation(() => Date.now() + drawn * drawing);
  shown.watch(() => (drawn += 1));
  const hear = () => {
    const before = drawn;
    for (let word = 0; word < 100; word++) {
      changeCalmly(() => ({ conversationId: String(word) }));
      jest.advanceTimersByTime(10);
    }
    return drawn - before;
  };
  hear();
  expect(hear()).toBe(times);
  now.mockRestore();
  jest.useRealTimers();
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

import { fetchAdviceCards, orderAdviceCards } from './adviceCards';

const answer = (status: number, body: string) =>
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(body, { status }));

test('what has no id or says no text is no card, and those for everybody come last', async () => {
  const ids = ['default-advice-card-1', 'x', 'default-advice-card-2', 'y'];
  const others = [null, 'x', { id: 7, value: null }, { id: 'z', value: {} }];
  answer(200, JSON.stringify([...others, ...ids.map((id) => ({ id, value: null }))]));
  const cards = orderAdviceCards((await fetchAdviceCards()) ?? []);
  expect(cards.map(({ id }) => id)).toEqual(['x', 'y', 'default-advice-card-1', 'default-advice-card-2']);
});

test.each([
  [401, '[]', 'Returned status of 401 from conversation_advice_cards request'],
  [200, '', 'No response body returned from conversation_advice_cards request'],
  [200, '{"detail":"busy"}', 'No list returned from conversation_advice_cards request'],
  [200, '<html>', /JSON/],
])('an answer of %i with “%s” is a failure', async (status, body, message) => {
  answer(status, body);
  await expect(fetchAdviceCards()).rejects.toThrow(message);
});

test('a request that is never answered is a failure', async () => {
  jest.useFakeTimers();
  jest.spyOn(globalThis, 'fetch').mockReturnValue(new Promise(() => undefined));
  const failure = expect(fetchAdviceCards()).rejects.toThrow('No answer came');
  await jest.advanceTimersByTimeAsync(10_000);
  await failure;
  jest.useRealTimers();
});

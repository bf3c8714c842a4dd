import { reportFirstPaint } from './firstPaint';
import { keyValueStore } from './keyValueStore';
import { productAnalytics } from './productAnalytics';

const readStore = async () => JSON.stringify(await keyValueStore.getMany(await keyValueStore.keys()));

test('what somebody did last before they left is theirs, and their name does not stay on the device', async () => {
  const sent: object[] = [];
  let stored = '';
  jest.spyOn(globalThis, 'fetch').mockImplementation(async (_url, init) => {
    stored = await readStore();
    sent.push(...JSON.parse(String(init?.body)).events);
    return new Response(JSON.stringify({ code: 200 }));
  });

  jest.useFakeTimers();
  reportFirstPaint();
  void productAnalytics.start('key');
  productAnalytics.identify('person-maya', { firstName: 'Maya' });
  productAnalytics.track('logout-successful');
  productAnalytics.reset();
  await jest.advanceTimersByTimeAsync(5000);

  expect(sent).toContainEqual(expect.objectContaining({ event_type: 'logout-successful', user_id: 'person-maya' }));
  expect(stored).toContain('logout-successful');
  expect(stored).not.toContain('Maya');
});

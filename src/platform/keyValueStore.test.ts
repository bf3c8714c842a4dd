import { keyValueStore } from './keyValueStore';
import { secureStore } from './secureStore';

test('merges a new JSON object deeply into the stored object', async () => {
  await keyValueStore.merge('tools', '{"en-GB":{"a":1,"list":[1,2]}}');
  await keyValueStore.merge('tools', '{"en-GB":{"b":2,"list":[3]},"de-DE":null,"constructor":{"c":3}}');
  expect(JSON.parse((await keyValueStore.get('tools')) ?? '')).toEqual({
    'en-GB': { a: 1, b: 2, list: [3] },
    'de-DE': null,
    constructor: { c: 3 },
  });
});

test('keeps the values in the secure store when all settings are removed', async () => {
  await secureStore.set('token', 'secret');
  await keyValueStore.set('token', 'old');
  await keyValueStore.clear();
  expect(await keyValueStore.keys()).toEqual([]);
  expect(await secureStore.get('token')).toBe('secret');
});

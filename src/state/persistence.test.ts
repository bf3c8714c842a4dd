import { cacheFile } from '@/platform/cacheFile';

import { cache } from './cache';
import { initializeCache } from './persistence';

test('what was stored is there again', async () => {
  await cacheFile.write(JSON.stringify({ ROOT_QUERY: { app: { __typename: 'AppState', authenticated: true } } }));
  await initializeCache();
  expect(cache.extract()).toMatchObject({ ROOT_QUERY: { app: { authenticated: true } } });
});

test('a damaged copy is reported and set aside', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  await cacheFile.write('{"ROOT_QUERY":{"app":');
  await initializeCache();
  expect(log).toHaveBeenCalledTimes(1);
  expect(await cacheFile.read()).toBeNull();
});

import { crashReports } from '@/platform/crashReports';
import type { FeatureFlagClient } from '@/platform/contract';
import { keyValueStore } from '@/platform/keyValueStore';

import { FEATURE_FLAG_ASYNC_STORAGE_KEY, identifyFeatureFlagContext } from './identifyFeatureFlagContext';

const createClient = (identify: FeatureFlagClient['identify']): FeatureFlagClient => ({
  identify,
  isOn: () => false,
  getTextList: () => [],
  onChange: () => () => undefined,
});

const readStored = async () => JSON.parse((await keyValueStore.get(FEATURE_FLAG_ASYNC_STORAGE_KEY)) ?? 'null');

test('loads one user’s feature flags completely before switching to the next user', async () => {
  const sent: string[] = [];
  const client = createClient(async ({ key }) => {
    await new Promise((resolve) => setTimeout(resolve, key === 'person-1' ? 30 : 0));
    sent.push(key);
  });
  await Promise.all([
    identifyFeatureFlagContext(client, { anonymous: false, key: 'person-1' }),
    identifyFeatureFlagContext(client, { anonymous: true, key: 'anonymous' }),
  ]);
  expect(sent).toEqual(['person-1', 'anonymous']);
  expect(await readStored()).toEqual({ anonymous: true, key: 'anonymous' });
});

test('stores the user for the next app start even if the feature flags fail to load', async () => {
  const report = jest.spyOn(crashReports, 'captureException');
  const failWith = (name: string) =>
    createClient(() => Promise.reject(Object.assign(new Error('No flags came.'), { name })));
  await identifyFeatureFlagContext(failWith('LaunchDarklyTimeoutError'), { anonymous: false, key: 'person-2' });
  expect(report).not.toHaveBeenCalled();
  await identifyFeatureFlagContext(failWith('Error'), { anonymous: false, key: 'person-3' });
  expect(report).toHaveBeenCalledTimes(1);
  expect(await readStored()).toEqual({ anonymous: false, key: 'person-3' });
});

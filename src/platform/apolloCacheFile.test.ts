import { appLifecycleState } from './appLifecycleState';
import { apolloCacheFile } from './apolloCacheFile';

// Fake file store whose writes never finish, as in a page that closes immediately.
jest.mock('./openFileStore', () => ({
  openFileStore: () => ({ read: async () => 'older', write: () => new Promise(() => undefined) }),
}));

test('restores a cache that was written while the browser window was closing', async () => {
  void apolloCacheFile.write('seen');
  expect(await apolloCacheFile.read()).toBe('older');

  jest.spyOn(appLifecycleState, 'current').mockReturnValue('background');
  void apolloCacheFile.write('newest');
  expect(await apolloCacheFile.read()).toBe('newest');

  jest.mocked(appLifecycleState.current).mockReturnValue('active');
  void apolloCacheFile.writeAndBlockOtherWriters('of somebody else');
  expect(await apolloCacheFile.read()).toBe('older');
});

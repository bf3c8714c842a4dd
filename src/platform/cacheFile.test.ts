import { appLife } from './appLife';
import { cacheFile } from './cacheFile';

// A page that closes at once may lose what it still writes.
jest.mock('./fileStore', () => ({
  openFileStore: () => ({ read: async () => 'older', write: () => new Promise(() => undefined) }),
}));

test('what is written when the window is left is there at the next start, unless somebody else has come', async () => {
  void cacheFile.write('seen');
  expect(await cacheFile.read()).toBe('older');

  jest.spyOn(appLife, 'current').mockReturnValue('background');
  void cacheFile.write('newest');
  expect(await cacheFile.read()).toBe('newest');

  jest.mocked(appLife.current).mockReturnValue('active');
  void cacheFile.take('of somebody else');
  expect(await cacheFile.read()).toBe('older');
});

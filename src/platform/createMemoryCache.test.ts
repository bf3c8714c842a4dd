import { createMemoryCache } from './createMemoryCache';

test('caches a stored value until the value changes', async () => {
  const stored = new Map([['token', 'old']]);
  const read = jest.fn(async (key: string) => stored.get(key) ?? null);
  const { get, writeAndInvalidate } = createMemoryCache(read);
  expect(await Promise.all([get('token'), get('token')])).toEqual(['old', 'old']);
  expect(read).toHaveBeenCalledTimes(1);

  await writeAndInvalidate(['token'], async () => {
    expect(await get('token')).toBe('old');
    stored.set('token', 'new');
  });
  expect(await get('token')).toBe('new');
});

test('reads a stored value again after a failed read', async () => {
  const read = jest.fn().mockRejectedValueOnce(new Error('The phone is locked.')).mockResolvedValue('known');
  const { get } = createMemoryCache(read);
  await expect(get('token')).rejects.toThrow('locked');
  expect(await get('token')).toBe('known');
});

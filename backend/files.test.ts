import { mkdtempSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { startBackend } from './server';

const folder = mkdtempSync(join(tmpdir(), 'files-'));
let backend: Awaited<ReturnType<typeof startBackend>>;

beforeAll(async () => {
  writeFileSync(join(folder, 'sound.mp3'), '0123456789');
  backend = await startBackend({ port: 0, app: { folder } });
});
afterAll(async () => {
  await backend.stop();
  rmSync(folder, { recursive: true });
});

const ask = (range?: string, method = 'GET') =>
  fetch(`${backend.origin}/sound.mp3`, { method, headers: range === undefined ? {} : { range } });

test.each([
  ['bytes=5-', 206, 'bytes 5-9/10', '56789'],
  ['bytes=2-4', 206, 'bytes 2-4/10', '234'],
  ['bytes=-3', 206, 'bytes 7-9/10', '789'],
  ['bytes=-99', 206, 'bytes 0-9/10', '0123456789'],
  ['bytes=8-99', 206, 'bytes 8-9/10', '89'],
  ['bytes=10-', 416, 'bytes */10', ''],
  ['bytes=0-1,4-5', 200, null, '0123456789'],
  [undefined, 200, null, '0123456789'],
])(
  'given the Range header "%s", responds to a file request with status %i',
  async (range, status, contentRange, content) => {
    const answer = await ask(range);
    expect([answer.status, answer.headers.get('content-range'), await answer.text()]).toEqual([
      status,
      contentRange,
      content,
    ]);
  },
);

test('returns the type and length of a file in response to a HEAD request', async () => {
  const { headers } = await ask(undefined, 'HEAD');
  expect(Object.fromEntries(headers)).toMatchObject({
    'content-type': 'audio/mpeg',
    'content-length': '10',
    'accept-ranges': 'bytes',
  });
});

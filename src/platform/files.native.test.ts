import { files } from './files.native';

const mockDisk = new Set<string>();
let mockTransfer: { end: () => void; breakOff: () => void };

/** Writes as Android does: what has come so far stays when the transfer breaks off. */
jest.mock('expo-file-system', () => ({
  Paths: { document: { uri: 'file:///documents/' }, cache: 'file:///cache' },
  File: class {
    uri: string;
    parentDirectory = { create: () => undefined };
    constructor(...parts: string[]) {
      this.uri = parts.join('/');
    }
    static downloadFileAsync(_url: string, { uri }: { uri: string }) {
      mockDisk.add(uri);
      return new Promise<void>((resolve, reject) => {
        mockTransfer = { end: resolve, breakOff: () => reject(new Error('The connection is lost')) };
      });
    }
    get exists() {
      return mockDisk.has(this.uri);
    }
    moveSync({ uri }: { uri: string }) {
      mockDisk.delete(this.uri);
      mockDisk.add(uri);
    }
    delete() {
      mockDisk.delete(this.uri);
    }
  },
}));
jest.mock('expo-crypto', () => ({ randomUUID: () => 'unfinished' }));

const path = `${files.documentsDirectory}/content/rain.mp3`;

beforeEach(() => mockDisk.clear());

test('a file is there once it is whole', async () => {
  const { finished } = files.download('https://media.example/rain.mp3', path);
  expect(await files.exists(path)).toBe(false);
  mockTransfer.end();
  await finished;
  expect([...mockDisk]).toEqual(['file:///documents/content/rain.mp3']);
});

test('a transfer that breaks off or is stopped leaves nothing', async () => {
  const broken = files.download('https://media.example/rain.mp3', path);
  mockTransfer.breakOff();
  await expect(broken.finished).rejects.toThrow('The connection is lost');

  const stopped = files.download('https://media.example/rain.mp3', path);
  stopped.stop();
  // Its last byte was already there.
  mockTransfer.end();
  await expect(stopped.finished).rejects.toThrow('The download was stopped');
  expect(mockDisk.size).toBe(0);
});

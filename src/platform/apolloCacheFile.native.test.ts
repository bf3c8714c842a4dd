import { apolloCacheFile } from './apolloCacheFile.native';

const mockDisk = { files: new Map<string, string>(), stepsUntilCrash: Infinity };

/** Fake file system in which `move` deletes an existing target before it moves the file, as on iOS and Android. */
jest.mock('expo-file-system', () => ({
  Paths: { document: '' },
  File: class {
    name: string;
    constructor(_folder: string, name: string) {
      this.name = name;
    }
    step() {
      if (mockDisk.stepsUntilCrash-- <= 0) throw new Error('The app has crashed.');
    }
    get exists() {
      return mockDisk.files.has(this.name);
    }
    async text() {
      return mockDisk.files.get(this.name);
    }
    write(text: string) {
      this.step();
      mockDisk.files.set(this.name, text.slice(0, 2));
      this.step();
      mockDisk.files.set(this.name, text);
    }
    async move(target: { name: string; exists: boolean }, options?: { overwrite: boolean }) {
      if (target.exists && !options?.overwrite) throw new Error('There is a file already.');
      this.step();
      mockDisk.files.delete(target.name);
      this.step();
      mockDisk.files.set(target.name, mockDisk.files.get(this.name) ?? '');
      mockDisk.files.delete(this.name);
    }
    delete() {
      this.step();
      mockDisk.files.delete(this.name);
    }
  },
}));

const writeAndCrash = async (text: string, steps: number) => {
  mockDisk.stepsUntilCrash = steps;
  await apolloCacheFile.write(text).catch(() => undefined);
  mockDisk.stepsUntilCrash = Infinity;
};

const steps = Array.from({ length: 10 }, (_, index) => index);

test.each(steps)('keeps a complete cache file after a crash at step %i of a write', async (first) => {
  await apolloCacheFile.remove();
  await writeAndCrash('first', first);
  expect([null, 'first']).toContain(await apolloCacheFile.read());

  for (const second of steps) {
    await apolloCacheFile.write('old');
    await writeAndCrash('newer', first);
    await writeAndCrash('newest', second);
    expect(['old', 'newer', 'newest']).toContain(await apolloCacheFile.read());
  }

  await Promise.all([apolloCacheFile.write('first'), apolloCacheFile.write('last')]);
  expect(await apolloCacheFile.read()).toBe('last');
  expect(mockDisk.files.size).toBe(1);
});

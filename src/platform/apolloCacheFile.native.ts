import { File, Paths } from 'expo-file-system';

import type { ApolloCacheFile } from './contract';

const open = (name: string) => new File(Paths.document, name);
const openCurrent = () => open('cache.json');
const openOld = () => open('cache.old.json');
const openNew = () => open('cache.new.json');

const replace = async (text: string) => {
  openNew().write(text);
  // Keeps the current file under another name until the new file has replaced it. If the app crashes in between, `read`
  // returns the old text.
  if (openCurrent().exists) await openCurrent().move(openOld(), { overwrite: true });
  await openNew().move(openCurrent());
  if (openOld().exists) openOld().delete();
};

let lastWrite: Promise<void> = Promise.resolve();

/** Runs one write at a time. Every write renames the same files, so parallel writes could corrupt the cache. */
const write = (text: string) => {
  lastWrite = lastWrite.catch(() => undefined).then(() => replace(text));
  return lastWrite;
};

export const apolloCacheFile: ApolloCacheFile = {
  async read() {
    const file = [openCurrent(), openOld()].find(({ exists }) => exists);
    return file ? file.text() : null;
  },
  write,
  writeAndBlockOtherWriters: write,
  onBlockedByOtherWindow: () => () => undefined,
  async remove() {
    for (const file of [openNew(), openOld(), openCurrent()]) if (file.exists) file.delete();
  },
};

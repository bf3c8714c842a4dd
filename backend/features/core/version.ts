import type { Feature } from '../feature';

const readNumbers = (version: string) => version.split('.').map(Number);

const isAtLeast = (version: string, minimum: string) => {
  const [mine, theirs] = [readNumbers(version), readNumbers(minimum)];
  const place = theirs.findIndex((number, index) => number !== (mine[index] ?? 0));
  return place < 0 || (mine[place] ?? 0) > (theirs[place] ?? 0);
};

export const version: Feature = {
  main: {
    Query: {
      minimumVersionCheck: (_root, { input }: { input: { versionNumber?: string | null } }, { world }) => ({
        meetsMinimumVersion: input.versionNumber ? isAtLeast(input.versionNumber, world.settings.minimumVersion) : null,
      }),
    },
  },
};

import type { BackendFeature } from '../feature';

const readNumbers = (version: string) => version.split('.').map(Number);

const isAtLeast = (version: string, minimum: string) => {
  const [actual, required] = [readNumbers(version), readNumbers(minimum)];
  const firstDifference = required.findIndex((number, index) => number !== (actual[index] ?? 0));
  return firstDifference < 0 || (actual[firstDifference] ?? 0) > (required[firstDifference] ?? 0);
};

export const versionFeature: BackendFeature = {
  main: {
    Query: {
      minimumVersionCheck: (_root, { input }: { input: { versionNumber?: string | null } }, { world }) => ({
        meetsMinimumVersion: input.versionNumber ? isAtLeast(input.versionNumber, world.settings.minimumVersion) : null,
      }),
    },
  },
};

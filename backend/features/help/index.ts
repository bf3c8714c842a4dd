import { getPerson } from '../core/session';
import type { Feature } from '../feature';
import { type HelpFolder, helpFolders } from './folders';

declare module '../../content' {
  interface Content {
    helpFolders: HelpFolder[];
  }
}

export const help: Feature = {
  content: { helpFolders },
  main: {
    Query: {
      helpContentRoot(_root, _args, request) {
        getPerson(request);
        return request.world.helpFolders.find(({ parentId }) => parentId === null) ?? null;
      },
    },
    ContentFolder: {
      items: ({ id }: HelpFolder, _args, { world }) => world.helpFolders.filter(({ parentId }) => parentId === id),
    },
  },
};

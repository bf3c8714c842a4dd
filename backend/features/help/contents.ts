import { getPerson } from '../core/session';
import type { Feature } from '../feature';
import { getAsset, withPictures } from '../media/delivery';
import { articles } from './articles';
import type { HelpArticle } from './articles/write';
import { type HelpFolder, helpFolders, RESOURCES_ID, ROOT_ID } from './folders';

declare module '../../content' {
  interface Content {
    helpFolders: HelpFolder[];
    helpArticles: HelpArticle[];
  }
}

export const contents: Feature = {
  content: { helpFolders, helpArticles: articles },
  main: {
    Query: {
      contentNode(_root, { where }: { where: { id: string } }, request) {
        getPerson(request);
        const { helpFolders: folders, helpArticles } = request.world;
        return [...folders, ...helpArticles].find(({ id }) => id === where.id) ?? null;
      },
      helpContentResourceRoot(_root, _args, request) {
        getPerson(request);
        return request.world.helpFolders.filter(({ parentId }) => parentId === RESOURCES_ID);
      },
      helpContentRoot(_root, _args, request) {
        getPerson(request);
        return request.world.helpFolders.find(({ id }) => id === ROOT_ID) ?? null;
      },
    },
    ContentFolder: {
      items: ({ id }: HelpFolder, _args, { world }) =>
        [...world.helpFolders, ...world.helpArticles].filter(({ parentId }) => parentId === id),
    },
    ContentItem: {
      body: ({ body }: HelpArticle, _args, request) => withPictures(body, request),
      folderType: () => 'Default',
      icon: () => '',
      iconAsset: ({ picture }: HelpArticle, _args, request) => picture && getAsset(request, `/${picture}`),
    },
  },
};

import { getSignedInPerson } from '../core/sessionFeature';
import type { BackendFeature } from '../feature';
import { createAsset, addOriginToPictureUrls } from '../media/mediaDeliveryFeature';
import { articles } from './articles';
import type { HelpArticle } from './articles/createHelpArticles';
import { type HelpFolder, helpFolders, HELP_RESOURCES_ID, HELP_ROOT_ID } from './folders';

declare module '../../content' {
  interface Content {
    helpFolders: HelpFolder[];
    helpArticles: HelpArticle[];
  }
}

export const helpContentsFeature: BackendFeature = {
  content: { helpFolders, helpArticles: articles },
  main: {
    Query: {
      contentNode(_root, { where }: { where: { id: string } }, request) {
        getSignedInPerson(request);
        const { helpFolders: folders, helpArticles } = request.world;
        return [...folders, ...helpArticles].find(({ id }) => id === where.id) ?? null;
      },
      helpContentResourceRoot(_root, _args, request) {
        getSignedInPerson(request);
        return request.world.helpFolders.filter(({ parentId }) => parentId === HELP_RESOURCES_ID);
      },
      helpContentRoot(_root, _args, request) {
        getSignedInPerson(request);
        return request.world.helpFolders.find(({ id }) => id === HELP_ROOT_ID) ?? null;
      },
    },
    ContentFolder: {
      items: ({ id }: HelpFolder, _args, { world }) =>
        [...world.helpFolders, ...world.helpArticles].filter(({ parentId }) => parentId === id),
    },
    ContentItem: {
      body: ({ body }: HelpArticle, _args, request) => addOriginToPictureUrls(body, request),
      folderType: () => 'Default',
      icon: () => '',
      iconAsset: ({ picture }: HelpArticle, _args, request) => picture && createAsset(request, `/${picture}`),
    },
  },
};

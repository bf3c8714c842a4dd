import type { ResultOf } from 'gql.tada';

import type { HELP_CONTENT_NODE_QUERY } from './documents';

type Node = NonNullable<ResultOf<typeof HELP_CONTENT_NODE_QUERY>['contentNode']>;

export type HelpFolder = Extract<Node, { __typename: 'ContentFolder' }>;

type Entry = NonNullable<NonNullable<HelpFolder['items']>[number]>;
type Article = Extract<Entry, { __typename: 'ContentItem' }>;

/** Entry of a help folder, which is an article or another folder. Folders lack the optional fields. */
export type HelpEntry = Pick<Article, 'id' | 'title' | 'summary'> &
  Partial<Pick<Article, 'body' | 'icon' | 'iconAsset'>>;

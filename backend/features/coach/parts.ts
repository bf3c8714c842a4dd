import { extname } from 'node:path';

import type { RequestContext } from '../feature';
import { findCategory } from '../media/categories';

type Slug = string;

/** Part of a chat message: Markdown text, or a card that links to a sound, a video or a category. */
export type MessagePart = string | { short: Slug } | { category: Slug };

const getPath = (slug: string) => `/explore/${slug}`;

const describeShort = ({ world, origin }: RequestContext, slug: string) => {
  const short = world.shorts.find((candidate) => candidate.slug === slug);
  if (!short) return [];
  const { id, title, summary, seconds, media, picture, categoryId } = short;
  const category = findCategory(world, categoryId);
  const value = {
    id,
    title,
    slug: `/tools/${slug}`,
    summary,
    estimated_mins: Math.max(Math.round(seconds / 60), 1),
    thumbnail: picture ? `${origin}/media/${picture}` : undefined,
    media_type: extname(media) === '.mp4' ? 'video' : 'audio',
    category: category ? { id: category.id, title: category.title, slug: getPath(category.slug) } : undefined,
    // The back end doesn't check this token, but the app renders no picture if the token is missing.
    asset_token: 'token=open',
  };
  return [{ subtype: 'content_card', value }];
};

/**
 * Returns a list with the card in the format of the chat API. The list is empty if no sound, video or category has the
 * card's slug.
 */
export const formatCard = (request: RequestContext, card: Exclude<MessagePart, string>) => {
  if ('short' in card) return describeShort(request, card.short);
  const category = request.world.exploreCategories.find(({ slug }) => slug === card.category);
  return category ? [{ subtype: 'category_card', value: { slug: getPath(category.slug), title: category.title } }] : [];
};

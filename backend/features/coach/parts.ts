import { extname } from 'node:path';

import type { Request } from '../feature';
import { findCategory } from '../media/categories';

/** Markdown, or a card for what has this slug in the library. */
export type Part = string | { short: string } | { category: string };

const getPath = (slug: string) => `/explore/${slug}`;

const describeShort = ({ world, origin }: Request, slug: string) => {
  const short = world.shorts.find((one) => one.slug === slug);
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
    // This address asks for none, but the app draws no picture without a token.
    asset_token: 'token=open',
  };
  return [{ subtype: 'content_card', value }];
};

/** What the library doesn't have gets no card. */
export const describeCard = (request: Request, card: Exclude<Part, string>) => {
  if ('short' in card) return describeShort(request, card.short);
  const category = request.world.exploreCategories.find(({ slug }) => slug === card.category);
  return category ? [{ subtype: 'category_card', value: { slug: getPath(category.slug), title: category.title } }] : [];
};

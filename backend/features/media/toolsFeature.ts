import { extname } from 'node:path';

import { ServiceError } from '../../errors';
import type { World } from '../../world';
import { getSignedInPerson } from '../core/sessionFeature';
import type { BackendFeature } from '../feature';
import { findCategory } from './categories';
import { createAsset, getLoopedMediaPath } from './mediaDeliveryFeature';
import { shorts } from './library';
import type { Short } from './library/createShorts';

declare module '../../content' {
  interface Content {
    shorts: Short[];
    /** Ids of the shorts that the app offers as "daily boosts", starting with today's. */
    dailyBoosts: string[];
  }
}

const DAILY_BOOST = { id: 'tool-category-daily-boost', slug: 'daily-boost', name: 'Daily boost' };

export const findShort = (world: World, id: string) => {
  const short = world.shorts.find((candidate) => candidate.id === id);
  if (!short) throw new ServiceError('NotFoundError');
  return short;
};

export const pickShorts = ({ shorts }: World, ids: string[]) =>
  ids.flatMap((id) => shorts.find((short) => short.id === id) ?? []);

/** Queries and mutations for shorts, which the service's API calls "tools". */
export const toolsFeature: BackendFeature = {
  content: { shorts, dailyBoosts: ['short-what-would-make-today-good'] },
  main: {
    Mutation: {
      /** Stores no activities, because the back end already records every request for the tests. */
      logToolActivity(_root, { toolId }: { toolId: string }, request) {
        getSignedInPerson(request);
        findShort(request.world, toolId);
        return true;
      },
    },
    Query: {
      dailyBoost(_root, _args, request) {
        getSignedInPerson(request);
        return { tools: pickShorts(request.world, request.world.dailyBoosts) };
      },
      tool(_root, { slug }: { slug: string }, request) {
        getSignedInPerson(request);
        return request.world.shorts.find((short) => short.slug === slug.split('/').at(-1)) ?? null;
      },
    },
    Tool: {
      categories({ id, categoryId }: Short, _args, { world }) {
        const category = findCategory(world, categoryId);
        return [
          ...(world.dailyBoosts.includes(id) ? [DAILY_BOOST] : []),
          ...(category ? [{ id: `tool-${category.id}`, slug: category.slug, name: category.title }] : []),
        ];
      },
      cloudinaryThumbnail: ({ picture }: Short, _args, request) => picture && createAsset(request, `/${picture}`),
      estimatedMins: ({ seconds }: Short) => Math.max(Math.round(seconds / 60), 1),
      exploreCategory: ({ categoryId }: Short, _args, { world }) => findCategory(world, categoryId),
      html: () => null,
      mediaAsset: (short: Short, _args, request) =>
        short.hasProtectedUrl ? createAsset(request, getLoopedMediaPath(short.media, short.seconds)) : null,
      mediaSrc: (short: Short) => ({ value: getLoopedMediaPath(short.media, short.seconds) }),
      mediaType: ({ media }: Short) => ({ value: extname(media) === '.mp4' ? 'video' : 'audio' }),
      transcription: ({ transcript }: Short) =>
        transcript.length > 0 ? { value: transcript.map((paragraph) => `<p>${paragraph}</p>`).join('') } : null,
    },
  },
};

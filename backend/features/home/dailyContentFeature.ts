import { getSignedInPerson } from '../core/sessionFeature';
import type { BackendFeature } from '../feature';
import { pickShorts } from '../media/toolsFeature';
import { getDaysSinceEpoch } from './day';
import { type Quote, quotes } from './quotes';

declare module '../../content' {
  interface Content {
    /** The app shows one quote per day, and starts again after the last quote. */
    quotes: Quote[];
  }
}

export const dailyContentFeature: BackendFeature = {
  content: { quotes },
  main: {
    Query: {
      dailyBoostShort(_root, _args, request) {
        getSignedInPerson(request);
        return pickShorts(request.world, request.world.dailyBoosts)[0] ?? null;
      },
      dailyQuote(_root, { userLocalDateTime }: { userLocalDateTime: string }, request) {
        getSignedInPerson(request);
        const { quotes: all } = request.world;
        return { quote: all[getDaysSinceEpoch(userLocalDateTime) % all.length] ?? null };
      },
    },
    Quote: {
      focusArea: ({ focusAreaId }: Quote, _args, { world }) =>
        world.focusAreas.find(({ id }) => id === focusAreaId) ?? null,
    },
  },
};

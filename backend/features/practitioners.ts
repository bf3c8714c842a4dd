import type { Feature } from './feature';
import { getPerson } from './session';

const PAGE = 10;

export const practitioners: Feature = {
  gateway: {
    Query: {
      practitioners(_root, { first, after }: { first?: number | null; after?: string | null }, request) {
        getPerson(request);
        const all = request.world.practitioners;
        const start = after ? all.findIndex(({ id }) => id === after) + 1 : 0;
        const page = all.slice(start, start + (first ?? PAGE));
        return {
          count: all.length,
          edges: page.map((node) => ({ cursor: node.id, node })),
          pageInfo: {
            endCursor: page.at(-1)?.id ?? null,
            hasNextPage: start + page.length < all.length,
            hasPreviousPage: start > 0,
          },
        };
      },
    },
  },
};

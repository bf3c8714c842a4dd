import { getPerson } from '../core/session';
import type { Feature } from '../feature';
import { getPage, type PageArguments } from '../pages';
import { type Practitioner, practitioners } from './practitioners';

declare module '../../content' {
  interface Content {
    practitioners: Practitioner[];
  }
}

export const talk: Feature = {
  content: { practitioners },
  gateway: {
    Query: {
      practitioners(_root, page: PageArguments, request) {
        getPerson(request);
        const { practitioners } = request.world;
        return { count: practitioners.length, ...getPage(practitioners, page) };
      },
    },
  },
};

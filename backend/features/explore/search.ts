import { ServiceError } from '../../errors';
import type { World } from '../../world';
import { getPerson } from '../core/session';
import type { Feature } from '../feature';
import { findCategory } from '../media/categories';
import { getPage, type PageArguments } from '../pages';
import { type HelpNotice, helpNotices } from './helpNotices';
import { getLibrary } from './library';

declare module '../../content' {
  interface Content {
    helpNotices: HelpNotice[];
  }
}

interface Search {
  input: PageArguments & { searchTerm?: string | null };
}

/** People search with words that the texts themselves may not use. */
const MEANINGS: Record<string, string[]> = {
  anxiety: ['worry', 'nervous', 'racing', 'calm', 'breath'],
  anxious: ['worry', 'nervous', 'racing', 'calm', 'breath'],
  depression: ['sad', 'grief', 'hard'],
  insomnia: ['sleep', 'awake', 'bed'],
  mindfulness: ['attention', 'listen', 'meditate'],
  panic: ['worry', 'racing', 'breath'],
  sleep: ['bed', 'night', 'relax'],
  stress: ['worry', 'calm', 'breath', 'pause'],
};

const FILLERS = 'a am an and at for how i in is it me my of on or the to with you'.split(' ');

/** In small letters and without accents. */
const getWords = (text: string): string[] =>
  text
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .replaceAll('’', "'")
    .toLowerCase()
    .match(/[\p{L}\p{N}']+/gu) ?? [];

/** Lets "breathing" find "breathe", and "worries" find "worry". */
const withoutEnding = (word: string) => word.replace(/(?<=.{4})(ing|ion|ies|ed|es|e|s|y)$/, '');

const rank = (world: World, item: ReturnType<typeof getLibrary>[number], words: string[]) => {
  const fields = [
    { weight: 8, text: item.title },
    { weight: 4, text: findCategory(world, item.categoryId)?.title ?? '' },
    { weight: 2, text: item.__typename === 'Tool' ? item.summary : item.subtitle },
  ].map(({ weight, text }) => ({ weight, found: getWords(text) }));
  const weigh = (word: string) => {
    const beginning = withoutEnding(word);
    const matching = fields.filter(({ found }) => found.some((one) => one.startsWith(beginning)));
    return matching.reduce((sum, { weight }) => sum + weight, 0);
  };
  return words.reduce(
    (sum, word) => sum + Math.max(weigh(word), ...(MEANINGS[word] ?? []).map((meaning) => weigh(meaning) / 2)),
    0,
  );
};

const search = (world: World, term: string) => {
  const words = getWords(term);
  const said = ` ${words.join(' ')} `;
  const telling = words.filter((word) => !FILLERS.includes(word));
  return [
    ...world.helpNotices
      .filter(({ phrases }) => phrases.some((phrase) => said.includes(` ${phrase} `)))
      .map((notice) => ({ __typename: 'HelpSearchText', ...notice })),
    ...getLibrary(world)
      .map((item) => ({ ...item, rank: rank(world, item, telling) }))
      .filter((hit) => hit.rank > 0),
  ].toSorted((one, other) => other.rank - one.rank);
};

export const searching: Feature = {
  content: { helpNotices },
  main: {
    Query: {
      exploreSearch(_root, { input }: Search, request) {
        getPerson(request);
        const term = input.searchTerm?.trim();
        if (!term) throw new ServiceError('A search term must be provided.');
        const hits = search(request.world, term);
        return { totalCount: hits.length, ...getPage(hits, input) };
      },
    },
    ExploreSearchEdge: { rank: ({ node }: { node: { rank: number } }) => node.rank },
  },
};

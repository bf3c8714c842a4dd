import type { ApolloClient } from '@apollo/client';
import { useApolloClient } from '@apollo/client/react';
import type { ResultOf, VariablesOf } from 'gql.tada';
import { startTransition, useEffect, useState } from 'react';

import { getItem, LocalStoreKey } from '@/app/localstorage';
import { logException } from '@/app/logging';
import { getSentAtTimestamp } from '@/app/tracking/serverside';
import { device } from '@/platform/device';
import { getServiceErrors } from '@/state/errors';

import { appendPage } from '../data/appendPage';
import { PAGINATION_LIMIT, SEARCH_QUERY } from './searchQuery';

/** How long somebody who types must rest, in milliseconds. */
const PAUSE = 450;

type SearchInput = VariablesOf<typeof SEARCH_QUERY>['input'];

interface Search {
  input: SearchInput & { searchTerm: string; searchSessionId: string };
  delay: number;
}

interface Outcome {
  search?: Search;
  error?: unknown;
  /** Stays when a later search fails. */
  found?: { term: string; data: ResultOf<typeof SEARCH_QUERY> };
}

const createSearch = (searchTerm: string, delay: number): Search => ({
  input: {
    searchTerm,
    searchSessionId: device.uuid(),
    first: PAGINATION_LIMIT,
    clientSentAtUtcTimestamp: getSentAtTimestamp(),
  },
  delay,
});

/** The answers stay out of the cache, which would keep each of them for good. */
const ask = (client: ApolloClient, input: SearchInput) =>
  client.query({ query: SEARCH_QUERY, variables: { input }, fetchPolicy: 'no-cache', errorPolicy: 'all' });

/** Nothing but blanks is no search, and no failure either. Without an answer, hits for the same term are still right. */
export const hasSearchFailed = (error: unknown, hasHits: boolean) => {
  const errors = getServiceErrors(error);
  return errors.length > 0 ? errors.some(({ message }) => message !== 'A search term must be provided.') : !hasHits;
};

/** Searches while somebody types. */
export const useSearch = () => {
  const client = useApolloClient();
  const [pause, setPause] = useState(0);
  const [search, setSearch] = useState(() => createSearch('', 0));
  const [{ search: finished, error, found }, setOutcome] = useState<Outcome>({});
  const { searchTerm: term, searchSessionId: sessionId } = search.input;

  useEffect(() => {
    // Begins with what was looked for when a course was opened.
    const repeatLast = async () => {
      const last = await getItem(LocalStoreKey.CurrentSearch);
      if (last) setSearch((current) => (current.input.searchTerm ? current : createSearch(last, 0)));
    };
    void repeatLast()
      .catch(logException)
      .then(() => setPause(PAUSE));
  }, []);

  useEffect(() => {
    let isLatest = true;
    const run = async () => {
      const { input } = search;
      const { data, error } = input.searchTerm ? await ask(client, input) : {};
      if (!isLatest) return;
      setOutcome((last) => ({ search, error, found: error ? last.found : data && { term: input.searchTerm, data } }));
    };
    const timer = setTimeout(() => void run(), search.delay);

    return () => {
      isLatest = false;
      clearTimeout(timer);
    };
  }, [client, search]);

  /** A page that fails is asked for again when the end of the list is next reached. */
  const loadMore = async () => {
    if (!found) return;
    const { exploreSearch } = found.data;
    const after = exploreSearch?.pageInfo?.endCursor;
    const { data } = await ask(client, { searchTerm: found.term, first: PAGINATION_LIMIT, after });
    const merged = { ...found.data, exploreSearch: appendPage(exploreSearch, data?.exploreSearch) };
    // Drawn between frames, or the page would hold up the scrolling that asked for it.
    startTransition(() =>
      setOutcome((last) => (last.found === found ? { ...last, found: { ...found, data: merged } } : last)),
    );
  };

  const getStatus = () => {
    if (finished !== search) return 'searching';
    return error && hasSearchFailed(error, found?.term === term) ? 'failed' : 'done';
  };

  return {
    term,
    sessionId,
    status: getStatus(),
    found: found?.data,
    enter: (text: string) => setSearch(createSearch(text, pause)),
    retry: () => setSearch({ ...search, delay: 0 }),
    loadMore,
  };
};

export type SearchState = ReturnType<typeof useSearch>;

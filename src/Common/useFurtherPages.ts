import { useIsFocused } from '@react-navigation/native';
import { startTransition, useEffect, useEffectEvent, useState } from 'react';

import { logException } from '@/app/logging';
import { runWithRetries } from '@/state';

interface Page<Edge> {
  edges: readonly Edge[] | null;
  pageInfo: { endCursor: string | null; hasNextPage: boolean | null } | null;
}

/** The loaded pages that follow the first page. */
interface FurtherPages<Edge> extends Page<Edge> {
  edges: readonly Edge[];
  listId: unknown;
  /**
   * The end cursor that the first page had when the further pages were loaded. If the first page is refetched and its
   * end cursor has changed, the further pages are discarded, because entries could be missing or appear twice.
   */
  firstPageEndCursor?: string | null;
}

interface Options<Edge> {
  firstPage: Page<Edge> | null | undefined;
  fetchPage: (after: string) => Promise<Page<Edge> | null | undefined>;
  /** Identifies the list. When the id changes, all pages after the first page are discarded. */
  listId?: unknown;
}

/**
 * Adds further pages to the first page of a list. These pages bypass the cache, because merging them into a cached list
 * would block scrolling. A page that failed to load is retried while the screen is focused, because the user may not
 * scroll again.
 */
export const useFurtherPages = <Edge>({ firstPage, fetchPage, listId }: Options<Edge>) => {
  const isFocused = useIsFocused();
  const firstPageEndCursor = firstPage?.pageInfo?.endCursor;
  const [loaded, setLoaded] = useState<FurtherPages<Edge>>();
  const isCurrent = loaded?.listId === listId && loaded?.firstPageEndCursor === firstPageEndCursor;
  const { edges, pageInfo } = loaded && isCurrent ? loaded : { edges: [], pageInfo: firstPage?.pageInfo };
  const after = (pageInfo?.hasNextPage && pageInfo.endCursor) || undefined;

  const [latestRequest, setRequest] = useState<{ listId: unknown }>();
  /** Identifies the request for the next page. Undefined if the user hasn't reached the end of the current list. */
  const request = latestRequest?.listId === listId ? latestRequest : undefined;
  const [failedRequest, setFailedRequest] = useState<object>();
  const getStatus = () => {
    if (!request || !after) return 'idle';
    return request === failedRequest ? 'failed' : 'loading';
  };
  const status = getStatus();

  const fetchNextPage = useEffectEvent(fetchPage);
  const append = useEffectEvent((page: Page<Edge>) =>
    // Uses a transition, because rendering the page at once would block scrolling.
    startTransition(() => {
      setRequest(undefined);
      if (!page.edges?.length || page.pageInfo?.endCursor === after) return;
      setLoaded({ listId, firstPageEndCursor, edges: [...edges, ...page.edges], pageInfo: page.pageInfo });
    }),
  );
  useEffect(() => {
    if (!request || !after || !isFocused) return undefined;
    const load = async (signal: AbortSignal) => {
      const page = await fetchNextPage(after);
      if (!page) throw new Error('The server has returned no page.');
      if (!signal.aborted) append(page);
    };
    return runWithRetries(load, (error) => {
      logException(error);
      setFailedRequest(request);
    });
  }, [request, listId, after, isFocused]);

  return {
    edges: [...(firstPage?.edges ?? []), ...edges],
    hasNextPage: after !== undefined,
    /**
     * A page that failed to load is retried automatically. The status stays "failed" until a retry succeeds or
     * `loadMore` is called.
     */
    status,
    loadMore: () => {
      if (after && status !== 'loading') setRequest({ listId });
    },
  };
};

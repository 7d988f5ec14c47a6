import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { runAfterInteractions } from '@/platform/interactions';
import { getQueryErrorMessage } from '@/services/queryErrors';

export interface ListPage<Item> {
  items: readonly Item[];
  total?: number;
  hasMore: boolean;
}

type QueryResult<Data> = PromiseLike<{ data?: Data; error?: unknown }>;

/**
 * The minimum delay before a failed page is requested again. Lists request the next page on every render while their
 * end is visible, so without a delay they would retry endlessly.
 */
const RETRY_DELAY_MS = 1000;

/**
 * Loads a list page by page. When a page is loaded again, it replaces its old version and all later pages, so that no
 * item appears twice. When `search` changes, the list starts from the first page.
 *
 * The pages are a copy, so later changes of the query cache don't appear in them. `useMyAdsListRewards` is for lists
 * from which the user can remove offers.
 */
export function usePagedList<Data, Item>(
  loadPage: (page: number) => QueryResult<Data>,
  toPage: (data: Data, page: number) => ListPage<Item>,
  search: unknown = '',
) {
  const [pages, setPages] = useState<readonly ListPage<Item>[]>([]);
  const [state, setState] = useState<'loading' | 'refreshing' | 'idle'>('loading');
  const [error, setError] = useState('');
  const currentRequest = useRef<object>(undefined);
  const lastFailureTime = useRef(0);

  const request = async (page: number, activity: 'loading' | 'refreshing' = 'loading') => {
    const thisRequest = {};
    currentRequest.current = thisRequest;
    setError('');
    setState(activity);
    const { data, error } = await loadPage(page);
    // A new search or a refresh has started since, so ignore this response.
    if (currentRequest.current !== thisRequest) return;
    currentRequest.current = undefined;
    setState('idle');
    if (error || data === undefined) {
      lastFailureTime.current = Date.now();
      return setError(getQueryErrorMessage(error));
    }
    setPages((loadedPages) => [...loadedPages.slice(0, page - 1), toPage(data, page)]);
  };

  const loadFirstPage = useEffectEvent(() => void request(1));
  // biome-ignore lint/correctness/useExhaustiveDependencies: `search` is only a trigger: it restarts the list.
  useEffect(() => {
    setPages([]);
    setState('loading');
    // Ignore the response to a previous search, and all retries until the first page is requested.
    currentRequest.current = {};
    return runAfterInteractions(loadFirstPage);
  }, [search]);

  const refresh = () => void request(1, 'refreshing');
  const hasMore = pages.at(-1)?.hasMore ?? true;
  const loadNextOrRefresh = () => {
    if (currentRequest.current) return;
    // Without a next page, the failed request was a refresh, so repeat that.
    if (hasMore) void request(pages.length + 1);
    else refresh();
  };
  const loadNext = () => {
    const hasJustFailed = Date.now() <= lastFailureTime.current + RETRY_DELAY_MS;
    if (pages.length && hasMore && !hasJustFailed) loadNextOrRefresh();
  };

  const items = pages.flatMap((page) => page.items);
  return {
    items,
    total: pages.at(-1)?.total,
    error,
    loading: state === 'loading' && !pages.length,
    refreshing: state === 'refreshing',
    refresh,
    more: { loading: state === 'loading', failed: !!error, load: loadNext, retry: loadNextOrRefresh },
  };
}

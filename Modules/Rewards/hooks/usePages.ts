import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { afterInteractions } from '@/platform/interactions';
import { textOf } from '@/services/queryFailures';
import { onReconnect } from '@/utils/connection';

export interface Page<Item> {
  items: readonly Item[];
  /** How many there are on all pages. */
  total?: number;
  hasMore: boolean;
}

type Answer<Data> = PromiseLike<{ data?: Data; error?: unknown }>;

/** A list says that it is at its end whenever it is drawn, also with a failure: what failed is not asked for at once. */
const REST = 1000;

/**
 * A list that grows page by page. Each page has its place, so that one that comes again doubles no rows. `search` is
 * another value whenever the list starts anew.
 */
export function usePages<Data, Item>(
  ask: (page: number) => Answer<Data>,
  read: (data: Data, page: number) => Page<Item>,
  search: unknown = '',
) {
  const [pages, setPages] = useState<readonly Page<Item>[]>([]);
  const [state, setState] = useState<'loading' | 'refreshing' | 'still'>('loading');
  const [error, setError] = useState('');
  const running = useRef<object>(undefined);
  const failedAt = useRef(0);

  const request = async (page: number, isRefresh = false) => {
    const own = {};
    running.current = own;
    setError('');
    setState(isRefresh ? 'refreshing' : 'loading');
    const { data, error } = await ask(page);
    // Another search has begun, or the list was refreshed.
    if (running.current !== own) return;
    running.current = undefined;
    setState('still');
    if (error || data === undefined) {
      failedAt.current = Date.now();
      return setError(textOf(error));
    }
    setPages((held) => [...held.slice(0, page - 1), read(data, page)]);
  };

  const start = useEffectEvent(() => void request(1));
  // biome-ignore lint/correctness/useExhaustiveDependencies: another search starts anew.
  useEffect(() => {
    setPages([]);
    setState('loading');
    running.current = {};
    return afterInteractions(start);
  }, [search]);

  const refresh = () => void request(1, true);
  const hasMore = pages.at(-1)?.hasMore ?? true;
  const retry = () => {
    if (running.current) return;
    // Without a next page it was a refresh that failed.
    if (hasMore) void request(pages.length + 1);
    else refresh();
  };
  const next = () => {
    if (pages.length && hasMore && Date.now() > failedAt.current + REST) retry();
  };
  const goOn = useEffectEvent(retry);
  useEffect(() => {
    if (error) return onReconnect(goOn);
  }, [error]);

  const items = pages.flatMap((page) => page.items);
  return {
    items,
    total: pages.at(-1)?.total,
    error,
    /** The first page is on its way. */
    loading: state === 'loading' && !pages.length,
    refreshing: state === 'refreshing',
    refresh,
    more: { loading: state === 'loading', failed: !!error, load: next, retry },
  };
}

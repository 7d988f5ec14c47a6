import { put } from 'typed-redux-saga';
import { SearchHistoryActions } from './slice';

/** Remembers a search by what it says: a search in all categories has no category. */
export function* addSearchHistory(_: unknown, { item }: ReturnType<typeof SearchHistoryActions.addSearchRequest>) {
  const { key } = item;
  if (!key?.trim()) return;
  const filled = Object.fromEntries(Object.entries(item).filter(([, value]) => value));
  yield* put(SearchHistoryActions.addSearchItem({ ...filled, key }));
}

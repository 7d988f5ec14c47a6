import { put } from 'typed-redux-saga';
import { SearchHistoryActions } from './slice';

export function* addSearchHistory(_: unknown, { item }: ReturnType<typeof SearchHistoryActions.addSearchRequest>) {
  const { key } = item;
  if (!key?.trim()) return;
  const nonEmptyFields = Object.fromEntries(Object.entries(item).filter(([, value]) => value));
  yield* put(SearchHistoryActions.addSearchItem({ ...nonEmptyFields, key }));
}

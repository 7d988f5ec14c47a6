import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import { call, type SagaGenerator } from 'typed-redux-saga';
import { silentQueryKeys } from './createHttpBaseQuery';
import { getStore } from './storeHolder';

type Query<Result> = PromiseLike<Result> & { queryCacheKey: string };

interface QueryEndpoint<Arg, Options, Result> {
  initiate(arg: Arg, options?: Options): ThunkAction<Query<Result>, unknown, unknown, UnknownAction>;
}

/**
 * Runs an RTK Query endpoint from a saga. Returns its `data` or `error`, and never throws the error. With
 * `showError: false`, the user isn't told about it either.
 */
export function* initiateQuery<Arg, Options, Result>(
  endpoint: QueryEndpoint<Arg, Options, Result>,
  arg: Arg,
  options?: Options,
  { showError = true } = {},
): SagaGenerator<Result> {
  const query = getStore().dispatch(endpoint.initiate(arg, options));
  // Show the error of this query, even if an earlier saga that waited for the same query was cancelled.
  if (showError) silentQueryKeys.delete(query.queryCacheKey);
  else silentQueryKeys.add(query.queryCacheKey);
  let isAnswered = false;
  try {
    const result = yield* call(async () => query);
    isAnswered = true;
    return result;
  } finally {
    // The request of a cancelled saga continues and fills the query cache, but nobody waits for it. Hide its error.
    // Don't yield here, not even `cancelled()`: a cancelled saga that called this function would continue.
    if (isAnswered) silentQueryKeys.delete(query.queryCacheKey);
    else silentQueryKeys.add(query.queryCacheKey);
  }
}

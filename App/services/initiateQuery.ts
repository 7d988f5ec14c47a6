import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import { call, cancelled, type SagaGenerator } from 'typed-redux-saga';
import { cancelledQueryKeys } from './createHttpBaseQuery';
import { getStore } from './storeHolder';

type Query<Result> = PromiseLike<Result> & { queryCacheKey: string };

interface QueryEndpoint<Arg, Options, Result> {
  initiate(arg: Arg, options?: Options): ThunkAction<Query<Result>, unknown, unknown, UnknownAction>;
}

/** Runs an RTK Query endpoint from a saga. Returns its `data` or `error`, and never throws the error. */
export function* initiateQuery<Arg, Options, Result>(
  endpoint: QueryEndpoint<Arg, Options, Result>,
  arg: Arg,
  options?: Options,
): SagaGenerator<Result> {
  const query = getStore().dispatch(endpoint.initiate(arg, options));
  // Show the error of this query, even if an earlier saga that waited for the same query was cancelled.
  cancelledQueryKeys.delete(query.queryCacheKey);
  try {
    return yield* call(async () => query);
  } finally {
    // The request continues and fills the query cache, but no saga waits for it any more. Hide its error.
    if (yield* cancelled()) cancelledQueryKeys.add(query.queryCacheKey);
  }
}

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
  // An earlier saga with the same query may have been cancelled. The errors of this query are shown again.
  cancelledQueryKeys.delete(query.queryCacheKey);
  try {
    return yield* call(async () => query);
  } finally {
    // The request itself continues, and fills the query cache. `createHttpBaseQuery` reads the key when the response
    // arrives, and then doesn't show an error, because nobody is waiting for the result.
    if (yield* cancelled()) cancelledQueryKeys.add(query.queryCacheKey);
  }
}

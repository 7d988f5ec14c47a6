import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import { call, cancelled, type SagaGenerator } from 'typed-redux-saga';
import { givenUp } from './createHttpBaseQuery';
import { getStore } from './storeHolder';

type Query<Outcome> = PromiseLike<Outcome> & { queryCacheKey: string };

interface QueryEndpoint<Arg, Options, Outcome> {
  initiate(arg: Arg, options?: Options): ThunkAction<Query<Outcome>, unknown, unknown, UnknownAction>;
}

/** Lets a task ask a query cache as a screen would, and wait for the outcome: `data`, or an `error` that is not thrown. */
export function* initiateQuery<Arg, Options, Outcome>(
  endpoint: QueryEndpoint<Arg, Options, Outcome>,
  arg: Arg,
  options?: Options,
): SagaGenerator<Outcome> {
  const query = getStore().dispatch(endpoint.initiate(arg, options));
  givenUp.delete(query.queryCacheKey);
  try {
    return yield* call(async () => query);
  } finally {
    if (yield* cancelled()) givenUp.add(query.queryCacheKey);
  }
}

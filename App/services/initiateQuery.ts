import type { ThunkAction, UnknownAction } from '@reduxjs/toolkit';
import { call, type SagaGenerator } from 'typed-redux-saga';
import { getStore } from './storeHolder';

interface QueryEndpoint<Arg, Options, Outcome> {
  initiate(arg: Arg, options?: Options): ThunkAction<PromiseLike<Outcome>, unknown, unknown, UnknownAction>;
}

/** Lets a task ask a query cache as a screen would, and wait for the outcome: `data`, or an `error` that is not thrown. */
export function* initiateQuery<Arg, Options, Outcome>(
  endpoint: QueryEndpoint<Arg, Options, Outcome>,
  arg: Arg,
  options?: Options,
): SagaGenerator<Outcome> {
  return yield* call(async () => getStore().dispatch(endpoint.initiate(arg, options)));
}

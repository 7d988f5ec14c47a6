import type { SagaGenerator } from 'typed-redux-saga';
import { callServer } from '@/services/callServer';
import type { Operation } from '@/services/endpoints';
import { somethingWentWrong } from '@/services/failures';
import type { Outcome } from '@/services/records/outcomes';
import { CustomError } from '@/utils/CustomError';

/** The answer of a back end. `showError` tells the user of a failure at once. */
export function* ask<Reply>(operation: Operation<Reply>, params?: object, showError = false): SagaGenerator<Reply> {
  return (yield* callServer(operation, params, showError)).res;
}

export function refuse(message?: string): never {
  throw new CustomError(0, message || somethingWentWrong());
}

/** For what a back end does not offer: an ad with the same number may be somebody else's there. */
export const notOffered = () => refuse();

/** The same where a back end that does not say that it has done as asked, has not. */
export function* confirmed(operation: Operation<Outcome>, params: object): SagaGenerator<Outcome> {
  const reply = yield* ask(operation, params);
  return reply.status ? reply : refuse(reply.message);
}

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

/** For an answer that came, and says no. */
export function refuse(message?: string): never {
  throw new CustomError(200, message || somethingWentWrong());
}

/** For an answer that names nothing of what was sent: a server that breaks may call it a success. It counts as none. */
export function unanswered(message?: string): never {
  throw new CustomError(0, message || somethingWentWrong());
}

/** For what a back end does not offer: an ad with the same number may be somebody else's there. */
export const notOffered = () => refuse();

/** Asks for a change. The answer's `status` says whether it was made; without one, `silence` counts. */
export function* confirmed(operation: Operation<Outcome>, params: object, silence = false): SagaGenerator<Outcome> {
  const { status = silence, ...reply } = yield* ask(operation, params);
  return status ? { status, ...reply } : refuse(reply.message);
}

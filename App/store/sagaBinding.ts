import type { UnknownAction } from '@reduxjs/toolkit';
import type { Task } from 'redux-saga';
import { call, cancel, fork, type SagaGenerator, take } from 'typed-redux-saga';
import { type ApiClients, apiClients } from './apiClients';
import { reportUnexpectedError } from './reportError';
import { sagaLifecycleRules } from './sagaLifecycleRules';

export interface SagaBinding {
  type: string;
  start: (action: UnknownAction) => SagaGenerator<unknown>;
}

export const bindSaga = <Action extends { type: string }>(
  type: Action['type'],
  saga: (clients: ApiClients, action: Action) => SagaGenerator<unknown>,
): SagaBinding => ({
  type,
  // The cast is safe, because `startSagaForEachAction` only calls `start` with actions of this type.
  start: (action) => saga(apiClients, action as Action),
});

const neverKeepRunning = () => false;

/**
 * Starts the saga of a request whenever its action is dispatched. By default, this cancels the saga of the previous
 * request, as redux-saga's `takeLatest` does. `sagaLifecycleRules` contains the exceptions.
 */
export function* startSagaForEachAction({ type, start }: SagaBinding) {
  const { cancelledBy = [], keepsRunning = neverKeepRunning, ignoresNewRequests } = sagaLifecycleRules[type] ?? {};
  /** The running sagas, each with the action that started it. */
  const runningTasks = new Map<Task, UnknownAction>();

  while (true) {
    const action: UnknownAction = yield* take([type, ...cancelledBy]);
    for (const task of runningTasks.keys()) if (!task.isRunning()) runningTasks.delete(task);

    const isNewRequest = action.type === type;
    if (isNewRequest && ignoresNewRequests && runningTasks.size) continue;
    // New requests and the actions in `cancelledBy` both cancel running sagas, except where `keepsRunning` is true.
    for (const [task, startAction] of runningTasks) if (!keepsRunning(startAction, action)) yield* cancel(task);
    if (isNewRequest) runningTasks.set(yield* fork(runAndReportErrors, () => start(action)), action);
  }
}

/** Reports errors instead of throwing them, because an error in a forked saga would cancel all other sagas. */
export function* runAndReportErrors(saga: () => SagaGenerator<unknown>) {
  try {
    // Unlike `yield* saga()`, `call` also passes on the errors of sagas that were forked by this one.
    yield* call(saga);
  } catch (error) {
    reportUnexpectedError(error);
  }
}

import type { UnknownAction } from '@reduxjs/toolkit';
import type { Task } from 'redux-saga';
import { call, cancel, fork, type SagaGenerator, take } from 'typed-redux-saga';
import { type Clients, clients } from './clients';
import { recordFailure } from './failureMessage';
import { taskRules } from './taskRules';

export interface Binding {
  type: string;
  start: (action: UnknownAction) => SagaGenerator<unknown>;
}

export const bind = <Action extends { type: string }>(
  type: Action['type'],
  saga: (clients: Clients, action: Action) => SagaGenerator<unknown>,
): Binding => ({
  type,
  // `startSagas` only passes on actions of this type.
  start: (action) => saga(clients, action as Action),
});

/** Starts the saga for every action of its type. `sagaRules` defines which running sagas are cancelled first. */
export function* startTasks({ type, start }: Binding) {
  const { endedBy = [], goesOn, once } = taskRules[type] ?? {};
  const runningTasks = new Map<Task, UnknownAction>();

  while (true) {
    const action: UnknownAction = yield* take([type, ...endedBy]);
    for (const [task, startAction] of runningTasks) {
      if (task.isRunning() && ((once && action.type === type) || goesOn?.(startAction, action))) continue;
      yield* cancel(task);
      runningTasks.delete(task);
    }
    if (action.type !== type || (once && runningTasks.size)) continue;
    runningTasks.set(yield* fork(alone, start, action), action);
  }
}

/** Reports errors instead of throwing them, so that a failed saga doesn't stop the others. */
export function* alone<Args extends unknown[]>(saga: (...args: Args) => SagaGenerator<unknown>, ...args: Args) {
  try {
    yield* call(saga, ...args);
  } catch (error) {
    recordFailure(error);
  }
}

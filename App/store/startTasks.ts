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

/** Says which task answers a request. */
export const bind = <Action extends { type: string }>(
  type: Action['type'],
  task: (clients: Clients, action: Action) => SagaGenerator<unknown>,
): Binding => ({
  type,
  // An action of this type is one that the task takes.
  start: (action) => task(clients, action as Action),
});

/** Starts the task of each action of the type, for as long as the store lives. */
export function* startTasks({ type, start }: Binding) {
  const { endedBy = [], goesOn, once } = taskRules[type] ?? {};
  const running = new Map<Task, UnknownAction>();

  while (true) {
    const next: UnknownAction = yield* take([type, ...endedBy]);
    for (const [task, cause] of running) {
      if (task.isRunning() && ((once && next.type === type) || goesOn?.(cause, next))) continue;
      yield* cancel(task);
      running.delete(task);
    }
    if (next.type !== type || (once && running.size)) continue;
    running.set(yield* fork(alone, start, next), next);
  }
}

/** What a task lets escape ends that task, and no other. */
export function* alone<Given extends unknown[]>(task: (...given: Given) => SagaGenerator<unknown>, ...given: Given) {
  try {
    yield* call(task, ...given);
  } catch (error) {
    recordFailure(error);
  }
}

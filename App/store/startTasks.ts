import type { UnknownAction } from '@reduxjs/toolkit';
import type { Task } from 'redux-saga';
import { call, cancel, fork, take } from 'typed-redux-saga';
import { crashReports } from '@/platform/crashReports';
import { taskRules } from './taskRules';

/** A request's type, the task that answers it, and what the task is given before the action. */
export type Binding = readonly [type: string, start: (action: never) => Generator];

/** Starts the task of each action of the type, for as long as the store lives. */
export function* startTasks([type, start]: Binding) {
  const { endedBy = [], goesOn, once } = taskRules[type] ?? {};
  const running = new Map<Task, UnknownAction>();

  while (true) {
    const next: UnknownAction = yield* take([type, ...endedBy]);
    for (const [task, cause] of running) {
      if (task.isRunning() && (once || goesOn?.(cause, next))) continue;
      yield* cancel(task);
      running.delete(task);
    }
    if (next.type !== type || (once && running.size)) continue;
    running.set(yield* fork(alone, start, next), next);
  }
}

/** What a task lets escape ends that task, and no other. */
function* alone(start: (action: never) => Generator, action: UnknownAction) {
  try {
    yield* call(start, action as never);
  } catch (error) {
    crashReports.record(error);
  }
}

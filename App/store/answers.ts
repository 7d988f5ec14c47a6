import { isAction, type Middleware, type UnknownAction } from '@reduxjs/toolkit';

type Listener = (answer: UnknownAction) => void;

const listeners = new Set<Listener>();

/**
 * Lets a screen hear the action in which its request ends. The state does not tell it that: several requests share its
 * fields, and the one that ended may have been another's.
 */
export const answers: Middleware = () => (next) => (action) => {
  const result = next(action);
  if (isAction(action)) for (const listener of [...listeners]) listener(action);
  return result;
};

/** Returns the function that stops it. */
export function hearAnswers(listener: Listener) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

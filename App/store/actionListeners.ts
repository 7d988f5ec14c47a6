import { isAction, type Middleware, type UnknownAction } from '@reduxjs/toolkit';

type Listener = (action: UnknownAction) => void;

const listeners = new Set<Listener>();

/**
 * Passes every action to the registered listeners. They tell a screen the result of its own request, because several
 * requests share the `fetching` and `error` fields of the state.
 */
export const actionListenerMiddleware: Middleware = () => (next) => (action) => {
  const result = next(action);
  if (isAction(action)) for (const listener of [...listeners]) listener(action);
  return result;
};

/** Returns a function that removes the listener. */
export function addActionListener(listener: Listener) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

import { isAction, type Middleware, type UnknownAction } from '@reduxjs/toolkit';

type Listener = (action: UnknownAction) => void;

const listeners = new Set<Listener>();

/**
 * Passes every action to the registered listeners, so that a screen can wait for the result of its own request. The
 * `error` field in the store may belong to another request.
 */
export const actionListenerMiddleware: Middleware = () => (next) => (action) => {
  const result = next(action);
  if (isAction(action)) for (const listener of [...listeners]) listener(action);
  return result;
};

export function addActionListener(listener: Listener) {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

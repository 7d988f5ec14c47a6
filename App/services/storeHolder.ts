import type { ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';

/** The running store, for code that has neither a component nor a task around it. */
export interface HeldStore {
  dispatch: ThunkDispatch<unknown, unknown, UnknownAction>;
  getState(): unknown;
}

let held: HeldStore | undefined;

export const setStore = (store: HeldStore) => {
  held = store;
};

export function getStore(): HeldStore {
  if (!held) throw new Error('The store was asked for before it was made');
  return held;
}

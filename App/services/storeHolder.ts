import type { ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import type { CategoryNode } from './records/categories';
import type { UserRecord } from './records/users';

// All that services know of the store, which is built on them: what they read of its state, the actions that they ask
// for by type, and the running store itself, for code that has neither a component nor a task around it.

export interface ServicesState {
  auth: { authToken: string; auth?: UserRecord };
  categoryData: { categories?: readonly CategoryNode[] };
}

export const signOutRequest = { type: 'LOGOUT_REQUEST' };
export const packagesReset = { type: 'RESET_ON_CALL' };

interface HeldStore {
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

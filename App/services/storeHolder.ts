import type { ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import type { CategoryNode } from './records/categories';
import type { UserRecord } from './records/users';

// The store imports the services, so the services can't import the store. Instead, this file declares the part of the
// state and the actions that they use, and the store calls `setStore` when it is created.

export interface PartialRootState {
  auth: { authToken: string; auth?: UserRecord };
  categoryData: { categories?: readonly CategoryNode[] };
}

export const signOutAction = { type: 'LOGOUT_REQUEST' };
export const resetPackagesAction = { type: 'RESET_ON_CALL' };

interface ServicesStore {
  dispatch: ThunkDispatch<unknown, unknown, UnknownAction>;
  getState(): unknown;
}

let currentStore: ServicesStore | undefined;

export const setStore = (store: ServicesStore) => {
  currentStore = store;
};

export function getStore(): ServicesStore {
  if (!currentStore) throw new Error('The store was asked for before it was made');
  return currentStore;
}

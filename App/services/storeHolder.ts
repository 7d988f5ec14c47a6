import type { ThunkDispatch, UnknownAction } from '@reduxjs/toolkit';
import type { CategoryNode } from './records/categories';
import type { UserRecord } from './records/users';

// Services can't import the store, because the store imports them. This file declares the state and actions that
// services use, and gives code outside components and sagas access to the running store.

export interface ServicesState {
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

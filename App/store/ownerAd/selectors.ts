import type { RootState } from '../RootReducers';

export const OwnerAdSelector = (state: RootState) => state.ownerAd;

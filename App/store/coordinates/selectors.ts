import type { RootState } from '../RootReducers';

export const CoordinatesSelector = (state: RootState) => state.coordinates;

import type { Id } from '@/services/records/schema';
import { clearLoadingState, createEmptyPayload, createErrorPayload, feature, setError } from '../feature';

export type Coordinates = [longitude: Id, latitude: Id];

const initialState = { fetching: false, error: '', coordinates: [] as [] | Coordinates };

const startSearch = (state: typeof initialState) => {
  state.fetching = true;
  state.coordinates = [];
};

export const {
  Actions: CoordinatesActions,
  Types: CoordinatesTypes,
  Reducer: CoordinatesReducer,
} = feature({
  state: initialState,
  actions: {
    resetCoordinates: createEmptyPayload,
    getCoordinates: (location_tid?: Id, location?: string, zone?: Id, building?: Id, street?: Id) => ({
      location_tid,
      location,
      zone,
      building,
      street,
    }),
    getPropertiesCoordinates: (zoneId?: Id, building?: Id, street?: Id, countryId?: Id, cityId?: Id) => ({
      zoneId,
      building,
      street,
      countryId,
      cityId,
    }),
    getCoordinatesSuccess: (coordinates: Coordinates) => ({ coordinates }),
    getCoordinatesFailure: createErrorPayload,
  },
  on: {
    resetCoordinates: () => initialState,
    getCoordinates: startSearch,
    getPropertiesCoordinates: startSearch,
    getCoordinatesSuccess: (state, { coordinates }) => {
      clearLoadingState(state);
      state.coordinates = coordinates;
    },
    getCoordinatesFailure: setError,
  },
});

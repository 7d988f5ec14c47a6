import type { Id } from '@/services/records/readers';
import { end, fail, failure, feature, none } from '../feature';

/** Longitude first. */
export type Coordinates = [longitude: Id, latitude: Id];

const nowhere = { fetching: false, error: '', coordinates: [] as [] | Coordinates };

const lookUp = (state: typeof nowhere) => {
  state.fetching = true;
  state.coordinates = [];
};

export const {
  Actions: CoordinatesActions,
  Types: CoordinatesTypes,
  Reducer: CoordinatesReducer,
} = feature({
  state: nowhere,
  actions: {
    resetCoordinates: none,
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
    getCoordinatesFailure: failure,
  },
  on: {
    resetCoordinates: () => nowhere,
    getCoordinates: lookUp,
    getPropertiesCoordinates: lookUp,
    getCoordinatesSuccess: (state, { coordinates }) => {
      end(state);
      state.coordinates = coordinates;
    },
    getCoordinatesFailure: fail,
  },
});

import type { Region, Spot } from '@/platform/mapTypes';

/** The middle of the capital, for what has no place of its own. */
export const CAPITAL: Spot = { latitude: 25.29257804724263, longitude: 51.53372163069293 };

/** How much of the world a map shows. */
export const STREETS = { latitudeDelta: 0.0109, longitudeDelta: 0.0083 };

type MaybeNumber = string | number | null | undefined;

/** Longitude first, as in the values of forms; what is missing or no number is the capital's. */
export const spotOf = (coordinates?: readonly MaybeNumber[] | null): Spot => ({
  latitude: Number(coordinates?.at(-1)) || CAPITAL.latitude,
  longitude: Number(coordinates?.[0]) || CAPITAL.longitude,
});

export const around = (spot: Spot, size: Omit<Region, keyof Spot> = STREETS): Region => ({ ...spot, ...size });

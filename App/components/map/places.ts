import type { Region, Spot } from '@/platform/mapTypes';

/** The centre of the capital, used if an ad has no coordinates. */
export const CAPITAL: Spot = { latitude: 25.29257804724263, longitude: 51.53372163069293 };

/** Size of a map region, in degrees, that shows a few streets. */
export const STREETS = { latitudeDelta: 0.0109, longitudeDelta: 0.0083 };

type MaybeNumber = string | number | null | undefined;

/**
 * Converts `[longitude, latitude]`, as stored in forms, to map coordinates. Missing or invalid values are replaced by
 * those of the capital.
 */
export const spotOf = (coordinates?: readonly MaybeNumber[] | null): Spot => ({
  latitude: Number(coordinates?.at(-1)) || CAPITAL.latitude,
  longitude: Number(coordinates?.[0]) || CAPITAL.longitude,
});

export const around = (center: Spot, size: Omit<Region, keyof Spot> = STREETS): Region => ({ ...center, ...size });

import type { LatLng, MapRegion } from '@/platform/mapTypes';

/** The centre of Doha, shown on maps if an ad has no coordinates. */
export const CAPITAL_COORDINATES: LatLng = { latitude: 25.29257804724263, longitude: 51.53372163069293 };

/** Size of a map region, in degrees, that shows a few streets. */
export const STREET_SPAN = { latitudeDelta: 0.0109, longitudeDelta: 0.0083 };

type MaybeNumber = string | number | null | undefined;

/**
 * Converts `[longitude, latitude]`, as stored in forms, to map coordinates. Missing or invalid values are replaced by
 * `CAPITAL_COORDINATES`.
 */
export function toMapCoordinates(coordinates?: readonly MaybeNumber[] | null): LatLng {
  const [longitude, latitude] = coordinates ?? [];
  return {
    latitude: Number(latitude) || CAPITAL_COORDINATES.latitude,
    longitude: Number(longitude) || CAPITAL_COORDINATES.longitude,
  };
}

export const createMapRegion = (center: LatLng, size: Omit<MapRegion, keyof LatLng> = STREET_SPAN): MapRegion => ({
  ...center,
  ...size,
});

import type { Ref } from 'react';

export type LatLng = { latitude: number; longitude: number };
export type MapRegion = LatLng & { latitudeDelta: number; longitudeDelta: number };
export type MapHandle = { moveTo(region: MapRegion): void };

export type MarkerMapProps = {
  ref?: Ref<MapHandle>;
  start: MapRegion;
  /** The marker. Its tip is placed at the coordinates if `tip` is true, otherwise its centre. */
  pin?: LatLng & { title: string; tip?: boolean };
  zoomButtons?: boolean;
  onReady?: () => void;
  onTouch?: () => void;
  /** Called with the map's new centre after the user moved the map. */
  onMove?: (center: LatLng) => void;
};

import type { Ref } from 'react';

export type LatLng = { latitude: number; longitude: number };
export type MapRegion = LatLng & { latitudeDelta: number; longitudeDelta: number };
export type MapHandle = { moveTo(region: MapRegion): void };

export type MarkerMapProps = {
  ref?: Ref<MapHandle>;
  initialRegion: MapRegion;
  /** The marker. Its tip is placed at the coordinates if `isTipAnchored` is true, otherwise its centre. */
  pin?: LatLng & { title: string; isTipAnchored?: boolean };
  zoomButtons?: boolean;
  onReady?: () => void;
  onTouch?: () => void;
  /** Called with the map's new centre after the user moved the map. */
  onRegionChange?: (center: LatLng) => void;
};

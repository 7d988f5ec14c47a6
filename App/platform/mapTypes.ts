import type { Ref } from 'react';

export type Spot = { latitude: number; longitude: number };
export type Region = Spot & { latitudeDelta: number; longitudeDelta: number };
export type MapHandle = { moveTo(region: Region): void };

export type PlaceMapProps = {
  ref?: Ref<MapHandle>;
  start: Region;
  /** The marker. Its tip is placed at the coordinates if `tip` is set, otherwise its centre. */
  pin?: Spot & { title: string; tip?: boolean };
  zoomButtons?: boolean;
  onReady?: () => void;
  onTouch?: () => void;
  /** Called with the map's new centre after the user moved the map. */
  onMove?: (center: Spot) => void;
};

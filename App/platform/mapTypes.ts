import type { Ref } from 'react';

export type Spot = { latitude: number; longitude: number };
export type Region = Spot & { latitudeDelta: number; longitudeDelta: number };
export type MapHandle = { moveTo(region: Region): void };

export type PlaceMapProps = {
  ref?: Ref<MapHandle>;
  /** What it shows at first. */
  start: Region;
  /** A marker; `tip` says that it points at its place, where others lie over it. */
  pin?: Spot & { title: string; tip?: boolean };
  zoomButtons?: boolean;
  onReady?: () => void;
  onTouch?: () => void;
  /** The user has moved the map, and this is its middle now. */
  onMove?: (middle: Spot) => void;
};

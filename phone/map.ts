import { isIPhone } from './bundle';
import type { VirtualClock } from './clock';
import type { Point } from './layout';
import type { Surface, ViewNode } from './surface';

export type Coordinates = { latitude: number; longitude: number };
export type MapRegion = Coordinates & { latitudeDelta: number; longitudeDelta: number };
type Camera = { center?: Coordinates; zoom?: number };

const WORLD = { latitude: 0, longitude: 0, latitudeDelta: 180, longitudeDelta: 360 };

/**
 * Returns how many degrees of longitude fit into this width: at Google's zoom level 0, the world is 256 points wide.
 */
const getLongitudeDelta = (width: number, zoom: number) => (360 * width) / 256 / 2 ** zoom;

/** Returns the region that contains these points, with a margin around them. */
function getBoundingRegion(points: Coordinates[]): MapRegion {
  const getCenterAndSpan = (values: number[]) => {
    const [min, max] = [Math.min(...values), Math.max(...values)];
    const spanWithMargin = (max - min) * 1.2;
    return [(min + max) / 2, Math.max(0.005, spanWithMargin)] as const;
  };
  const [latitude, latitudeDelta] = getCenterAndSpan(points.map((point) => point.latitude));
  const [longitude, longitudeDelta] = getCenterAndSpan(points.map((point) => point.longitude));
  return { latitude, longitude, latitudeDelta, longitudeDelta };
}

function contains({ latitude, longitude, latitudeDelta, longitudeDelta }: MapRegion, point: Coordinates) {
  const isLatitudeInside = Math.abs(point.latitude - latitude) <= latitudeDelta / 2;
  const isLongitudeInside = Math.abs(point.longitude - longitude) <= longitudeDelta / 2;
  return isLatitudeInside && isLongitudeInside;
}

/** Native side of react-native-maps: keeps track of regions and markers, but draws no map. */
export function createMapsModule(clock: VirtualClock, surface: Surface) {
  const regions = new Map<number, MapRegion>();
  const regionOf = (tag: number) => regions.get(tag) ?? WORLD;
  /** The region that the app has set for each map. The user may have moved the map since then. */
  const requestedRegions = new Map<number, unknown>();
  const getLayout = (tag: number) => surface.getLayout(tag);
  const markersOf = (map: ViewNode) =>
    getLayout(map.tag).view!.children.flatMap((view) => {
      const { coordinate, identifier, title } = view.props;
      return view.kind === 'RNMapsMarker' && coordinate ? { view, coordinate, id: identifier ?? '', title } : [];
    });

  /** Moves the map, and reports that. Only Android reports whether the user has moved it (`isGesture`). */
  function changeRegion(
    map: ViewNode,
    changes: Partial<MapRegion>,
    { duration = 0, isGesture = false }: { duration?: number; isGesture?: boolean } = {},
  ) {
    // Real maps crash if a coordinate is not a number.
    if (!Object.values(changes).every(Number.isFinite)) throw new Error(`No map region: ${JSON.stringify(changes)}`);
    const emitRegionEvent = (event: string) =>
      surface.emit(map, event, { region: regionOf(map.tag), isGesture: isGesture && !isIPhone });
    clock.after(1, () => emitRegionEvent('topRegionChangeStart'));
    clock.after(1 + duration, () => {
      regions.set(map.tag, { ...regionOf(map.tag), ...changes });
      emitRegionEvent('topRegionChange');
      emitRegionEvent('topRegionChangeComplete');
    });
  }

  function moveCamera(map: ViewNode, camera: string, duration?: number) {
    const { center, zoom }: Camera = JSON.parse(camera);
    const changes: Partial<MapRegion> = { ...center };
    const { width } = getLayout(map.tag).box;
    if (zoom !== undefined && width > 0) {
      changes.longitudeDelta = getLongitudeDelta(width, zoom);
      changes.latitudeDelta = changes.longitudeDelta;
    }
    changeRegion(map, changes, { duration });
  }

  /** Tests can read and press the titles of the visible markers. */
  const getMarkerTexts = (map: ViewNode) =>
    markersOf(map).flatMap(({ view, coordinate, id, title }) => {
      if (!title || !contains(regionOf(map.tag), coordinate)) return [];
      const press = () => {
        const pressEvent = { action: 'marker-press', id, coordinate };
        surface.emit(view, 'topPress', pressEvent);
        surface.emit(map, 'topMarkerPress', pressEvent);
      };
      return { text: title, press };
    });

  surface.natives.RNMapsMapView = (map) => {
    const { initialRegion, region = initialRegion } = map.props;
    const isNew = !requestedRegions.has(map.tag);
    if (isNew) {
      map.place.parts = () => getMarkerTexts(map);
      clock.after(1, () => surface.emit(map, 'topMapReady'));
      clock.after(1, () => surface.emit(map, 'topMapLoaded'));
    }
    if (region && region !== requestedRegions.get(map.tag)) changeRegion(map, region);
    requestedRegions.set(map.tag, region);
  };

  Object.assign(surface.commands, {
    animateToRegion: (map: ViewNode, region: string, duration: number) =>
      changeRegion(map, JSON.parse(region), { duration }),
    setCamera: moveCamera,
    animateCamera: moveCamera,
    fitToCoordinates: (map: ViewNode, points: string) => changeRegion(map, getBoundingRegion(JSON.parse(points))),
    fitToElements: (map: ViewNode) =>
      changeRegion(map, getBoundingRegion(markersOf(map).map(({ coordinate }) => coordinate))),
    fitToSuppliedMarkers(map: ViewNode, ids: string) {
      const matchingMarkers = markersOf(map).filter(({ id }) => JSON.parse(ids).includes(id));
      changeRegion(map, getBoundingRegion(matchingMarkers.map(({ coordinate }) => coordinate)));
    },
  });

  const module = {
    async getCamera(tag: number) {
      const { latitude, longitude, longitudeDelta } = regionOf(tag);
      const deltaAtZoom0 = getLongitudeDelta(getLayout(tag).box.width, 0);
      const zoom = Math.log2(deltaAtZoom0 / longitudeDelta);
      return { center: { latitude, longitude }, zoom, heading: 0, pitch: 0 };
    },
    async getMapBoundaries(tag: number) {
      const { latitude, longitude, latitudeDelta, longitudeDelta } = regionOf(tag);
      return {
        northEast: { latitude: latitude + latitudeDelta / 2, longitude: longitude + longitudeDelta / 2 },
        southWest: { latitude: latitude - latitudeDelta / 2, longitude: longitude - longitudeDelta / 2 },
      };
    },
  };

  /** The user drags the map by this distance. */
  function drag(map: ViewNode, { x, y }: Point) {
    const { latitude, longitude, latitudeDelta, longitudeDelta } = regionOf(map.tag);
    const { width, height } = getLayout(map.tag).box;
    const newCenter = {
      latitude: latitude + (y / height) * latitudeDelta,
      longitude: longitude - (x / width) * longitudeDelta,
    };
    changeRegion(map, newCenter, { duration: 100, isGesture: true });
  }
  return { module, drag };
}

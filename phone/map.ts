import { isIPhone } from './bundle';
import type { Clock } from './clock';
import type { Point } from './layout';
import type { Surface, ViewNode } from './surface';

export type Spot = { latitude: number; longitude: number };
export type Region = Spot & { latitudeDelta: number; longitudeDelta: number };
type Camera = { center?: Spot; zoom?: number };

const WORLD = { latitude: 0, longitude: 0, latitudeDelta: 180, longitudeDelta: 360 };

/** How many degrees lie side by side: at Google's zoom 0 the world has 256 points. */
const degrees = (width: number, zoom: number) => (360 * width) / 256 / 2 ** zoom;

/** The smallest region with all of them, and some room around. */
function regionAround(spots: Spot[]): Region {
  const middle = (numbers: number[]) => {
    const [least, most] = [Math.min(...numbers), Math.max(...numbers)];
    return [(least + most) / 2, Math.max(0.005, (most - least) * 1.2)] as const;
  };
  const [latitude, latitudeDelta] = middle(spots.map((spot) => spot.latitude));
  const [longitude, longitudeDelta] = middle(spots.map((spot) => spot.longitude));
  return { latitude, longitude, latitudeDelta, longitudeDelta };
}

function isIn({ latitude, longitude, latitudeDelta, longitudeDelta }: Region, spot: Spot) {
  const away = [Math.abs(spot.latitude - latitude), Math.abs(spot.longitude - longitude)] as const;
  return away[0] <= latitudeDelta / 2 && away[1] <= longitudeDelta / 2;
}

/** The native side of react-native-maps: regions and markers without a picture. */
export function makeMaps(clock: Clock, surface: Surface) {
  const regions = new Map<number, Region>();
  const regionOf = (tag: number) => regions.get(tag) ?? WORLD;
  const asked = new Map<number, unknown>();
  const placeOf = (tag: number) => surface.placeOf(tag);
  const markersOf = (map: ViewNode) =>
    placeOf(map.tag).view!.children.flatMap((view) => {
      const { coordinate, identifier, title } = view.props;
      return view.kind === 'RNMapsMarker' && coordinate ? { view, coordinate, id: identifier ?? '', title } : [];
    });

  function move(map: ViewNode, news: Partial<Region>, duration = 0, isGesture = false) {
    const tell = (event: string) =>
      surface.emit(map, event, { region: regionOf(map.tag), isGesture: isGesture && !isIPhone });
    clock.after(1, () => tell('topRegionChangeStart'));
    clock.after(1 + duration, () => {
      regions.set(map.tag, { ...regionOf(map.tag), ...news });
      tell('topRegionChange');
      tell('topRegionChangeComplete');
    });
  }

  function look(map: ViewNode, camera: string, duration?: number) {
    const { center, zoom }: Camera = JSON.parse(camera);
    const delta = zoom === undefined ? undefined : degrees(placeOf(map.tag).box.width, zoom);
    move(map, { ...center, ...(delta && { latitudeDelta: delta, longitudeDelta: delta }) }, duration);
  }

  /** The titles of the markers in sight can be read and pressed. */
  const partsOf = (map: ViewNode) =>
    markersOf(map).flatMap(({ view, coordinate, id, title }) => {
      if (!title || !isIn(regionOf(map.tag), coordinate)) return [];
      const press = () => {
        const pressed = { action: 'marker-press', id, coordinate };
        surface.emit(view, 'topPress', pressed);
        surface.emit(map, 'topMarkerPress', pressed);
      };
      return { text: title, press };
    });

  surface.natives.RNMapsMapView = (map) => {
    const { initialRegion, region = initialRegion } = map.props;
    if (!asked.has(map.tag)) {
      map.place.parts = () => partsOf(map);
      clock.after(1, () => surface.emit(map, 'topMapReady'));
      clock.after(1, () => surface.emit(map, 'topMapLoaded'));
    }
    if (region && region !== asked.get(map.tag)) move(map, region);
    asked.set(map.tag, region);
  };

  Object.assign(surface.commands, {
    animateToRegion: (map: ViewNode, region: string, duration: number) => move(map, JSON.parse(region), duration),
    setCamera: look,
    animateCamera: look,
    fitToCoordinates: (map: ViewNode, spots: string) => move(map, regionAround(JSON.parse(spots))),
    fitToElements: (map: ViewNode) => move(map, regionAround(markersOf(map).map(({ coordinate }) => coordinate))),
    fitToSuppliedMarkers(map: ViewNode, ids: string) {
      const named = markersOf(map).filter(({ id }) => JSON.parse(ids).includes(id));
      move(map, regionAround(named.map(({ coordinate }) => coordinate)));
    },
  });

  const module = {
    async getCamera(tag: number) {
      const { latitude, longitude, longitudeDelta } = regionOf(tag);
      const zoom = Math.log2(degrees(placeOf(tag).box.width, 0) / longitudeDelta);
      return { center: { latitude, longitude }, zoom, heading: 0, pitch: 0 };
    },
    async getMapBoundaries(tag: number) {
      const { latitude, longitude, latitudeDelta, longitudeDelta } = regionOf(tag);
      const corner = (way: number) => ({
        latitude: latitude + (way * latitudeDelta) / 2,
        longitude: longitude + (way * longitudeDelta) / 2,
      });
      return { northEast: corner(1), southWest: corner(-1) };
    },
  };

  /** A finger moves the map by so many points. */
  function drag(map: ViewNode, { x, y }: Point) {
    const { latitude, longitude, latitudeDelta, longitudeDelta } = regionOf(map.tag);
    const { width, height } = placeOf(map.tag).box;
    const to = {
      latitude: latitude + (y / height) * latitudeDelta,
      longitude: longitude - (x / width) * longitudeDelta,
    };
    move(map, to, 100, true);
  }
  return { module, drag };
}

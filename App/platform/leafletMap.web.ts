import { Control, DivIcon, GridLayer, Map as LeafletMap, Marker, TileLayer } from 'leaflet';
import { t } from '@/i18n/translate';
import { layoutDirection } from './layoutDirection.web';
import type { LatLng, MapHandle, MapRegion } from './mapTypes';

const TILE_URL = 'https://tile.openstreetmap.org/{z}/{x}/{y}.png';
const ATTRIBUTION = '© <a href="https://www.openstreetmap.org/copyright" target="_blank">OpenStreetMap</a>';

/** The necessary rules of Leaflet's style sheet. If it were imported, Metro would load it with the first page. */
const STYLE_SHEET = `
.leaflet-container { overflow: hidden; touch-action: none; outline-offset: -2px; }
.leaflet-pane, .leaflet-layer, .leaflet-tile-container, .leaflet-tile, .leaflet-marker-icon { position: absolute; left: 0; top: 0; }
.leaflet-pane { z-index: 400; }
.leaflet-tile-pane { z-index: 200; }
.leaflet-marker-pane { z-index: 600; }
.leaflet-tile { box-sizing: border-box; user-select: none; visibility: hidden; }
.leaflet-tile-loaded { visibility: inherit; }
.leaflet-zoom-animated { transform-origin: 0 0; }
.leaflet-zoom-anim .leaflet-zoom-animated { transition: transform 0.25s cubic-bezier(0, 0, 0.25, 1); }
.leaflet-top, .leaflet-bottom { position: absolute; z-index: 1000; }
.leaflet-top { top: 0; }
.leaflet-bottom { bottom: 0; }
.leaflet-left { left: 0; }
.leaflet-right { right: 0; }
.leaflet-control-zoom { margin: 10px; }
.leaflet-control-zoom a { display: block; width: 40px; margin-bottom: 1px; font: 24px/40px sans-serif; text-align: center; text-decoration: none; }
.leaflet-control-attribution { padding: 2px 6px; font: 11px sans-serif; }
.leaflet-control a { color: inherit; }
.leaflet-control-zoom a, .leaflet-control-attribution { color: #333; background: rgb(255 255 255 / 85%); }
.dark-map .map-tiles { filter: invert(1) hue-rotate(180deg) brightness(0.9); }
.dark-map .leaflet-control-zoom a, .dark-map .leaflet-control-attribution { color: #ddd; background: rgb(30 30 30 / 85%); }
`;

const [startSide, endSide] = layoutDirection.isRTL ? (['right', 'left'] as const) : (['left', 'right'] as const);

/** A grid that is visible where map tiles are missing, for example while offline. */
function createGridLayer() {
  const createTile = () => {
    const tile = document.createElement('div');
    tile.style.border = 'solid currentColor';
    tile.style.borderWidth = '1px 0 0 1px';
    return tile;
  };
  return Object.assign(new GridLayer(), { createTile });
}

export class LeafletMarkerMap implements MapHandle {
  private readonly map: LeafletMap;
  private readonly resizeObserver: ResizeObserver;
  private marker?: Marker;
  private isTouched = false;

  constructor(container: HTMLElement, start: MapRegion, zoomButtons: boolean, onMove: (center: LatLng) => void) {
    if (!document.getElementById('map-rules')) {
      const styleElement = Object.assign(document.createElement('style'), {
        id: 'map-rules',
        textContent: STYLE_SHEET,
      });
      document.head.append(styleElement);
    }
    this.map = new LeafletMap(container, {
      attributionControl: false,
      zoomControl: false,
      // Zoom around the map's centre instead of the pointer, because the centre is the selected location.
      scrollWheelZoom: 'center',
      doubleClickZoom: 'center',
      touchZoom: 'center',
      minZoom: 2,
      maxZoom: 19,
    });
    this.map.addControl(new Control.Attribution({ prefix: false, position: `bottom${startSide}` }));
    const zoom = { zoomInTitle: t('spoken:zoomIn'), zoomOutTitle: t('spoken:zoomOut') };
    if (zoomButtons) this.map.addControl(new Control.Zoom({ ...zoom, position: `top${endSide}` }));
    this.moveTo(start);
    createGridLayer().addTo(this.map);
    new TileLayer(TILE_URL, { attribution: ATTRIBUTION, className: 'map-tiles' }).addTo(this.map);

    const touch = () => {
      this.isTouched = true;
    };
    container.addEventListener('pointerdown', touch);
    container.addEventListener('keydown', touch);
    this.map.on('moveend', () => {
      const { lat, lng } = this.map.getCenter();
      // Only report the user's moves, not those by `moveTo`.
      if (this.isTouched) onMove({ latitude: lat, longitude: lng });
    });
    this.resizeObserver = new ResizeObserver(() => this.map.invalidateSize({ animate: false }));
    this.resizeObserver.observe(container);
  }

  moveTo({ latitude, longitude, latitudeDelta, longitudeDelta }: MapRegion) {
    this.isTouched = false;
    const [latitudeOffset, longitudeOffset] = [latitudeDelta / 2, longitudeDelta / 2];
    const zoom = this.map.getBoundsZoom([
      [latitude - latitudeOffset, longitude - longitudeOffset],
      [latitude + latitudeOffset, longitude + longitudeOffset],
    ]);
    this.map.setView([latitude, longitude], zoom);
  }

  /** Uses `element` as the marker. Its point at `anchor`, in pixels from the top left, is placed at `coordinates`. */
  showMarker(element: HTMLElement, coordinates: LatLng | undefined, anchor: [x: number, y: number]) {
    this.marker?.remove();
    if (!coordinates) return;
    const icon = new DivIcon({ html: element, className: '', iconSize: undefined, iconAnchor: anchor });
    const { latitude, longitude } = coordinates;
    this.marker = new Marker([latitude, longitude], { icon, interactive: false, keyboard: false }).addTo(this.map);
  }

  remove() {
    this.resizeObserver.disconnect();
    this.map.remove();
  }
}

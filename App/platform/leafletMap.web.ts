import { Control, DivIcon, GridLayer, Map as LeafletMap, Marker, TileLayer } from 'leaflet';
import { t } from '@/i18n/translate';
import { direction } from './direction.web';
import type { MapHandle, Region, Spot } from './mapTypes';

const TILES = 'https://tile.openstreetmap.org/{z}/{x}/{y}.png';
const AUTHORS = '© <a href="https://www.openstreetmap.org/copyright" target="_blank">OpenStreetMap</a>';

/** What Leaflet needs of its own style sheet, which Metro would load with the first page. */
const RULES = `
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

const [near, far] = direction.isRTL ? (['right', 'left'] as const) : (['left', 'right'] as const);

/** Stands where no picture of the map comes. */
const grid = () =>
  Object.assign(new GridLayer(), {
    createTile() {
      const tile = document.createElement('div');
      tile.style.border = 'solid currentColor';
      tile.style.borderWidth = '1px 0 0 1px';
      return tile;
    },
  });

export class DrawnMap implements MapHandle {
  private readonly map: LeafletMap;
  private readonly watcher: ResizeObserver;
  private marker?: Marker;
  private isTouched = false;

  constructor(paper: HTMLElement, start: Region, zoomButtons: boolean, onMove: (middle: Spot) => void) {
    if (!document.getElementById('map-rules')) {
      const rules = Object.assign(document.createElement('style'), { id: 'map-rules', textContent: RULES });
      document.head.append(rules);
    }
    this.map = new LeafletMap(paper, {
      attributionControl: false,
      zoomControl: false,
      // What is aimed at stays in the middle.
      scrollWheelZoom: 'center',
      doubleClickZoom: 'center',
      touchZoom: 'center',
      minZoom: 2,
      maxZoom: 19,
    });
    this.map.addControl(new Control.Attribution({ prefix: false, position: `bottom${near}` }));
    const zoom = { zoomInTitle: t('spoken:zoomIn'), zoomOutTitle: t('spoken:zoomOut') };
    if (zoomButtons) this.map.addControl(new Control.Zoom({ ...zoom, position: `top${far}` }));
    this.moveTo(start);
    grid().addTo(this.map);
    new TileLayer(TILES, { attribution: AUTHORS, className: 'map-tiles' }).addTo(this.map);

    const touch = () => {
      this.isTouched = true;
    };
    paper.addEventListener('pointerdown', touch);
    paper.addEventListener('keydown', touch);
    this.map.on('moveend', () => {
      const { lat, lng } = this.map.getCenter();
      if (this.isTouched) onMove({ latitude: lat, longitude: lng });
    });
    this.watcher = new ResizeObserver(() => this.map.invalidateSize({ animate: false }));
    this.watcher.observe(paper);
  }

  moveTo({ latitude, longitude, latitudeDelta, longitudeDelta }: Region) {
    this.isTouched = false;
    const [up, across] = [latitudeDelta / 2, longitudeDelta / 2];
    const zoom = this.map.getBoundsZoom([
      [latitude - up, longitude - across],
      [latitude + up, longitude + across],
    ]);
    this.map.setView([latitude, longitude], zoom);
  }

  /** The element is the marker's picture; the place lies so far below its top left corner. */
  mark(element: HTMLElement, spot: Spot | undefined, corner: [x: number, y: number]) {
    this.marker?.remove();
    if (!spot) return;
    const icon = new DivIcon({ html: element, className: '', iconSize: undefined, iconAnchor: corner });
    const { latitude, longitude } = spot;
    this.marker = new Marker([latitude, longitude], { icon, interactive: false, keyboard: false }).addTo(this.map);
  }

  remove() {
    this.watcher.disconnect();
    this.map.remove();
  }
}

import type { BackdropName } from './backdrops';
import type { ColourRange } from './icons';

export interface PictureSubject {
  icon: string;
  /** The colours of the icon that can be changed. */
  paintableColours?: ColourRange;
  backdrops: readonly BackdropName[];
  /** Y coordinate of the object's bottom edge within the icon, which is 32 high. */
  bottomY?: number;
  /** Width in a picture that is 400 wide. */
  size?: number;
  colours?: readonly string[];
  /** Must not be mirrored, since it shows text, a screen or a clock. */
  neverMirrored?: true;
}

const ROAD_BACKDROPS: readonly BackdropName[] = ['street', 'desert', 'studio', 'coast'];

/** How to draw each kind of object. For names that aren't listed, the icon of that name is drawn in a studio. */
export const pictureSubjects: Record<string, PictureSubject> = {
  suv: {
    icon: 'sport-utility-vehicle',
    paintableColours: [222, 13],
    backdrops: ROAD_BACKDROPS,
    bottomY: 28,
    size: 265,
  },
  crossover: { icon: 'crossover', paintableColours: [352, 26], backdrops: ROAD_BACKDROPS, bottomY: 26.6, size: 280 },
  saloon: { icon: 'saloon', paintableColours: [352, 26], backdrops: ROAD_BACKDROPS, bottomY: 26.3, size: 285 },
  pickup: { icon: 'pickup-truck', paintableColours: [348, 26], backdrops: ROAD_BACKDROPS, bottomY: 27, size: 275 },
  sports: { icon: 'sports', paintableColours: [352, 26], backdrops: ROAD_BACKDROPS, bottomY: 26.4, size: 290 },
  van: { icon: 'minibus', paintableColours: [263, 14], backdrops: ROAD_BACKDROPS, bottomY: 28, size: 265 },
  compact: { icon: 'automobile', paintableColours: [348, 26], backdrops: ROAD_BACKDROPS, bottomY: 27.5, size: 250 },
  motorcycle: { icon: 'motorcycle', paintableColours: [350, 26], backdrops: ROAD_BACKDROPS, bottomY: 28, size: 240 },
  scooter: { icon: 'motor-scooter', paintableColours: [345, 26], backdrops: ROAD_BACKDROPS, bottomY: 28, size: 220 },
  truck: { icon: 'delivery-truck', backdrops: ROAD_BACKDROPS, bottomY: 28, size: 265 },
  tractor: { icon: 'tractor', backdrops: ['desert', 'street'], bottomY: 29, size: 250 },
  bus: { icon: 'bus', backdrops: ROAD_BACKDROPS, bottomY: 28, size: 270 },
  caravan: { icon: 'caravan', backdrops: ['desert', 'coast'], bottomY: 26.5, size: 270 },
  speedboat: { icon: 'speedboat', backdrops: ['sea'], bottomY: 31, size: 260 },
  sailboat: { icon: 'motor-boat', backdrops: ['sea'], bottomY: 31, size: 265 },
  canoe: { icon: 'canoe', backdrops: ['sea'], bottomY: 31, size: 260 },
  jetski: { icon: 'jetski', paintableColours: [352, 26], backdrops: ['sea'], bottomY: 30, size: 260 },
  phone: {
    icon: 'phone',
    neverMirrored: true,
    paintableColours: [352, 26],
    backdrops: ['studio', 'table'],
    bottomY: 30,
    colours: ['black', 'silver', 'blue', 'purple', 'beige', 'green'],
  },
  tablet: { icon: 'tablet', neverMirrored: true, backdrops: ['studio', 'table'], bottomY: 26, size: 250 },
  camel: { icon: 'camel', backdrops: ['desert'], bottomY: 31 },
  'two-hump-camel': { icon: 'two-hump-camel', backdrops: ['desert'], bottomY: 31 },
  horse: { icon: 'horse', backdrops: ['desert', 'garden'], bottomY: 31 },
  ewe: { icon: 'ewe', backdrops: ['garden', 'desert'], bottomY: 30 },
  dog: { icon: 'dog', backdrops: ['garden', 'studio'], bottomY: 30 },
  cat: { icon: 'cat', backdrops: ['room', 'studio'], bottomY: 30 },
  camping: { icon: 'tent', backdrops: ['desert'], bottomY: 30 },
  'umbrella-on-ground': { icon: 'umbrella-on-ground', backdrops: ['garden', 'sea'], bottomY: 30 },
  plate: { icon: 'plate', backdrops: ['studio', 'table'], bottomY: 23, neverMirrored: true },
  watch: {
    icon: 'watch',
    paintableColours: [225, 25],
    backdrops: ['studio', 'table'],
    neverMirrored: true,
    colours: ['beige', 'black'],
  },
  keyboard: { icon: 'keyboard', backdrops: ['table'], neverMirrored: true },
  tv: { icon: 'tv', backdrops: ['room'], bottomY: 28, neverMirrored: true },
  bed: { icon: 'bed', paintableColours: [228, 24], backdrops: ['room'], size: 250, colours: ['', 'green', 'grey'] },
  chair: { icon: 'chair', backdrops: ['room'] },
  mirror: { icon: 'mirror', backdrops: ['room'] },
  armchair: { icon: 'armchair', paintableColours: [352, 26], backdrops: ['room'] },
  'dining-table': { icon: 'dining-table', backdrops: ['room'], bottomY: 28.5, size: 260 },
  'coffee-machine': { icon: 'coffee-machine', backdrops: ['table'], bottomY: 29 },
  stroller: { icon: 'stroller', paintableColours: [352, 26], backdrops: ['garden', 'plaza'], bottomY: 29.4 },
  dumbbells: { icon: 'dumbbells', backdrops: ['room', 'studio'], bottomY: 29 },
  'cool-box': { icon: 'cool-box', backdrops: ['desert', 'garden'], bottomY: 29.3 },
  'game-console': { icon: 'game-console', backdrops: ['table', 'studio'], bottomY: 24, size: 250, neverMirrored: true },
  smartwatch: {
    icon: 'smartwatch',
    paintableColours: [352, 26],
    backdrops: ['studio', 'table'],
    neverMirrored: true,
    colours: ['black', 'orange', 'blue', 'white'],
  },
  earbuds: { icon: 'earbuds', backdrops: ['table', 'studio'], bottomY: 29 },
  abaya: { icon: 'abaya', backdrops: ['plain'], bottomY: 29.5, size: 260 },
  dress: { icon: 'dress', paintableColours: [215, 30], backdrops: ['studio', 'plain'], bottomY: 30 },
  oud: { icon: 'oud', backdrops: ['studio', 'room'], bottomY: 28 },
  rug: { icon: 'rug', backdrops: ['room'], bottomY: 25, size: 270 },
  washer: { icon: 'washer', backdrops: ['room'] },
  vacuum: { icon: 'vacuum', backdrops: ['room'], bottomY: 28 },
  'couch-and-lamp': {
    icon: 'couch-and-lamp',
    paintableColours: [228, 24, 'flat'],
    backdrops: ['room'],
    size: 250,
    colours: ['grey', '', 'green'],
  },
  'potted-plant': { icon: 'potted-plant', backdrops: ['room'] },
  'file-cabinet': { icon: 'file-cabinet', backdrops: ['room'] },
};

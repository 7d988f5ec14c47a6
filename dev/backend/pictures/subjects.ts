import type { BackdropName } from './backdrops';
import type { ColourRange } from './icons';

export interface PictureSubject {
  icon: string;
  /** The colours of the icon that can be changed. */
  own?: ColourRange;
  stages: readonly BackdropName[];
  /** Y coordinate of the object's bottom edge within the icon, which is 32 high. */
  foot?: number;
  /** Width in a picture that is 400 wide. */
  size?: number;
  paints?: readonly string[];
  /** Must not be mirrored, since it shows text, a screen or a clock. */
  oneWay?: true;
}

const ROAD_BACKDROPS: readonly BackdropName[] = ['street', 'desert', 'studio', 'coast'];

/** How to draw each kind of object. For names that aren't listed, the icon of that name is drawn in a studio. */
export const pictureSubjects: Record<string, PictureSubject> = {
  suv: { icon: 'sport-utility-vehicle', own: [222, 13], stages: ROAD_BACKDROPS, foot: 28, size: 265 },
  crossover: { icon: 'crossover', own: [352, 26], stages: ROAD_BACKDROPS, foot: 26.6, size: 280 },
  saloon: { icon: 'saloon', own: [352, 26], stages: ROAD_BACKDROPS, foot: 26.3, size: 285 },
  pickup: { icon: 'pickup-truck', own: [348, 26], stages: ROAD_BACKDROPS, foot: 27, size: 275 },
  sports: { icon: 'sports', own: [352, 26], stages: ROAD_BACKDROPS, foot: 26.4, size: 290 },
  van: { icon: 'minibus', own: [263, 14], stages: ROAD_BACKDROPS, foot: 28, size: 265 },
  compact: { icon: 'automobile', own: [348, 26], stages: ROAD_BACKDROPS, foot: 27.5, size: 250 },
  motorcycle: { icon: 'motorcycle', own: [350, 26], stages: ROAD_BACKDROPS, foot: 28, size: 240 },
  scooter: { icon: 'motor-scooter', own: [345, 26], stages: ROAD_BACKDROPS, foot: 28, size: 220 },
  truck: { icon: 'delivery-truck', stages: ROAD_BACKDROPS, foot: 28, size: 265 },
  tractor: { icon: 'tractor', stages: ['desert', 'street'], foot: 29, size: 250 },
  bus: { icon: 'bus', stages: ROAD_BACKDROPS, foot: 28, size: 270 },
  caravan: { icon: 'caravan', stages: ['desert', 'coast'], foot: 26.5, size: 270 },
  speedboat: { icon: 'speedboat', stages: ['sea'], foot: 31, size: 260 },
  sailboat: { icon: 'motor-boat', stages: ['sea'], foot: 31, size: 265 },
  canoe: { icon: 'canoe', stages: ['sea'], foot: 31, size: 260 },
  jetski: { icon: 'jetski', own: [352, 26], stages: ['sea'], foot: 30, size: 260 },
  phone: {
    icon: 'phone',
    oneWay: true,
    own: [352, 26],
    stages: ['studio', 'table'],
    foot: 30,
    paints: ['black', 'silver', 'blue', 'purple', 'beige', 'green'],
  },
  tablet: { icon: 'tablet', oneWay: true, stages: ['studio', 'table'], foot: 26, size: 250 },
  camel: { icon: 'camel', stages: ['desert'], foot: 31 },
  'two-hump-camel': { icon: 'two-hump-camel', stages: ['desert'], foot: 31 },
  horse: { icon: 'horse', stages: ['desert', 'garden'], foot: 31 },
  ewe: { icon: 'ewe', stages: ['garden', 'desert'], foot: 30 },
  dog: { icon: 'dog', stages: ['garden', 'studio'], foot: 30 },
  cat: { icon: 'cat', stages: ['room', 'studio'], foot: 30 },
  camping: { icon: 'tent', stages: ['desert'], foot: 30 },
  'umbrella-on-ground': { icon: 'umbrella-on-ground', stages: ['garden', 'sea'], foot: 30 },
  plate: { icon: 'plate', stages: ['studio', 'table'], foot: 23, oneWay: true },
  watch: { icon: 'watch', own: [225, 25], stages: ['studio', 'table'], oneWay: true, paints: ['beige', 'black'] },
  keyboard: { icon: 'keyboard', stages: ['table'], oneWay: true },
  tv: { icon: 'tv', stages: ['room'], foot: 28, oneWay: true },
  bed: { icon: 'bed', own: [228, 24], stages: ['room'], size: 250, paints: ['', 'green', 'grey'] },
  chair: { icon: 'chair', stages: ['room'] },
  mirror: { icon: 'mirror', stages: ['room'] },
  armchair: { icon: 'armchair', own: [352, 26], stages: ['room'] },
  'dining-table': { icon: 'dining-table', stages: ['room'], foot: 28.5, size: 260 },
  'coffee-machine': { icon: 'coffee-machine', stages: ['table'], foot: 29 },
  stroller: { icon: 'stroller', own: [352, 26], stages: ['garden', 'plaza'], foot: 29.4 },
  dumbbells: { icon: 'dumbbells', stages: ['room', 'studio'], foot: 29 },
  'cool-box': { icon: 'cool-box', stages: ['desert', 'garden'], foot: 29.3 },
  'game-console': { icon: 'game-console', stages: ['table', 'studio'], foot: 24, size: 250, oneWay: true },
  smartwatch: {
    icon: 'smartwatch',
    own: [352, 26],
    stages: ['studio', 'table'],
    oneWay: true,
    paints: ['black', 'orange', 'blue', 'white'],
  },
  earbuds: { icon: 'earbuds', stages: ['table', 'studio'], foot: 29 },
  abaya: { icon: 'abaya', stages: ['plain'], foot: 29.5, size: 260 },
  dress: { icon: 'dress', own: [215, 30], stages: ['studio', 'plain'], foot: 30 },
  oud: { icon: 'oud', stages: ['studio', 'room'], foot: 28 },
  rug: { icon: 'rug', stages: ['room'], foot: 25, size: 270 },
  washer: { icon: 'washer', stages: ['room'] },
  vacuum: { icon: 'vacuum', stages: ['room'], foot: 28 },
  'couch-and-lamp': {
    icon: 'couch-and-lamp',
    own: [228, 24, 'flat'],
    stages: ['room'],
    size: 250,
    paints: ['grey', '', 'green'],
  },
  'potted-plant': { icon: 'potted-plant', stages: ['room'] },
  'file-cabinet': { icon: 'file-cabinet', stages: ['room'] },
};

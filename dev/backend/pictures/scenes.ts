/** Pictures of more than one thing: homes and their rooms, people, logos, banners. */
import { Dice } from '../data/dice';
import { storefront, tower, villa, warehouse } from './buildings';
import { drawingOf } from './icons';
import { place } from './place';
import { drawStage, ground } from './stages';

type Scene = (dice: Dice, name: string) => string;

const palm = (x: number, size: number, y = ground + 6) => place({ icon: 'palm-tree', x, y, size, foot: 31 });
const onWall = (icon: string, x: number, y: number, size: number) =>
  place({ icon, x, y, size, foot: 30, shadow: false });
const mat = (x: number, y: number, wide: number, colour: string) =>
  `<ellipse cx="${x}" cy="${y}" rx="${wide}" ry="${wide * 0.14}" fill="${colour}" fill-opacity=".8"/><ellipse cx="${x}" cy="${y}" rx="${wide * 0.88}" ry="${wide * 0.11}" fill="none" stroke="#fff" stroke-opacity=".6" stroke-width="2"/>`;
const soft = ['#c9d8ee', '#efc9b8', '#cfe0c3', '#e4d3ec', '#f0dfae'] as const;

/** A window with the bay behind it. */
const view = (x: number, y: number, wide: number, high: number) =>
  `<defs><linearGradient id="out" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#9ed4f7"/><stop offset=".62" stop-color="#e3f4fd"/><stop offset=".63" stop-color="#5fb4d9"/><stop offset="1" stop-color="#8bd3df"/></linearGradient></defs><rect x="${x}" y="${y}" width="${wide}" height="${high}" rx="4" fill="url(#out)"/><g fill="#8aa6c9" fill-opacity=".6"><rect x="${x + wide * 0.1}" y="${y + high * 0.36}" width="9" height="${high * 0.27}"/><rect x="${x + wide * 0.2}" y="${y + high * 0.26}" width="11" height="${high * 0.37}"/><rect x="${x + wide * 0.66}" y="${y + high * 0.32}" width="10" height="${high * 0.31}"/><rect x="${x + wide * 0.78}" y="${y + high * 0.42}" width="12" height="${high * 0.21}"/></g><path stroke="#fff" stroke-width="5" d="M${x + wide / 2} ${y}v${high}"/><rect x="${x}" y="${y}" width="${wide}" height="${high}" rx="4" fill="none" stroke="#fff" stroke-width="7"/>`;

const table = (x: number, y: number, wide: number, colour = '#a8703f') =>
  `<rect x="${x - wide / 2}" y="${y - 62}" width="${wide}" height="9" rx="3" fill="${colour}"/><path stroke="${colour}" stroke-width="7" stroke-linecap="round" d="M${x - wide / 2 + 12} ${y - 54}v52M${x + wide / 2 - 12} ${y - 54}v52"/>`;

const cupboards = (y: number, high: number, colour: string, edge: string) =>
  Array.from({ length: 6 }, (_, at) => {
    const x = 18 + at * 61;
    return `<rect x="${x}" y="${y}" width="59" height="${high}" rx="3" fill="${colour}"/><rect x="${x + 24}" y="${y + 8}" width="12" height="3" rx="1.500" fill="${edge}"/>`;
  }).join('');

const people = [
  'man-medium-light',
  'woman-medium',
  'man-beard-medium',
  'woman-with-headscarf-medium-light',
  'man-medium-dark',
  'woman-medium-light',
  'man-beard-medium-light',
  'woman-with-headscarf-medium',
  'man-curly-hair-medium',
  'woman-curly-hair-medium-dark',
] as const;

const scenes: Record<string, Scene> = {
  tower: (dice) =>
    drawStage(dice.pick(['coast', 'street']), dice) +
    tower(dice, 96, ground - 18, 84, dice.whole(5, 7)) +
    tower(dice, 220, ground, 118, dice.whole(9, 11)) +
    palm(332, 96) +
    palm(40, 78),
  block: (dice) => drawStage('street', dice) + tower(dice, 205, ground, 236, 7) + palm(54, 92) + palm(360, 84),
  office: (dice) =>
    drawStage('street', dice) +
    tower(dice, 300, ground - 16, 84, 6, true) +
    tower(dice, 172, ground, 138, 10, true) +
    palm(62, 84),
  villa: (dice) =>
    drawStage(dice.pick(['garden', 'street', 'desert']), dice) +
    villa(dice, 205, ground, 1.06) +
    palm(44, 120) +
    palm(362, 104),
  hotel: (dice) =>
    drawStage('coast', dice) +
    place({ icon: 'hotel', x: 200, y: ground, size: 214, foot: 31 }) +
    palm(52, 108) +
    palm(350, 104),
  shop: (dice) =>
    drawStage('street', dice) +
    storefront(dice, 200, ground, drawingOf(dice.pick(['shopping-bags', 'handbag', 'shopping-cart']))),
  cafe: (dice) =>
    drawStage('street', dice) +
    storefront(dice, 200, ground, drawingOf('hot-beverage')) +
    place({ icon: 'potted-plant', x: 356, y: ground + 8, size: 62 }),
  showroom: (dice) =>
    drawStage('street', dice) +
    storefront(dice, 200, ground - 22, drawingOf('key')) +
    place({
      icon: 'saloon',
      x: 128,
      y: ground + 26,
      size: 150,
      foot: 26.3,
      hue: 352,
      paint: dice.pick(['white', 'blue', 'grey']),
    }) +
    place({
      icon: 'sport-utility-vehicle',
      x: 288,
      y: ground + 28,
      size: 140,
      foot: 28,
      hue: 212,
      paint: dice.pick(['white', 'black', 'beige']),
    }),
  warehouse: (dice) => drawStage('street', dice) + warehouse(dice, 200, ground),
  land: (dice) =>
    `${drawStage('desert', dice)}<path d="M70 ${ground - 22} 330 ${ground - 30} 380 ${ground + 34} 20 ${ground + 40}z" fill="#fff" fill-opacity=".35" stroke="#fff" stroke-width="4" stroke-dasharray="12 8"/>${place({ icon: 'round-pushpin', x: 200, y: ground + 4, size: 74 })}`,
  living: (dice) =>
    drawStage('room', dice) +
    view(46, 40, 120, 104) +
    onWall('framed-picture', 262, 128, 66) +
    mat(206, 262, 150, dice.pick(soft)) +
    place({
      icon: 'couch-and-lamp',
      x: 218,
      y: 250,
      size: 186,
      foot: 31,
      hue: 215,
      paint: dice.pick(['', 'grey', 'green', 'beige', 'orange']),
    }) +
    place({ icon: 'potted-plant', x: 66, y: 250, size: 84 }),
  bedroom: (dice) =>
    drawStage('room', dice) +
    view(252, 40, 108, 96) +
    onWall('framed-picture', 142, 118, 60) +
    mat(190, 266, 160, dice.pick(soft)) +
    place({
      icon: 'bed',
      x: 182,
      y: 254,
      size: 214,
      foot: 30,
      hue: 215,
      paint: dice.pick(['', 'green', 'red', 'grey']),
    }) +
    place({ icon: 'potted-plant', x: 344, y: 250, size: 76 }),
  kitchen: (dice) => {
    const [front, edge] = dice.pick([
      ['#ffffff', '#b9bdd0'],
      ['#7fa08f', '#e9dcc0'],
      ['#5f7392', '#dfe4ee'],
      ['#e9c9a6', '#9c6f45'],
    ] as const);
    return `${drawStage('room', dice)}${cupboards(34, 50, front, edge)}${cupboards(186, 74, front, edge)}<rect x="10" y="176" width="382" height="13" rx="4" fill="#e8e4dc"/><rect x="10" y="186" width="382" height="3" fill="#2b2438" fill-opacity=".15"/>${onWall('teapot', 84, 178, 48)}${onWall('shallow-pan-of-food', 196, 178, 62)}${onWall('potted-plant', 336, 178, 58)}${onWall('bowl-with-spoon', 272, 178, 40)}`;
  },
  bathroom: (dice) => {
    const tiles =
      Array.from({ length: 9 }, (_, at) => `M${at * 50} 0v204`).join('') +
      Array.from({ length: 5 }, (_, at) => `M0 ${at * 46}h400`).join('');
    return `${drawStage('room', dice)}<path stroke="#fff" stroke-opacity=".7" stroke-width="2.500" d="${tiles}"/>${onWall('mirror', 318, 142, 96)}${place({ icon: 'bathtub', x: 160, y: 256, size: 206, foot: 30 })}${place({ icon: 'potted-plant', x: 330, y: 256, size: 84 })}`;
  },
  garden: (dice) =>
    drawStage('garden', dice) +
    palm(70, 150, 236) +
    place({ icon: 'umbrella-on-ground', x: 250, y: 262, size: 150, foot: 30 }) +
    place({ icon: 'tulip', x: 350, y: 262, size: 50 }) +
    place({ icon: 'hibiscus', x: 130, y: 272, size: 36 }),
  desk: (dice) =>
    drawStage('room', dice) +
    view(40, 36, 140, 100) +
    onWall('framed-picture', 300, 122, 62) +
    place({ icon: 'seat', x: 102, y: 262, size: 110, foot: 30 }) +
    table(236, 262, 210) +
    onWall('desktop-computer', 236, 202, 92) +
    onWall('potted-plant', 316, 202, 42),
  emptyhall: (dice) =>
    `${drawStage('studio', dice)}<path d="M0 0 86 62v122L0 262zM400 0l-86 62v122l86 78z" fill="#2b2438" fill-opacity=".07"/><path d="M0 300 86 184h228l86 116z" fill="#2b2438" fill-opacity=".08"/>${view(128, 78, 144, 84)}<path stroke="#fff" stroke-width="5" stroke-linecap="round" d="M120 26h60M220 26h60M140 46h40M220 46h40"/>`,
  face: (dice) =>
    drawStage('plain', dice) + place({ icon: dice.pick(people), x: 200, y: 300, size: 276, foot: 31, shadow: false }),
  logo: (dice, name) => {
    const [from, to] = dice.pick([
      ['#fff4e2', '#ffdca6'],
      ['#e5f6f3', '#b3e2da'],
      ['#e9effe', '#bccdf8'],
      ['#fbe9f1', '#f3bfd6'],
      ['#f0ecfb', '#cfc3f1'],
    ] as const);
    const icon = name.slice('logo-'.length) || 'gem-stone';
    return `<defs><linearGradient id="card" x1="0" y1="0" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs><rect x="-100" y="-100" width="600" height="500" fill="url(#card)"/><circle cx="200" cy="150" r="112" fill="#fff" fill-opacity=".75"/>${onWall(icon, 200, 222, 154)}`;
  },
  /** Four times as wide as high: only the middle of the picture shows. */
  banner: () =>
    `<defs><linearGradient id="card" x1="0" y1="0" x2="1" y2="0"><stop stop-color="#6a2c91"/><stop offset="1" stop-color="#e2557a"/></linearGradient></defs><rect x="-100" width="600" height="300" fill="url(#card)"/><circle cx="330" cy="150" r="80" fill="#fff" fill-opacity=".12"/><circle cx="60" cy="190" r="56" fill="#fff" fill-opacity=".1"/>${onWall('wrapped-gift', 330, 188, 76)}${onWall('phone', 268, 190, 66)}${onWall('party-popper', 52, 184, 60)}<text x="96" y="146" font-family="Arial, sans-serif" font-weight="700" font-size="20" fill="#fff">Post and win</text><text x="96" y="166" font-family="Arial, sans-serif" font-size="12" fill="#fff">A new phone every month</text>`,
};

/** The scene of that name, if there is one: "logo-eagle" is a "logo". */
export function drawScene(name: string, seed: string, view: number): string | undefined {
  const scene = Object.hasOwn(scenes, name) ? scenes[name] : name.startsWith('logo-') ? scenes.logo : undefined;
  return scene?.(new Dice(`${name}/${seed}/${view}`), name);
}

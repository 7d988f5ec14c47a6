import type { SeededRandom } from '../data/seededRandom';

export const width = 400;
export const height = 300;
/** Y coordinate of the ground on which objects stand. */
export const GROUND_Y = 244;

const gradient = (id: string, ...stops: string[]) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stops.map((colour, index) => `<stop offset="${index / (stops.length - 1)}" stop-color="${colour}"/>`).join('')}</linearGradient>`;

/** Fills the whole width from `y` down with the gradient `id`. Later shapes cover the lower part. */
const fillFrom = (id: string, y = 0) =>
  `<rect x="-100" y="${y}" width="600" height="${height + 100}" fill="url(#${id})"/>`;

/** Colours of the upper wall, lower wall and floor. */
const WALL_COLOURS = [
  ['#f7efe3', '#ecdcc4', '#dcc7a6'],
  ['#e6f1f0', '#cfe4e1', '#b4d1cd'],
  ['#e8eefb', '#d3def4', '#bccbe8'],
  ['#f3ebf7', '#e3d5ec', '#cfbddd'],
  ['#fdeee6', '#f8d9c8', '#eabfa8'],
  ['#eef0f3', '#dde1e8', '#c6ccd7'],
  ['#fbf5dc', '#f2e6b4', '#e0cf8d'],
  ['#eaf4e4', '#d5e8ca', '#bbd5ac'],
] as const;

const SKY_COLOURS = [
  ['#8fc9f4', '#d9effc'],
  ['#ffd9a8', '#ffeeda'],
  ['#a5b8f0', '#fbe1e4'],
  ['#7fd0e0', '#e4f7f3'],
] as const;

/**
 * Picks by variant, or at random without one. The random number is always drawn, so that the rest of the picture stays
 * the same.
 */
function pickColours<T>(list: readonly T[], dice: SeededRandom, variant?: number): T {
  const random = dice.pick(list);
  return variant === undefined ? random : (list[variant % list.length] ?? random);
}

const drawSun = (dice: SeededRandom, colour: string) =>
  `<circle cx="${dice.integer(60, 340)}" cy="${dice.integer(46, 90)}" r="${dice.integer(18, 30)}" fill="${colour}" fill-opacity=".85"/>`;

function drawSkyline(dice: SeededRandom, colour: string, groundY: number) {
  let x = -60;
  let towers = '';
  while (x < 460) {
    const towerWidth = dice.integer(18, 42);
    const towerHeight = dice.integer(30, 105);
    const hasDome = dice.chance(0.3);
    towers += hasDome
      ? `<path d="M${x} ${groundY}v${-towerHeight}q${towerWidth / 2} ${-towerWidth * 0.9} ${towerWidth} 0v${towerHeight}z"/>`
      : `<rect x="${x}" y="${groundY - towerHeight}" width="${towerWidth}" height="${towerHeight}" rx="3"/>`;
    x += towerWidth + dice.integer(2, 16);
  }
  return `<g fill="${colour}" fill-opacity=".5">${towers}</g>`;
}

const backdrops = {
  studio(dice: SeededRandom, variant?: number) {
    const [top, wall, floor] = pickColours(WALL_COLOURS, dice, variant);
    return [
      `<defs>${gradient('wall', top, wall)}${gradient('floor', floor, wall)}<radialGradient id="light"><stop stop-color="#fff" stop-opacity=".85"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient></defs>`,
      fillFrom('wall'),
      // Light on the wall.
      `<circle cx="200" cy="120" r="190" fill="url(#light)"/>`,
      fillFrom('floor', 206),
    ].join('');
  },
  table(dice: SeededRandom, variant?: number) {
    const [top, wall] = pickColours(WALL_COLOURS, dice, variant);
    return [
      `<defs>${gradient('wall', wall, top)}${gradient('floor', '#d9a878', '#b98253')}</defs>`,
      fillFrom('wall'),
      fillFrom('floor', 196),
      // Gaps between the boards of the table.
      `<g stroke="#8f5f38" stroke-opacity=".22" stroke-width="2"><path d="M-100 222h600M-100 256h600M-100 292h600"/></g>`,
    ].join('');
  },
  room(dice: SeededRandom, variant?: number) {
    const [top, wall] = pickColours(WALL_COLOURS, dice, variant);
    return [
      `<defs>${gradient('wall', top, wall)}${gradient('floor', '#e3bf97', '#c99a6b')}</defs>`,
      fillFrom('wall'),
      // Skirting board.
      `<path fill="#fff" fill-opacity=".55" d="M-100 192h600v12h-600z"/>`,
      fillFrom('floor', 204),
      // Gaps between the floorboards.
      `<g stroke="#9a6a40" stroke-opacity=".18" stroke-width="2"><path d="M-100 230h600M-100 264h600M60 204v26M180 230v34M300 204v26M110 264v40M250 264v40"/></g>`,
    ].join('');
  },
  street(dice: SeededRandom, variant?: number) {
    const [top, horizon] = pickColours(SKY_COLOURS, dice, variant);
    return [
      `<defs>${gradient('sky', top, horizon)}${gradient('road', '#8b90a0', '#6d7282')}</defs>`,
      fillFrom('sky'),
      drawSkyline(dice, '#7d93bd', 200),
      // Pavement with its kerb.
      `<rect x="-100" y="196" width="600" height="20" fill="#cfd3dc"/><rect x="-100" y="213" width="600" height="3" fill="#aab0bd"/>`,
      fillFrom('road', 216),
      // Lane marking.
      `<path stroke="#fff" stroke-opacity=".75" stroke-width="5" stroke-dasharray="46 34" d="M-100 280h600"/>`,
    ].join('');
  },
  plaza(dice: SeededRandom, variant?: number) {
    const [top, horizon] = pickColours(SKY_COLOURS, dice, variant);
    return [
      `<defs>${gradient('sky', top, horizon)}${gradient('paving', '#ece5d8', '#d2c7b2')}</defs>`,
      fillFrom('sky'),
      drawSkyline(dice, '#8aa0c6', 206),
      // Lawn.
      `<rect x="-100" y="198" width="600" height="14" fill="#8fbf78"/>`,
      fillFrom('paving', 210),
      // Gaps between the paving stones.
      `<path stroke="#fff" stroke-opacity=".5" stroke-width="2" d="M-100 236h600M-100 268h600M40 210l-60 90M160 210l-20 90M240 210l20 90M360 210l60 90"/>`,
    ].join('');
  },
  desert(dice: SeededRandom, variant?: number) {
    const [blue, orange, pink] = SKY_COLOURS;
    const [top, horizon] = pickColours([blue, orange, pink], dice, variant);
    const duneX = dice.integer(60, 340);
    return [
      `<defs>${gradient('sky', top, horizon)}${gradient('far', '#f2cf9b', '#e3b071')}${gradient('near', '#eec083', '#d39a58')}</defs>`,
      fillFrom('sky'),
      drawSun(dice, '#fff6d8'),
      // Two rows of dunes.
      `<path fill="url(#far)" d="M-100 200Q${duneX - 120} 150 ${duneX} 142Q${duneX + 90} 168 500 186V400H-100z"/>`,
      `<path fill="url(#near)" d="M-100 214Q80 ${dice.integer(186, 204)} 220 212T500 206V400H-100z"/>`,
    ].join('');
  },
  coast(dice: SeededRandom, variant?: number) {
    const [top, horizon] = pickColours(SKY_COLOURS, dice, variant);
    return [
      `<defs>${gradient('sky', top, horizon)}${gradient('sea', '#56b3d6', '#8bd3df')}${gradient('road', '#e6dcc9', '#cdbfa5')}</defs>`,
      fillFrom('sky'),
      drawSkyline(dice, '#8aa6c9', 168),
      fillFrom('sea', 166),
      fillFrom('road', 204),
      // Wall along the sea.
      `<path fill="#fff" fill-opacity=".7" d="M-100 200h600v5h-600z"/>`,
    ].join('');
  },
  sea(dice: SeededRandom, variant?: number) {
    const [top, horizon] = pickColours(SKY_COLOURS, dice, variant);
    return [
      `<defs>${gradient('sky', top, horizon)}${gradient('sea', '#6cc3ee', '#2f80d6')}</defs>`,
      fillFrom('sky'),
      drawSun(dice, '#fff6d8'),
      drawSkyline(dice, '#8aa6c9', 178),
      fillFrom('sea', 176),
      // Waves.
      `<g stroke="#fff" stroke-opacity=".35" stroke-width="3" stroke-linecap="round"><path d="M20 200h50M300 194h44M150 268h60M330 262h40M40 282h36"/></g>`,
    ].join('');
  },
  garden(dice: SeededRandom, variant?: number) {
    const [top, horizon] = pickColours(SKY_COLOURS, dice, variant);
    const bushes = Array.from(
      { length: 12 },
      (_, index) => `<circle cx="${index * 46 - 50}" cy="${200 - dice.integer(0, 14)}" r="${dice.integer(26, 40)}"/>`,
    ).join('');
    return `<defs>${gradient('sky', top, horizon)}${gradient('lawn', '#a9d67d', '#74b356')}</defs>${fillFrom('sky')}<g fill="#6faa5a">${bushes}</g>${fillFrom('lawn', 204)}`;
  },
  plain(dice: SeededRandom, variant?: number) {
    const [top, wall] = pickColours(WALL_COLOURS, dice, variant);
    return `<defs>${gradient('wall', top, wall)}</defs>${fillFrom('wall')}`;
  },
};

export type BackdropName = keyof typeof backdrops;
export const drawBackdrop = (name: BackdropName, dice: SeededRandom, variant?: number): string =>
  backdrops[name](dice, variant);

import type { Dice } from '../data/dice';

export const width = 400;
export const height = 300;
/** Where things stand. */
export const ground = 244;

const gradient = (id: string, ...stops: string[]) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="0" y2="1">${stops.map((colour, at) => `<stop offset="${at / (stops.length - 1)}" stop-color="${colour}"/>`).join('')}</linearGradient>`;

const fill = (id: string, y = 0, high = height) =>
  `<rect x="-100" y="${y}" width="600" height="${high + 100}" fill="url(#${id})"/>`;

/** Wall above, wall below, floor: calm pairs that let the thing in front speak. */
const calm = [
  ['#f7efe3', '#ecdcc4', '#dcc7a6'],
  ['#e6f1f0', '#cfe4e1', '#b4d1cd'],
  ['#e8eefb', '#d3def4', '#bccbe8'],
  ['#f3ebf7', '#e3d5ec', '#cfbddd'],
  ['#fdeee6', '#f8d9c8', '#eabfa8'],
  ['#eef0f3', '#dde1e8', '#c6ccd7'],
  ['#fbf5dc', '#f2e6b4', '#e0cf8d'],
  ['#eaf4e4', '#d5e8ca', '#bbd5ac'],
] as const;

const skies = [
  ['#8fc9f4', '#d9effc'],
  ['#ffd9a8', '#ffeeda'],
  ['#a5b8f0', '#fbe1e4'],
  ['#7fd0e0', '#e4f7f3'],
] as const;

/** By chance, or in turn, so that the variants of one scene differ. */
function deal<T>(list: readonly T[], dice: Dice, turn?: number): T {
  const drawn = dice.pick(list);
  return turn === undefined ? drawn : (list[turn % list.length] ?? drawn);
}

const sun = (dice: Dice, colour: string) =>
  `<circle cx="${dice.whole(60, 340)}" cy="${dice.whole(46, 90)}" r="${dice.whole(18, 30)}" fill="${colour}" fill-opacity=".85"/>`;

function skyline(dice: Dice, colour: string, foot: number) {
  let x = -60;
  let towers = '';
  while (x < 460) {
    const wide = dice.whole(18, 42);
    const high = dice.whole(30, 105);
    towers += dice.chance(0.3)
      ? `<path d="M${x} ${foot}v${-high}q${wide / 2} ${-wide * 0.9} ${wide} 0v${high}z"/>`
      : `<rect x="${x}" y="${foot - high}" width="${wide}" height="${high}" rx="3"/>`;
    x += wide + dice.whole(2, 16);
  }
  return `<g fill="${colour}" fill-opacity=".5">${towers}</g>`;
}

const stages = {
  studio(dice: Dice, turn?: number) {
    const [top, wall, floor] = deal(calm, dice, turn);
    return `<defs>${gradient('wall', top, wall)}${gradient('floor', floor, wall)}<radialGradient id="light"><stop stop-color="#fff" stop-opacity=".85"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient></defs>${fill('wall')}<circle cx="200" cy="120" r="190" fill="url(#light)"/>${fill('floor', 206)}`;
  },
  table(dice: Dice, turn?: number) {
    const [top, wall] = deal(calm, dice, turn);
    return `<defs>${gradient('wall', wall, top)}${gradient('floor', '#d9a878', '#b98253')}</defs>${fill('wall')}${fill('floor', 196)}<g stroke="#8f5f38" stroke-opacity=".22" stroke-width="2"><path d="M-100 222h600M-100 256h600M-100 292h600"/></g>`;
  },
  room(dice: Dice, turn?: number) {
    const [top, wall] = deal(calm, dice, turn);
    return `<defs>${gradient('wall', top, wall)}${gradient('floor', '#e3bf97', '#c99a6b')}</defs>${fill('wall')}<path fill="#fff" fill-opacity=".55" d="M-100 192h600v12h-600z"/>${fill('floor', 204)}<g stroke="#9a6a40" stroke-opacity=".18" stroke-width="2"><path d="M-100 230h600M-100 264h600M60 204v26M180 230v34M300 204v26M110 264v40M250 264v40"/></g>`;
  },
  street(dice: Dice, turn?: number) {
    const [top, low] = deal(skies, dice, turn);
    return `<defs>${gradient('sky', top, low)}${gradient('road', '#8b90a0', '#6d7282')}</defs>${fill('sky')}${skyline(dice, '#7d93bd', 200)}<rect x="-100" y="196" width="600" height="20" fill="#cfd3dc"/><rect x="-100" y="213" width="600" height="3" fill="#aab0bd"/>${fill('road', 216)}<path stroke="#fff" stroke-opacity=".75" stroke-width="5" stroke-dasharray="46 34" d="M-100 280h600"/>`;
  },
  plaza(dice: Dice, turn?: number) {
    const [top, low] = deal(skies, dice, turn);
    return `<defs>${gradient('sky', top, low)}${gradient('paving', '#ece5d8', '#d2c7b2')}</defs>${fill('sky')}${skyline(dice, '#8aa0c6', 206)}<rect x="-100" y="198" width="600" height="14" fill="#8fbf78"/>${fill('paving', 210)}<path stroke="#fff" stroke-opacity=".5" stroke-width="2" d="M-100 236h600M-100 268h600M40 210l-60 90M160 210l-20 90M240 210l20 90M360 210l60 90"/>`;
  },
  desert(dice: Dice, turn?: number) {
    const [top, low] = deal(skies.slice(0, 3), dice, turn);
    const peak = dice.whole(60, 340);
    return `<defs>${gradient('sky', top, low)}${gradient('far', '#f2cf9b', '#e3b071')}${gradient('near', '#eec083', '#d39a58')}</defs>${fill('sky')}${sun(dice, '#fff6d8')}<path fill="url(#far)" d="M-100 200Q${peak - 120} 150 ${peak} 142Q${peak + 90} 168 500 186V400H-100z"/><path fill="url(#near)" d="M-100 214Q80 ${dice.whole(186, 204)} 220 212T500 206V400H-100z"/>`;
  },
  coast(dice: Dice, turn?: number) {
    const [top, low] = deal(skies, dice, turn);
    return `<defs>${gradient('sky', top, low)}${gradient('sea', '#56b3d6', '#8bd3df')}${gradient('road', '#e6dcc9', '#cdbfa5')}</defs>${fill('sky')}${skyline(dice, '#8aa6c9', 168)}${fill('sea', 166)}${fill('road', 204)}<path fill="#fff" fill-opacity=".7" d="M-100 200h600v5h-600z"/>`;
  },
  sea(dice: Dice, turn?: number) {
    const [top, low] = deal(skies, dice, turn);
    return `<defs>${gradient('sky', top, low)}${gradient('sea', '#6cc3ee', '#2f80d6')}</defs>${fill('sky')}${sun(dice, '#fff6d8')}${skyline(dice, '#8aa6c9', 178)}${fill('sea', 176)}<g stroke="#fff" stroke-opacity=".35" stroke-width="3" stroke-linecap="round"><path d="M20 200h50M300 194h44M150 268h60M330 262h40M40 282h36"/></g>`;
  },
  garden(dice: Dice, turn?: number) {
    const [top, low] = deal(skies, dice, turn);
    return `<defs>${gradient('sky', top, low)}${gradient('lawn', '#a9d67d', '#74b356')}</defs>${fill('sky')}<g fill="#6faa5a">${Array.from({ length: 12 }, (_, at) => `<circle cx="${at * 46 - 50}" cy="${200 - dice.whole(0, 14)}" r="${dice.whole(26, 40)}"/>`).join('')}</g>${fill('lawn', 204)}`;
  },
  plain(dice: Dice, turn?: number) {
    const [top, wall] = deal(calm, dice, turn);
    return `<defs>${gradient('wall', top, wall)}</defs>${fill('wall')}`;
  },
};

export type StageName = keyof typeof stages;
export const drawStage = (name: StageName, dice: Dice, turn?: number): string => stages[name](dice, turn);

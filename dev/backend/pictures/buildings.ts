/** Houses as they stand in the Gulf: flat roofs, light stone, towers of glass. */
import type { Dice } from '../data/dice';
import { shadowAt } from './place';

const stones = [
  ['#fbf3e4', '#e4d2b4', '#cdb48d'],
  ['#ffffff', '#e3e6ee', '#c3c9d8'],
  ['#f6e4d3', '#dfbd9e', '#c19a78'],
  ['#eef0ea', '#cfd4c6', '#aeb5a2'],
] as const;
const glass = [
  ['#bfe6fb', '#4b9fd8'],
  ['#bdeee6', '#3f9f9b'],
  ['#cfd9fb', '#5d77cf'],
] as const;

const ramp = (id: string, from: string, to: string, across = false) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="${across ? 1 : 0}" y2="${across ? 0 : 1}"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`;

/** A tower of flats or offices; a storey is a row of panes. */
export function tower(dice: Dice, x: number, foot: number, wide: number, storeys: number, offices = false): string {
  const id = `t${Math.round(x)}`;
  const [light, mid, dark] = dice.pick(stones);
  const [bright, deep] = dice.pick(glass);
  const step = 17;
  const high = storeys * step + 34;
  const top = foot - high;
  const left = x - wide / 2;
  const columns = Math.max(3, Math.round(wide / 22));
  const pane = (wide - 14) / columns;
  const curved = dice.chance(0.5);
  const panes = Array.from({ length: storeys * columns }, (_, at) => {
    const px = left + 7 + (at % columns) * pane;
    const py = top + 16 + Math.floor(at / columns) * step;
    const lit = !offices && dice.chance(0.16);
    return `<rect x="${px + 1.5}" y="${py}" width="${pane - 3}" height="${step - 6}" rx="1.500" fill="${lit ? '#ffe9a8' : `url(#${id}g)`}"/>${offices || at % columns === 0 ? '' : `<rect x="${px + 0.5}" y="${py + step - 8}" width="${pane - 1}" height="3" rx="1" fill="${dark}"/>`}`;
  }).join('');
  const crown = curved
    ? `<path d="M${left} ${top + 8}q${wide / 2} ${-22} ${wide} 0z" fill="${mid}"/>`
    : `<rect x="${left + wide * 0.2}" y="${top - 9}" width="${wide * 0.6}" height="12" rx="2" fill="${dark}"/>`;
  return `<defs>${ramp(`${id}s`, light, mid, true)}${ramp(`${id}g`, bright, deep)}</defs>${shadowAt(x, foot, wide * 1.3)}${crown}
<rect x="${left}" y="${top}" width="${wide}" height="${high}" rx="4" fill="url(#${id}s)"/><path fill="${dark}" fill-opacity=".3" d="M${left + wide * 0.82} ${top + 3}h${wide * 0.18 - 3}q3 0 3 3v${high - 6}h${-wide * 0.18}z"/>${panes}
<rect x="${x - 13}" y="${foot - 17}" width="26" height="17" rx="2" fill="url(#${id}g)"/><rect x="${x - 19}" y="${foot - 21}" width="38" height="5" rx="2" fill="${dark}"/>`;
}

/** A villa of two boxes with a garden wall. */
export function villa(dice: Dice, x: number, foot: number, scale: number): string {
  const [light, mid, dark] = dice.pick(stones);
  const [bright, deep] = dice.pick(glass);
  const door = dice.pick(['#8a5a34', '#5b4636', '#2f5d62']);
  const arch = dice.chance(0.5);
  const opening = (px: number, py: number, wide: number, high: number) =>
    arch
      ? `<path d="M${px} ${py + high}v${-high + wide / 2}a${wide / 2} ${wide / 2} 0 0 1 ${wide} 0v${high - wide / 2}z" fill="url(#vg)"/>`
      : `<rect x="${px}" y="${py}" width="${wide}" height="${high}" rx="2" fill="url(#vg)"/>`;
  return `<defs>${ramp('vl', light, mid)}${ramp('vd', mid, dark)}${ramp('vg', bright, deep)}</defs>${shadowAt(x, foot, 300 * scale)}
<g transform="translate(${x} ${foot}) scale(${scale}) translate(-130 0)">
<rect x="22" y="-128" width="126" height="128" rx="3" fill="url(#vl)"/><rect x="15" y="-136" width="140" height="10" rx="3" fill="${dark}"/>
<rect x="126" y="-88" width="116" height="88" rx="3" fill="url(#vd)"/><rect x="120" y="-95" width="129" height="9" rx="3" fill="${dark}"/>
${opening(38, -114, 26, 36)}${opening(74, -114, 26, 36)}${opening(110, -114, 26, 36)}
<rect x="32" y="-76" width="110" height="4" rx="2" fill="${dark}"/><path stroke="${dark}" stroke-width="1.600" d="M34 -88h106M40 -88v12M52 -88v12M64 -88v12M76 -88v12M88 -88v12M100 -88v12M112 -88v12M124 -88v12M136 -88v12"/>
${opening(36, -52, 30, 40)}<rect x="84" y="-54" width="30" height="54" rx="${arch ? 15 : 2}" fill="${door}"/><circle cx="108" cy="-26" r="2" fill="#f3d9a4"/>
<rect x="160" y="-70" width="68" height="70" rx="3" fill="${dark}"/><path stroke="${light}" stroke-opacity=".6" stroke-width="2" d="M162 -58h64M162 -46h64M162 -34h64M162 -22h64M162 -10h64"/>
</g>`;
}

export function warehouse(dice: Dice, x: number, foot: number): string {
  const [roof, wall, deep] = dice.pick([
    ['#5f7fb0', '#e3e7ef', '#b9c1d0'],
    ['#b0665f', '#f0e8df', '#cfc1b1'],
    ['#5f9a86', '#e8efea', '#bccbc2'],
  ] as const);
  const gate = (px: number) =>
    `<rect x="${px}" y="-62" width="62" height="62" rx="2" fill="${deep}"/><path stroke="#fff" stroke-opacity=".7" stroke-width="2" d="M${px + 2} -50h58M${px + 2} -38h58M${px + 2} -26h58M${px + 2} -14h58"/>`;
  return `<defs>${ramp('wh', wall, deep)}</defs>${shadowAt(x, foot, 380)}<g transform="translate(${x - 150} ${foot})">
<path d="M0 0v-92l150-42 150 42v92z" fill="url(#wh)"/><path d="M-10 -86 150 -134 310 -86v-12L150 -148 -10 -98z" fill="${roof}"/>${gate(28)}${gate(119)}${gate(210)}
<rect x="112" y="-104" width="76" height="18" rx="3" fill="${roof}"/><path stroke="${deep}" stroke-width="2" d="M0 -74h300"/></g>`;
}

/** A shop front; the icon on its sign says what is sold. */
export function storefront(dice: Dice, x: number, foot: number, sign: string): string {
  const [light, mid, dark] = dice.pick(stones);
  const colour = dice.pick(['#d9485f', '#2a9d8f', '#3d6fd1', '#e08a2e', '#7b5bc4']);
  const stripes = Array.from({ length: 12 }, (_, at) => {
    const px = at * 22;
    return `<path d="M${px} -108h22v24a11 9 0 0 1-22 0z" fill="${at % 2 ? '#fff' : colour}"/>`;
  }).join('');
  return `<defs>${ramp('sf', light, mid)}${ramp('sg', '#d4f0fb', '#6db7dc')}</defs>${shadowAt(x, foot, 330)}<g transform="translate(${x - 132} ${foot})">
<rect x="-4" y="-172" width="272" height="172" rx="5" fill="url(#sf)"/><rect x="-10" y="-180" width="284" height="12" rx="4" fill="${dark}"/>
<rect x="14" y="-82" width="150" height="70" rx="3" fill="url(#sg)"/><path d="M14 -40 70 -82h26L14 -20z" fill="#fff" fill-opacity=".45"/><rect x="184" y="-84" width="60" height="84" rx="3" fill="url(#sg)"/><rect x="184" y="-84" width="60" height="84" rx="3" fill="none" stroke="${dark}" stroke-width="5"/><rect x="228" y="-48" width="4" height="18" rx="2" fill="${dark}"/>
<rect x="14" y="-12" width="150" height="12" fill="${dark}"/>${stripes}<rect x="92" y="-164" width="80" height="50" rx="10" fill="#fff"/></g>
<svg x="${x - 21}" y="${foot - 160}" width="42" height="42" viewBox="0 0 32 32">${sign}</svg>`;
}

import type { SeededRandom } from '../data/seededRandom';
import { drawShadow } from './drawIcon';

const STONE_COLOURS = [
  ['#fbf3e4', '#e4d2b4', '#cdb48d'],
  ['#ffffff', '#e3e6ee', '#c3c9d8'],
  ['#f6e4d3', '#dfbd9e', '#c19a78'],
  ['#eef0ea', '#cfd4c6', '#aeb5a2'],
] as const;
const GLASS_COLOURS = [
  ['#bfe6fb', '#4b9fd8'],
  ['#bdeee6', '#3f9f9b'],
  ['#cfd9fb', '#5d77cf'],
] as const;

const gradient = (id: string, from: string, to: string, { isHorizontal = false } = {}) =>
  `<linearGradient id="${id}" x1="0" y1="0" x2="${isHorizontal ? 1 : 0}" y2="${isHorizontal ? 0 : 1}"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>`;

interface Position {
  /** The middle of the building. */
  x: number;
  groundY: number;
}

interface Tower extends Position {
  width: number;
  storeys: number;
  /** Offices have neither balconies nor lit windows. */
  isOffice?: boolean;
}

export function drawTower(dice: SeededRandom, { x, groundY, width, storeys, isOffice }: Tower): string {
  // A picture may have several towers, whose gradients need different ids.
  const id = `t${Math.round(x)}`;
  const [light, medium, dark] = dice.pick(STONE_COLOURS);
  const [bright, deep] = dice.pick(GLASS_COLOURS);
  const storeyHeight = 17;
  const height = storeys * storeyHeight + 34;
  const top = groundY - height;
  const left = x - width / 2;
  const columns = Math.max(3, Math.round(width / 22));
  const paneWidth = (width - 14) / columns;
  const hasDome = dice.chance(0.5);
  const windows = Array.from({ length: storeys * columns }, (_, index) => {
    const column = index % columns;
    const paneX = left + 7 + column * paneWidth;
    const paneY = top + 16 + Math.floor(index / columns) * storeyHeight;
    const isLit = !isOffice && dice.chance(0.16);
    const pane = `<rect x="${paneX + 1.5}" y="${paneY}" width="${paneWidth - 3}" height="${storeyHeight - 6}" rx="1.500" fill="${isLit ? '#ffe9a8' : `url(#${id}g)`}"/>`;
    const balcony = `<rect x="${paneX + 0.5}" y="${paneY + storeyHeight - 8}" width="${paneWidth - 1}" height="3" rx="1" fill="${dark}"/>`;
    const hasBalcony = !isOffice && column > 0;
    return hasBalcony ? pane + balcony : pane;
  }).join('');
  const roof = hasDome
    ? `<path d="M${left} ${top + 8}q${width / 2} ${-22} ${width} 0z" fill="${medium}"/>`
    : `<rect x="${left + width * 0.2}" y="${top - 9}" width="${width * 0.6}" height="12" rx="2" fill="${dark}"/>`;
  return [
    `<defs>${gradient(`${id}s`, light, medium, { isHorizontal: true })}${gradient(`${id}g`, bright, deep)}</defs>`,
    drawShadow(x, groundY, width * 1.3),
    roof,
    // Wall, with a darker strip on the right.
    `<rect x="${left}" y="${top}" width="${width}" height="${height}" rx="4" fill="url(#${id}s)"/><path fill="${dark}" fill-opacity=".3" d="M${left + width * 0.82} ${top + 3}h${width * 0.18 - 3}q3 0 3 3v${height - 6}h${-width * 0.18}z"/>`,
    windows,
    // Entrance with its canopy.
    `<rect x="${x - 13}" y="${groundY - 17}" width="26" height="17" rx="2" fill="url(#${id}g)"/><rect x="${x - 19}" y="${groundY - 21}" width="38" height="5" rx="2" fill="${dark}"/>`,
  ].join('');
}

export function drawVilla(dice: SeededRandom, { x, groundY, scale }: Position & { scale: number }): string {
  const [light, medium, dark] = dice.pick(STONE_COLOURS);
  const [bright, deep] = dice.pick(GLASS_COLOURS);
  const door = dice.pick(['#8a5a34', '#5b4636', '#2f5d62']);
  const hasArches = dice.chance(0.5);
  const drawWindow = (windowX: number, windowY: number, width: number, height: number) =>
    hasArches
      ? `<path d="M${windowX} ${windowY + height}v${-height + width / 2}a${width / 2} ${width / 2} 0 0 1 ${width} 0v${height - width / 2}z" fill="url(#vg)"/>`
      : `<rect x="${windowX}" y="${windowY}" width="${width}" height="${height}" rx="2" fill="url(#vg)"/>`;
  return [
    `<defs>${gradient('vl', light, medium)}${gradient('vd', medium, dark)}${gradient('vg', bright, deep)}</defs>`,
    drawShadow(x, groundY, 300 * scale),
    `<g transform="translate(${x} ${groundY}) scale(${scale}) translate(-130 0)">`,
    // Two-storey house with its roof.
    `<rect x="22" y="-128" width="126" height="128" rx="3" fill="url(#vl)"/><rect x="15" y="-136" width="140" height="10" rx="3" fill="${dark}"/>`,
    // Garage with its roof.
    `<rect x="126" y="-88" width="116" height="88" rx="3" fill="url(#vd)"/><rect x="120" y="-95" width="129" height="9" rx="3" fill="${dark}"/>`,
    drawWindow(38, -114, 26, 36),
    drawWindow(74, -114, 26, 36),
    drawWindow(110, -114, 26, 36),
    // Balcony.
    `<rect x="32" y="-76" width="110" height="4" rx="2" fill="${dark}"/><path stroke="${dark}" stroke-width="1.600" d="M34 -88h106M40 -88v12M52 -88v12M64 -88v12M76 -88v12M88 -88v12M100 -88v12M112 -88v12M124 -88v12M136 -88v12"/>`,
    drawWindow(36, -52, 30, 40),
    // Door with its handle.
    `<rect x="84" y="-54" width="30" height="54" rx="${hasArches ? 15 : 2}" fill="${door}"/><circle cx="108" cy="-26" r="2" fill="#f3d9a4"/>`,
    // Garage door.
    `<rect x="160" y="-70" width="68" height="70" rx="3" fill="${dark}"/><path stroke="${light}" stroke-opacity=".6" stroke-width="2" d="M162 -58h64M162 -46h64M162 -34h64M162 -22h64M162 -10h64"/>`,
    `</g>`,
  ].join('');
}

export function drawWarehouse(dice: SeededRandom, { x, groundY }: Position): string {
  const [roof, wall, deep] = dice.pick([
    ['#5f7fb0', '#e3e7ef', '#b9c1d0'],
    ['#b0665f', '#f0e8df', '#cfc1b1'],
    ['#5f9a86', '#e8efea', '#bccbc2'],
  ] as const);
  const drawGate = (gateX: number) =>
    `<rect x="${gateX}" y="-62" width="62" height="62" rx="2" fill="${deep}"/><path stroke="#fff" stroke-opacity=".7" stroke-width="2" d="M${gateX + 2} -50h58M${gateX + 2} -38h58M${gateX + 2} -26h58M${gateX + 2} -14h58"/>`;
  return [
    `<defs>${gradient('wh', wall, deep)}</defs>`,
    drawShadow(x, groundY, 380),
    `<g transform="translate(${x - 150} ${groundY})">`,
    // Wall.
    `<path d="M0 0v-92l150-42 150 42v92z" fill="url(#wh)"/>`,
    // Roof.
    `<path d="M-10 -86 150 -134 310 -86v-12L150 -148 -10 -98z" fill="${roof}"/>`,
    drawGate(28),
    drawGate(119),
    drawGate(210),
    // Sign, and a line above the gates.
    `<rect x="112" y="-104" width="76" height="18" rx="3" fill="${roof}"/><path stroke="${deep}" stroke-width="2" d="M0 -74h300"/>`,
    `</g>`,
  ].join('');
}

export function drawStorefront(dice: SeededRandom, { x, groundY, signIcon }: Position & { signIcon: string }): string {
  const [light, medium, dark] = dice.pick(STONE_COLOURS);
  const colour = dice.pick(['#d9485f', '#2a9d8f', '#3d6fd1', '#e08a2e', '#7b5bc4']);
  const stripes = Array.from({ length: 12 }, (_, index) => {
    const stripeX = index * 22;
    return `<path d="M${stripeX} -108h22v24a11 9 0 0 1-22 0z" fill="${index % 2 ? '#fff' : colour}"/>`;
  }).join('');
  return [
    `<defs>${gradient('sf', light, medium)}${gradient('sg', '#d4f0fb', '#6db7dc')}</defs>`,
    drawShadow(x, groundY, 330),
    `<g transform="translate(${x - 132} ${groundY})">`,
    // Wall with its roof.
    `<rect x="-4" y="-172" width="272" height="172" rx="5" fill="url(#sf)"/><rect x="-10" y="-180" width="284" height="12" rx="4" fill="${dark}"/>`,
    // Shop window with a reflection.
    `<rect x="14" y="-82" width="150" height="70" rx="3" fill="url(#sg)"/><path d="M14 -40 70 -82h26L14 -20z" fill="#fff" fill-opacity=".45"/>`,
    // Door with its frame and handle.
    `<rect x="184" y="-84" width="60" height="84" rx="3" fill="url(#sg)"/><rect x="184" y="-84" width="60" height="84" rx="3" fill="none" stroke="${dark}" stroke-width="5"/><rect x="228" y="-48" width="4" height="18" rx="2" fill="${dark}"/>`,
    // Wall below the window.
    `<rect x="14" y="-12" width="150" height="12" fill="${dark}"/>`,
    // Awning.
    stripes,
    // Sign.
    `<rect x="92" y="-164" width="80" height="50" rx="10" fill="#fff"/>`,
    `</g>`,
    `<svg x="${x - 21}" y="${groundY - 160}" width="42" height="42" viewBox="0 0 32 32">${signIcon}</svg>`,
  ].join('');
}

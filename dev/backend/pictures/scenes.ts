/** Scenes with several objects: buildings, rooms, people, logos and banners. */
import { SeededRandom } from '../data/seededRandom';
import { drawBackdrop, GROUND_Y, width } from './backdrops';
import { drawStorefront, drawTower, drawVilla, drawWarehouse } from './buildings';
import { drawIcon, type IconPlacement } from './drawIcon';
import { getIconSvg } from './icons';
import { pictureSubjects } from './subjects';

type Scene = (dice: SeededRandom, name: string, variant: number) => string;

const mirrorEvenVariants = (variant: number, scene: string) =>
  variant % 2 ? scene : `<g transform="matrix(-1 0 0 1 ${width} 0)">${scene}</g>`;

const drawPalm = ({ x, y = GROUND_Y + 6, size }: { x: number; y?: number; size: number }) =>
  drawIcon({ icon: 'palm-tree', x, y, size, bottomY: 31 });
/** Draws a subject of `pictureSubjects` in one of its colours. */
function drawColoured(
  subject: 'saloon' | 'suv' | 'couch-and-lamp' | 'bed',
  placement: Pick<IconPlacement, 'x' | 'y' | 'size' | 'bottomY' | 'colour'>,
) {
  const { icon, bottomY, paintableColours } = pictureSubjects[subject]!;
  return drawIcon({ icon, bottomY, paintableColours, ...placement });
}
/** For things that hang on a wall or stand on a table. */
const drawWithoutShadow = (placement: Pick<IconPlacement, 'icon' | 'x' | 'y' | 'size'>) =>
  drawIcon({ ...placement, shadow: false });
const drawRug = ({ x, y, width, colour }: { x: number; y: number; width: number; colour: string }) =>
  `<ellipse cx="${x}" cy="${y}" rx="${width}" ry="${width * 0.14}" fill="${colour}" fill-opacity=".8"/><ellipse cx="${x}" cy="${y}" rx="${width * 0.88}" ry="${width * 0.11}" fill="none" stroke="#fff" stroke-opacity=".6" stroke-width="2"/>`;
const RUG_COLOURS = ['#c9d8ee', '#efc9b8', '#cfe0c3', '#e4d3ec', '#f0dfae'] as const;

const drawWindow = (x: number, y: number, width: number, height: number) =>
  [
    `<defs><linearGradient id="out" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#9ed4f7"/><stop offset=".62" stop-color="#e3f4fd"/><stop offset=".63" stop-color="#5fb4d9"/><stop offset="1" stop-color="#8bd3df"/></linearGradient></defs>`,
    // Sky and sea with four towers.
    `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="4" fill="url(#out)"/><g fill="#8aa6c9" fill-opacity=".6"><rect x="${x + width * 0.1}" y="${y + height * 0.36}" width="9" height="${height * 0.27}"/><rect x="${x + width * 0.2}" y="${y + height * 0.26}" width="11" height="${height * 0.37}"/><rect x="${x + width * 0.66}" y="${y + height * 0.32}" width="10" height="${height * 0.31}"/><rect x="${x + width * 0.78}" y="${y + height * 0.42}" width="12" height="${height * 0.21}"/></g>`,
    // Frame.
    `<path stroke="#fff" stroke-width="5" d="M${x + width / 2} ${y}v${height}"/><rect x="${x}" y="${y}" width="${width}" height="${height}" rx="4" fill="none" stroke="#fff" stroke-width="7"/>`,
  ].join('');

const drawTable = (x: number, y: number, width: number, colour = '#a8703f') =>
  `<rect x="${x - width / 2}" y="${y - 62}" width="${width}" height="9" rx="3" fill="${colour}"/><path stroke="${colour}" stroke-width="7" stroke-linecap="round" d="M${x - width / 2 + 12} ${y - 54}v52M${x + width / 2 - 12} ${y - 54}v52"/>`;

interface Cupboards {
  y: number;
  height: number;
  colour: string;
  handleColour: string;
}
/** A row of six cupboards along the wall. */
const drawCupboards = ({ y, height, colour, handleColour }: Cupboards) =>
  Array.from({ length: 6 }, (_, index) => {
    const x = 18 + index * 61;
    return `<rect x="${x}" y="${y}" width="59" height="${height}" rx="3" fill="${colour}"/><rect x="${x + 24}" y="${y + 8}" width="12" height="3" rx="1.500" fill="${handleColour}"/>`;
  }).join('');

const LEATHER_COLOURS: Record<string, readonly [light: string, medium: string, dark: string]> = {
  beige: ['#f0e2c8', '#d9c09a', '#a98c63'],
  black: ['#5d6070', '#3c3f4d', '#23252f'],
  brown: ['#b98257', '#8c5a36', '#5b3820'],
  red: ['#d4525c', '#a32f3d', '#691a28'],
};

/** Returns the colours of a picture such as "seats-beige". */
function getLeatherColours(pictureName: string) {
  const [, colour = 'black'] = pictureName.split('-');
  return LEATHER_COLOURS[colour] ?? LEATHER_COLOURS.black!;
}

function drawDashboard(dice: SeededRandom, name: string): string {
  const [light, medium, dark] = getLeatherColours(name);
  const drawVent = (x: number) =>
    `<rect x="${x}" y="146" width="46" height="20" rx="6" fill="#23252f"/><path stroke="#8d93a8" stroke-width="2" d="M${x + 6} 152h34M${x + 6} 156h34M${x + 6} 160h34"/>`;
  return [
    drawBackdrop('street', dice),
    `<defs><linearGradient id="dash" x1="0" y1="0" x2="0" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${medium}"/></linearGradient></defs>`,
    // The roof above the windscreen, and the pillars beside it.
    `<path d="M-60 -20h520v30q-260 -26 -520 0z" fill="#2b2438"/><path d="M-60 -20h44L6 140h-66zM460 -20h-44L394 140h66z" fill="#3a3346"/>`,
    // Mirror.
    `<rect x="172" y="2" width="66" height="24" rx="8" fill="#2b2438"/><rect x="177" y="6" width="56" height="16" rx="5" fill="#a9cfe8"/>`,
    // Dashboard.
    `<path d="M-60 140Q200 102 460 140V400H-60z" fill="url(#dash)"/><path d="M-60 176Q200 150 460 176v14Q200 164 -60 190z" fill="${dark}" fill-opacity=".55"/>`,
    drawVent(22),
    drawVent(326),
    // Screen with a map and the route.
    `<rect x="206" y="128" width="104" height="62" rx="8" fill="#23252f"/><rect x="212" y="134" width="92" height="50" rx="4" fill="#4c8df0"/><path d="M212 172l28-16 22 12 24-20 18 10v26h-92z" fill="#8fd0a8"/><path stroke="#fff" stroke-width="3" fill="none" d="M222 180l26-14 20 6 28-22"/>`,
    // Console with the gear lever.
    `<rect x="214" y="212" width="88" height="88" rx="14" fill="${dark}"/><circle cx="258" cy="236" r="13" fill="#8d93a8"/><rect x="249" y="222" width="18" height="30" rx="8" fill="#23252f"/>`,
    // Two gauges.
    `<path d="M58 154q46-34 92 0v18H58z" fill="#23252f"/><circle cx="84" cy="158" r="13" fill="#5a6ff0" fill-opacity=".7"/><circle cx="124" cy="158" r="13" fill="#e2557a" fill-opacity=".7"/>`,
    // Steering wheel: rim, spokes and hub.
    `<circle cx="104" cy="222" r="74" fill="none" stroke="#23252f" stroke-width="17"/><circle cx="104" cy="222" r="74" fill="none" stroke="${medium}" stroke-width="5" stroke-dasharray="70 46"/><path d="M34 216h140v14l-46 12-8 50H88l-8-50-46-12z" fill="#23252f"/><circle cx="104" cy="226" r="21" fill="${dark}"/><circle cx="104" cy="226" r="7" fill="#c9cdda"/>`,
  ].join('');
}

function drawCarSeats(_dice: SeededRandom, name: string): string {
  const [light, medium, dark] = getLeatherColours(name);
  const drawSeat = (x: number) =>
    [
      // Headrest.
      `<rect x="${x + 34}" y="26" width="64" height="42" rx="16" fill="url(#hide)"/><path stroke="#8d93a8" stroke-width="5" d="M${x + 52} 66v14M${x + 80} 66v14"/>`,
      // Backrest with seams.
      `<path d="M${x + 8} 214 ${x + 16} 102q2-24 28-24h44q26 0 28 24l8 112z" fill="url(#hide)"/><path d="M${x + 34} 208l4-100q1-10 12-10h32q11 0 12 10l4 100z" fill="${medium}"/><g stroke="${dark}" stroke-opacity=".45" stroke-width="2.500"><path d="M${x + 38} 122h56M${x + 37} 146h58M${x + 36} 170h60M${x + 35} 194h62"/></g>`,
      // Seat.
      `<path d="M${x - 2} 262q-4-52 26-56h84q30 4 26 56z" fill="url(#hide)"/><path d="M${x + 24} 258q-2-38 14-40h56q16 2 14 40z" fill="${medium}"/>`,
    ].join('');
  return [
    `<defs><linearGradient id="cabin" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#cfe6f4"/><stop offset=".5" stop-color="#6d7282"/><stop offset="1" stop-color="#33353f"/></linearGradient><linearGradient id="hide" x1="0" y1="0" x2="1" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient></defs>`,
    // Rear window and the frame of the doors.
    `<rect x="-100" y="-50" width="600" height="450" fill="url(#cabin)"/><path d="M-60 300V60Q-20 20 40 14h320q60 6 100 46v240z" fill="#33353f" fill-opacity=".35"/>`,
    drawSeat(44),
    drawSeat(224),
    // Armrest between the seats.
    `<rect x="184" y="176" width="32" height="130" rx="10" fill="${dark}"/><rect x="188" y="182" width="24" height="44" rx="8" fill="${light}"/>`,
  ].join('');
}

const scenes: Record<string, Scene> = {
  dashboard: drawDashboard,
  seats: drawCarSeats,
  tower: (dice, _name, variant) =>
    mirrorEvenVariants(
      variant,
      drawBackdrop(variant % 3 ? 'coast' : 'plaza', dice, variant) +
        drawTower(dice, { x: 96, groundY: GROUND_Y - 18, width: 84, storeys: dice.integer(5, 7) }) +
        drawTower(dice, { x: 220, groundY: GROUND_Y, width: 118, storeys: dice.integer(8, 11) }) +
        drawPalm({ x: 332, size: 96 }) +
        drawPalm({ x: 40, size: 78 }),
    ),
  block: (dice, _name, variant) =>
    drawBackdrop('plaza', dice, variant) +
    drawTower(dice, { x: 205, groundY: GROUND_Y, width: 236, storeys: 7 }) +
    drawPalm({ x: 54, size: 92 }) +
    drawPalm({ x: 360, size: 84 }),
  office: (dice, _name, variant) =>
    mirrorEvenVariants(
      variant,
      drawBackdrop('street', dice, variant) +
        drawTower(dice, { x: 300, groundY: GROUND_Y - 16, width: 84, storeys: 6, isOffice: true }) +
        drawTower(dice, { x: 172, groundY: GROUND_Y, width: 138, storeys: 10, isOffice: true }) +
        drawPalm({ x: 62, size: 84 }),
    ),
  villa: (dice, _name, variant) =>
    mirrorEvenVariants(
      variant,
      drawBackdrop((['garden', 'plaza', 'desert'] as const)[variant % 3]!, dice, variant) +
        drawVilla(dice, { x: 205, groundY: GROUND_Y, scale: 1.06 }) +
        drawPalm({ x: 44, size: 120 }) +
        drawPalm({ x: 362, size: 104 }),
    ),
  hotel: (dice) =>
    drawBackdrop('coast', dice) +
    drawIcon({ icon: 'hotel', x: 200, y: GROUND_Y, size: 214, bottomY: 31 }) +
    drawPalm({ x: 52, size: 108 }) +
    drawPalm({ x: 350, size: 104 }),
  shop: (dice) =>
    drawBackdrop('plaza', dice) +
    drawStorefront(dice, {
      x: 200,
      groundY: GROUND_Y,
      signIcon: getIconSvg(dice.pick(['shopping-bags', 'handbag', 'shopping-cart'])),
    }),
  cafe: (dice) =>
    drawBackdrop('plaza', dice) +
    drawStorefront(dice, { x: 200, groundY: GROUND_Y, signIcon: getIconSvg('hot-beverage') }) +
    drawIcon({ icon: 'potted-plant', x: 356, y: GROUND_Y + 8, size: 62 }),
  /** Lists only show a strip in the middle of the picture, so the cars stand there. */
  showroom: (dice) =>
    `<g transform="translate(0 -76)">${
      drawBackdrop('plaza', dice) +
      drawStorefront(dice, { x: 200, groundY: GROUND_Y - 22, signIcon: getIconSvg('key') }) +
      drawColoured('saloon', { x: 128, y: GROUND_Y + 26, size: 146, colour: dice.pick(['white', 'blue', 'grey']) }) +
      drawColoured('suv', { x: 288, y: GROUND_Y + 28, size: 124, colour: dice.pick(['white', 'black', 'beige']) })
    }</g>`,
  warehouse: (dice) => drawBackdrop('plaza', dice) + drawWarehouse(dice, { x: 200, groundY: GROUND_Y }),
  land: (dice) =>
    [
      drawBackdrop('desert', dice),
      // The border of the plot.
      `<path d="M70 ${GROUND_Y - 22} 330 ${GROUND_Y - 30} 380 ${GROUND_Y + 34} 20 ${GROUND_Y + 40}z" fill="#fff" fill-opacity=".35" stroke="#fff" stroke-width="4" stroke-dasharray="12 8"/>`,
      drawIcon({ icon: 'round-pushpin', x: 200, y: GROUND_Y + 4, size: 74 }),
    ].join(''),
  living: (dice, _name, variant) =>
    mirrorEvenVariants(
      variant,
      drawBackdrop('room', dice, variant) +
        drawWindow(46, 40, 120, 104) +
        drawWithoutShadow({ icon: 'framed-picture', x: 204, y: 126, size: 58 }) +
        drawRug({ x: 206, y: 262, width: 150, colour: dice.pick(RUG_COLOURS) }) +
        drawColoured('couch-and-lamp', {
          x: 218,
          y: 250,
          size: 186,
          bottomY: 31,
          colour: dice.pick(['', 'grey', 'green', 'beige', 'orange']),
        }) +
        drawIcon({ icon: 'potted-plant', x: 66, y: 250, size: 84 }),
    ),
  bedroom: (dice, _name, variant) =>
    mirrorEvenVariants(
      variant,
      drawBackdrop('room', dice, variant) +
        drawWindow(252, 40, 108, 96) +
        drawWithoutShadow({ icon: 'framed-picture', x: 142, y: 118, size: 60 }) +
        drawRug({ x: 190, y: 266, width: 160, colour: dice.pick(RUG_COLOURS) }) +
        drawColoured('bed', { x: 182, y: 254, size: 214, colour: dice.pick(['', 'green', 'red', 'grey']) }) +
        drawIcon({ icon: 'potted-plant', x: 344, y: 250, size: 76 }),
    ),
  kitchen: (dice) => {
    const [colour, handleColour] = dice.pick([
      ['#ffffff', '#b9bdd0'],
      ['#7fa08f', '#e9dcc0'],
      ['#5f7392', '#dfe4ee'],
      ['#e9c9a6', '#9c6f45'],
    ] as const);
    return [
      drawBackdrop('room', dice),
      // Tiles between the upper and lower cupboards.
      `<path fill="#fff" fill-opacity=".5" d="M0 88h400v90H0z"/><path stroke="${handleColour}" stroke-opacity=".3" stroke-width="1.500" d="M0 118h400M0 148h400M50 88v90M100 88v90M150 88v90M200 88v90M250 88v90M300 88v90M350 88v90"/>`,
      drawCupboards({ y: 22, height: 62, colour, handleColour }),
      // Extractor hood.
      `<path fill="#8d93a8" d="M140 84h60l14 26h-88z"/>`,
      drawCupboards({ y: 188, height: 82, colour, handleColour }),
      // Oven.
      `<rect x="140" y="188" width="59" height="82" rx="3" fill="#3a3346"/><rect x="146" y="208" width="47" height="46" rx="4" fill="#6d7282"/><circle cx="170" cy="231" r="13" fill="#ffb36b" fill-opacity=".55"/>`,
      // Worktop.
      `<rect x="10" y="176" width="382" height="14" rx="4" fill="#efe9df"/>`,
      drawWithoutShadow({ icon: 'teapot', x: 74, y: 178, size: 66 }),
      drawWithoutShadow({ icon: 'pot-of-food', x: 170, y: 178, size: 70 }),
      drawWithoutShadow({ icon: 'potted-plant', x: 344, y: 178, size: 76 }),
      drawWithoutShadow({ icon: 'red-apple', x: 252, y: 178, size: 34 }),
      drawWithoutShadow({ icon: 'lemon', x: 278, y: 178, size: 30 }),
    ].join('');
  },
  bathroom: (dice) => {
    const tiles =
      Array.from({ length: 9 }, (_, index) => `M${index * 50} 0v204`).join('') +
      Array.from({ length: 5 }, (_, index) => `M0 ${index * 46}h400`).join('');
    return [
      drawBackdrop('room', dice),
      `<path stroke="#fff" stroke-opacity=".7" stroke-width="2.500" d="${tiles}"/>`,
      drawWithoutShadow({ icon: 'mirror', x: 318, y: 142, size: 96 }),
      drawIcon({ icon: 'bathtub', x: 160, y: 256, size: 206, bottomY: 30 }),
      drawIcon({ icon: 'potted-plant', x: 330, y: 256, size: 84 }),
    ].join('');
  },
  garden: (dice) =>
    drawBackdrop('garden', dice) +
    drawPalm({ x: 70, y: 236, size: 150 }) +
    drawIcon({ icon: 'umbrella-on-ground', x: 250, y: 262, size: 150, bottomY: 30 }) +
    drawIcon({ icon: 'tulip', x: 350, y: 262, size: 50 }) +
    drawIcon({ icon: 'hibiscus', x: 130, y: 272, size: 36 }),
  desk: (dice) =>
    drawBackdrop('room', dice) +
    drawWindow(40, 36, 140, 100) +
    drawWithoutShadow({ icon: 'framed-picture', x: 300, y: 122, size: 62 }) +
    drawIcon({ icon: 'chair', x: 92, y: 262, size: 108, bottomY: 30 }) +
    drawTable(236, 262, 210) +
    drawWithoutShadow({ icon: 'desktop-computer', x: 236, y: 202, size: 92 }) +
    drawWithoutShadow({ icon: 'potted-plant', x: 316, y: 202, size: 42 }),
  emptyhall: (dice) =>
    [
      drawBackdrop('plain', dice),
      // Side walls, ceiling and floor.
      `<path d="M-60 -40 86 62v122L-60 300zM460 -40 314 62v122l146 116z" fill="#2b2438" fill-opacity=".06"/><path d="M-60 -40H460L314 62H86z" fill="#fff" fill-opacity=".5"/><path d="M-60 300 86 184h228l146 116v60H-60z" fill="#d9b48b"/><path stroke="#9a6a40" stroke-opacity=".25" stroke-width="2" d="M60 204h280M34 226h332M0 254h400M143 184 60 300M200 184v116M257 184l83 116"/>`,
      drawWindow(128, 78, 144, 84),
      // Lamps.
      `<path stroke="#ffe9a8" stroke-width="6" stroke-linecap="round" d="M112 18h66M222 18h66M140 42h42M218 42h42"/>`,
    ].join(''),
  face: (dice, name) =>
    drawBackdrop('plain', dice) +
    drawIcon({ icon: name.slice('face-'.length), x: 200, y: 300, size: 276, bottomY: 31, shadow: false }),
  logo: (dice, name) => {
    const [from, to] = dice.pick([
      ['#fff4e2', '#ffdca6'],
      ['#e5f6f3', '#b3e2da'],
      ['#e9effe', '#bccdf8'],
      ['#fbe9f1', '#f3bfd6'],
      ['#f0ecfb', '#cfc3f1'],
    ] as const);
    const icon = name.slice('logo-'.length) || 'gem-stone';
    return [
      `<defs><linearGradient id="card" x1="0" y1="0" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient></defs>`,
      // Card with a white circle.
      `<rect x="-100" y="-100" width="600" height="500" fill="url(#card)"/><circle cx="200" cy="150" r="112" fill="#fff" fill-opacity=".75"/>`,
      drawWithoutShadow({ icon, x: 200, y: 222, size: 154 }),
    ].join('');
  },
  /** The banner is four times as wide as high: only the middle of this drawing is visible. */
  banner: () =>
    [
      `<defs><linearGradient id="card" x1="0" y1="0" x2="1" y2="0"><stop stop-color="#6a2c91"/><stop offset="1" stop-color="#e2557a"/></linearGradient></defs>`,
      `<rect x="-100" width="600" height="300" fill="url(#card)"/><circle cx="330" cy="150" r="80" fill="#fff" fill-opacity=".12"/><circle cx="60" cy="190" r="56" fill="#fff" fill-opacity=".1"/>`,
      drawWithoutShadow({ icon: 'wrapped-gift', x: 330, y: 188, size: 76 }),
      drawWithoutShadow({ icon: 'sports', x: 258, y: 194, size: 72 }),
      drawWithoutShadow({ icon: 'party-popper', x: 52, y: 184, size: 60 }),
      `<text x="96" y="146" font-family="Arial, sans-serif" font-weight="700" font-size="20" fill="#fff">Post and win</text>`,
      `<text x="96" y="166" font-family="Arial, sans-serif" font-size="12" fill="#fff">A new car</text>`,
    ].join(''),
};

/** Returns undefined if there is no such scene. In "logo-eagle", "logo" is the scene and "eagle" its icon. */
export function drawScene(name: string, variant: string, view: number): string | undefined {
  const [, sceneName = name] = /^(face|logo|dashboard|seats)-/.exec(name) ?? [];
  const scene = Object.hasOwn(scenes, sceneName) ? scenes[sceneName] : undefined;
  return scene?.(new SeededRandom(`${name}/${variant}/${view}`), name, Number(variant) || 1);
}

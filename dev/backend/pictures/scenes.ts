/** Pictures of more than one thing: homes and their rooms, people, logos, banners. */
import { Dice } from '../data/dice';
import { storefront, tower, villa, warehouse } from './buildings';
import { drawingOf } from './icons';
import { place } from './place';
import { drawStage, ground, width } from './stages';

type Scene = (dice: Dice, name: string, turn: number) => string;

/** Every second variant is seen from the other side. */
const turned = (turn: number, scene: string) =>
  turn % 2 ? scene : `<g transform="matrix(-1 0 0 1 ${width} 0)">${scene}</g>`;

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

/** Leather inside a car: light, middle, dark. */
const leather: Record<string, readonly [string, string, string]> = {
  beige: ['#f0e2c8', '#d9c09a', '#a98c63'],
  black: ['#5d6070', '#3c3f4d', '#23252f'],
  brown: ['#b98257', '#8c5a36', '#5b3820'],
  red: ['#d4525c', '#a32f3d', '#691a28'],
};

function dashboard(dice: Dice, name: string): string {
  const [light, mid, dark] = leather[name.split('-')[1] ?? 'black'] ?? leather.black!;
  const vent = (x: number) =>
    `<rect x="${x}" y="146" width="46" height="20" rx="6" fill="#23252f"/><path stroke="#8d93a8" stroke-width="2" d="M${x + 6} 152h34M${x + 6} 156h34M${x + 6} 160h34"/>`;
  return `${drawStage('street', dice)}<defs><linearGradient id="dash" x1="0" y1="0" x2="0" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${mid}"/></linearGradient></defs>
<path d="M-60 -20h520v30q-260 -26 -520 0z" fill="#2b2438"/><path d="M-60 -20h44L6 140h-66zM460 -20h-44L394 140h66z" fill="#3a3346"/><rect x="172" y="2" width="66" height="24" rx="8" fill="#2b2438"/><rect x="177" y="6" width="56" height="16" rx="5" fill="#a9cfe8"/>
<path d="M-60 140Q200 102 460 140V400H-60z" fill="url(#dash)"/><path d="M-60 176Q200 150 460 176v14Q200 164 -60 190z" fill="${dark}" fill-opacity=".55"/>
${vent(22)}${vent(326)}<rect x="206" y="128" width="104" height="62" rx="8" fill="#23252f"/><rect x="212" y="134" width="92" height="50" rx="4" fill="#4c8df0"/><path d="M212 172l28-16 22 12 24-20 18 10v26h-92z" fill="#8fd0a8"/><path stroke="#fff" stroke-width="3" fill="none" d="M222 180l26-14 20 6 28-22"/>
<rect x="214" y="212" width="88" height="88" rx="14" fill="${dark}"/><circle cx="258" cy="236" r="13" fill="#8d93a8"/><rect x="249" y="222" width="18" height="30" rx="8" fill="#23252f"/>
<path d="M58 154q46-34 92 0v18H58z" fill="#23252f"/><circle cx="84" cy="158" r="13" fill="#5a6ff0" fill-opacity=".7"/><circle cx="124" cy="158" r="13" fill="#e2557a" fill-opacity=".7"/>
<circle cx="104" cy="222" r="74" fill="none" stroke="#23252f" stroke-width="17"/><circle cx="104" cy="222" r="74" fill="none" stroke="${mid}" stroke-width="5" stroke-dasharray="70 46"/><path d="M34 216h140v14l-46 12-8 50H88l-8-50-46-12z" fill="#23252f"/><circle cx="104" cy="226" r="21" fill="${dark}"/><circle cx="104" cy="226" r="7" fill="#c9cdda"/>`;
}

function carSeats(_dice: Dice, name: string): string {
  const [light, mid, dark] = leather[name.split('-')[1] ?? 'black'] ?? leather.black!;
  const seat = (x: number) =>
    `<rect x="${x + 34}" y="26" width="64" height="42" rx="16" fill="url(#hide)"/><path stroke="#8d93a8" stroke-width="5" d="M${x + 52} 66v14M${x + 80} 66v14"/><path d="M${x + 8} 214 ${x + 16} 102q2-24 28-24h44q26 0 28 24l8 112z" fill="url(#hide)"/><path d="M${x + 34} 208l4-100q1-10 12-10h32q11 0 12 10l4 100z" fill="${mid}"/><g stroke="${dark}" stroke-opacity=".45" stroke-width="2.500"><path d="M${x + 38} 122h56M${x + 37} 146h58M${x + 36} 170h60M${x + 35} 194h62"/></g><path d="M${x - 2} 262q-4-52 26-56h84q30 4 26 56z" fill="url(#hide)"/><path d="M${x + 24} 258q-2-38 14-40h56q16 2 14 40z" fill="${mid}"/>`;
  return `<defs><linearGradient id="cabin" x1="0" y1="0" x2="0" y2="1"><stop stop-color="#cfe6f4"/><stop offset=".5" stop-color="#6d7282"/><stop offset="1" stop-color="#33353f"/></linearGradient><linearGradient id="hide" x1="0" y1="0" x2="1" y2="1"><stop stop-color="${light}"/><stop offset="1" stop-color="${dark}"/></linearGradient></defs><rect x="-100" y="-50" width="600" height="450" fill="url(#cabin)"/><path d="M-60 300V60Q-20 20 40 14h320q60 6 100 46v240z" fill="#33353f" fill-opacity=".35"/>${seat(44)}${seat(224)}<rect x="184" y="176" width="32" height="130" rx="10" fill="${dark}"/><rect x="188" y="182" width="24" height="44" rx="8" fill="${light}"/>`;
}

const scenes: Record<string, Scene> = {
  dashboard,
  seats: carSeats,
  tower: (dice, _name, turn) =>
    turned(
      turn,
      drawStage(turn % 3 ? 'coast' : 'plaza', dice, turn) +
        tower(dice, 96, ground - 18, 84, dice.whole(5, 7)) +
        tower(dice, 220, ground, 118, dice.whole(8, 11)) +
        palm(332, 96) +
        palm(40, 78),
    ),
  block: (dice, _name, turn) =>
    drawStage('plaza', dice, turn) + tower(dice, 205, ground, 236, 7) + palm(54, 92) + palm(360, 84),
  office: (dice, _name, turn) =>
    turned(
      turn,
      drawStage('street', dice, turn) +
        tower(dice, 300, ground - 16, 84, 6, true) +
        tower(dice, 172, ground, 138, 10, true) +
        palm(62, 84),
    ),
  villa: (dice, _name, turn) =>
    turned(
      turn,
      drawStage((['garden', 'plaza', 'desert'] as const)[turn % 3]!, dice, turn) +
        villa(dice, 205, ground, 1.06) +
        palm(44, 120) +
        palm(362, 104),
    ),
  hotel: (dice) =>
    drawStage('coast', dice) +
    place({ icon: 'hotel', x: 200, y: ground, size: 214, foot: 31 }) +
    palm(52, 108) +
    palm(350, 104),
  shop: (dice) =>
    drawStage('plaza', dice) +
    storefront(dice, 200, ground, drawingOf(dice.pick(['shopping-bags', 'handbag', 'shopping-cart']))),
  cafe: (dice) =>
    drawStage('plaza', dice) +
    storefront(dice, 200, ground, drawingOf('hot-beverage')) +
    place({ icon: 'potted-plant', x: 356, y: ground + 8, size: 62 }),
  showroom: (dice) =>
    drawStage('plaza', dice) +
    storefront(dice, 200, ground - 22, drawingOf('key')) +
    place({
      icon: 'saloon',
      x: 128,
      y: ground + 26,
      size: 150,
      foot: 26.3,
      own: [352, 26],
      paint: dice.pick(['white', 'blue', 'grey']),
    }) +
    place({
      icon: 'sport-utility-vehicle',
      x: 288,
      y: ground + 28,
      size: 140,
      foot: 28,
      own: [222, 13],
      paint: dice.pick(['white', 'black', 'beige']),
    }),
  warehouse: (dice) => drawStage('plaza', dice) + warehouse(dice, 200, ground),
  land: (dice) =>
    `${drawStage('desert', dice)}<path d="M70 ${ground - 22} 330 ${ground - 30} 380 ${ground + 34} 20 ${ground + 40}z" fill="#fff" fill-opacity=".35" stroke="#fff" stroke-width="4" stroke-dasharray="12 8"/>${place({ icon: 'round-pushpin', x: 200, y: ground + 4, size: 74 })}`,
  living: (dice, _name, turn) =>
    turned(
      turn,
      drawStage('room', dice, turn) +
        view(46, 40, 120, 104) +
        onWall('framed-picture', 204, 126, 58) +
        mat(206, 262, 150, dice.pick(soft)) +
        place({
          icon: 'couch-and-lamp',
          x: 218,
          y: 250,
          size: 186,
          foot: 31,
          own: [228, 24],
          paint: dice.pick(['', 'grey', 'green', 'beige', 'orange']),
        }) +
        place({ icon: 'potted-plant', x: 66, y: 250, size: 84 }),
    ),
  bedroom: (dice, _name, turn) =>
    turned(
      turn,
      drawStage('room', dice, turn) +
        view(252, 40, 108, 96) +
        onWall('framed-picture', 142, 118, 60) +
        mat(190, 266, 160, dice.pick(soft)) +
        place({
          icon: 'bed',
          x: 182,
          y: 254,
          size: 214,
          foot: 30,
          own: [228, 24],
          paint: dice.pick(['', 'green', 'red', 'grey']),
        }) +
        place({ icon: 'potted-plant', x: 344, y: 250, size: 76 }),
    ),
  kitchen: (dice) => {
    const [front, edge] = dice.pick([
      ['#ffffff', '#b9bdd0'],
      ['#7fa08f', '#e9dcc0'],
      ['#5f7392', '#dfe4ee'],
      ['#e9c9a6', '#9c6f45'],
    ] as const);
    return `${drawStage('room', dice)}<path fill="#fff" fill-opacity=".5" d="M0 88h400v90H0z"/><path stroke="${edge}" stroke-opacity=".3" stroke-width="1.500" d="M0 118h400M0 148h400M50 88v90M100 88v90M150 88v90M200 88v90M250 88v90M300 88v90M350 88v90"/>${cupboards(22, 62, front, edge)}<path fill="#8d93a8" d="M140 84h60l14 26h-88z"/>${cupboards(188, 82, front, edge)}<rect x="140" y="188" width="59" height="82" rx="3" fill="#3a3346"/><rect x="146" y="208" width="47" height="46" rx="4" fill="#6d7282"/><circle cx="170" cy="231" r="13" fill="#ffb36b" fill-opacity=".55"/><rect x="10" y="176" width="382" height="14" rx="4" fill="#efe9df"/>${onWall('teapot', 74, 178, 66)}${onWall('pot-of-food', 170, 178, 70)}${onWall('potted-plant', 344, 178, 76)}${onWall('red-apple', 252, 178, 34)}${onWall('lemon', 278, 178, 30)}`;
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
    place({ icon: 'chair', x: 92, y: 262, size: 108, foot: 30 }) +
    table(236, 262, 210) +
    onWall('desktop-computer', 236, 202, 92) +
    onWall('potted-plant', 316, 202, 42),
  emptyhall: (dice) =>
    `${drawStage('plain', dice)}<path d="M-60 -40 86 62v122L-60 300zM460 -40 314 62v122l146 116z" fill="#2b2438" fill-opacity=".06"/><path d="M-60 -40H460L314 62H86z" fill="#fff" fill-opacity=".5"/><path d="M-60 300 86 184h228l146 116v60H-60z" fill="#d9b48b"/><path stroke="#9a6a40" stroke-opacity=".25" stroke-width="2" d="M60 204h280M34 226h332M0 254h400M143 184 60 300M200 184v116M257 184l83 116"/>${view(128, 78, 144, 84)}<path stroke="#ffe9a8" stroke-width="6" stroke-linecap="round" d="M112 18h66M222 18h66M140 42h42M218 42h42"/>`,
  face: (dice, name) =>
    drawStage('plain', dice) +
    place({ icon: name.slice('face-'.length), x: 200, y: 300, size: 276, foot: 31, shadow: false }),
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
    `<defs><linearGradient id="card" x1="0" y1="0" x2="1" y2="0"><stop stop-color="#6a2c91"/><stop offset="1" stop-color="#e2557a"/></linearGradient></defs><rect x="-100" width="600" height="300" fill="url(#card)"/><circle cx="330" cy="150" r="80" fill="#fff" fill-opacity=".12"/><circle cx="60" cy="190" r="56" fill="#fff" fill-opacity=".1"/>${onWall('wrapped-gift', 330, 188, 76)}${onWall('sports', 258, 194, 72)}${onWall('party-popper', 52, 184, 60)}<text x="96" y="146" font-family="Arial, sans-serif" font-weight="700" font-size="20" fill="#fff">Post and win</text><text x="96" y="166" font-family="Arial, sans-serif" font-size="12" fill="#fff">A new car</text>`,
};

/** The scene of that name, if there is one: "logo-eagle" is a "logo". */
export function drawScene(name: string, seed: string, view: number): string | undefined {
  const scene = Object.hasOwn(scenes, name)
    ? scenes[name]
    : scenes[/^(face|logo|dashboard|seats)-/.exec(name)?.[1] ?? ''];
  return scene?.(new Dice(`${name}/${seed}/${view}`), name, Number(seed) || 1);
}

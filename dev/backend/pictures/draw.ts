import { Dice } from '../data/dice';
import { place, shade } from './place';
import { drawScene } from './scenes';
import { drawStage, ground, height, type StageName, width } from './stages';
import { subjects } from './subjects';

/** How the camera stands for the first picture of an ad, the second, and so on. */
const cameras = [
  { zoom: 1, x: 0, y: 0, flip: false },
  { zoom: 1.06, x: 6, y: -4, flip: true },
  { zoom: 1.55, x: -46, y: 14, flip: false },
  { zoom: 0.8, x: 0, y: 6, flip: false },
  { zoom: 1.6, x: 52, y: 10, flip: true },
  { zoom: 0.92, x: -18, y: 0, flip: true },
  { zoom: 1.9, x: 0, y: 30, flip: false },
  { zoom: 1.15, x: 0, y: 0, flip: false },
] as const;

function drawSubject(name: string, seed: string, view: number): string {
  const [kind = name, paint] = subjects[name] ? [name] : splitPaint(name);
  const subject = subjects[kind] ?? { icon: name, stages: ['studio', 'table'] satisfies StageName[] };
  const camera = cameras[(view - 1) % cameras.length]!;
  const one = new Dice(`${name}/${seed}`);
  const start = one.whole(0, subject.stages.length - 1);
  const coat = paint ?? (subject.paints ? one.pick(subject.paints) : undefined);
  const stage = subject.stages[(start + Math.floor((view - 1) / 2)) % subject.stages.length]!;
  const size = (subject.size ?? 190) * camera.zoom;
  return (
    drawStage(stage, new Dice(`${name}/${seed}/${stage}`)) +
    place({
      icon: subject.icon,
      x: width / 2 + camera.x,
      y: ground + 8 + camera.y * camera.zoom,
      size,
      foot: subject.foot,
      flip: camera.flip,
      hue: subject.hue ?? 352,
      paint: coat,
    })
  );
}

/** "suv-white" is a white "suv". */
function splitPaint(name: string): [string, string | undefined] {
  const at = name.lastIndexOf('-');
  const kind = name.slice(0, at);
  return at > 0 && subjects[kind] ? [kind, name.slice(at + 1)] : [name, undefined];
}

/** The picture of a path such as "suv-white/310001-2": subject, ad, number of the picture. The same path, the same picture. */
export function drawPicture(subject: string, file: string, wide: number, high: number): string {
  const [seed = '', view = '1'] = file.split('-');
  const number = Math.max(1, Number(view) || 1);
  const inside = drawScene(subject, seed, number) ?? drawSubject(subject, seed, number);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${wide}" height="${high}" viewBox="0 0 ${width} ${height}" preserveAspectRatio="xMidYMid slice">${shade}${inside}</svg>`;
}

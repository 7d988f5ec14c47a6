import { Dice } from '../data/dice';
import { place, shade } from './place';
import { drawScene } from './scenes';
import { drawStage, ground, height, width } from './stages';
import { type Subject, subjects } from './subjects';

/** How the camera stands for the first picture of an ad, the second, and so on. */
const cameras = [
  { zoom: 1, x: 0, y: 0, flip: false },
  { zoom: 1.06, x: 6, y: -4, flip: true },
  { zoom: 1.55, x: -46, y: 14, flip: false },
] as const;

function drawSubject(name: string, seed: string, view: number): string {
  const [kind = name, paint] = subjects[name] ? [name] : splitPaint(name);
  const subject: Subject = subjects[kind] ?? { icon: name, stages: ['studio', 'table'] };
  const camera = cameras[(view - 1) % cameras.length]!;
  const variant = Number(seed) || 0;
  const coat = paint ?? subject.paints?.[variant % subject.paints.length];
  const stage = subject.stages[(variant + Math.floor((view - 1) / 2)) % subject.stages.length]!;
  const size = (subject.size ?? 224) * camera.zoom;
  return (
    drawStage(stage, new Dice(`${name}/${seed}/${stage}`)) +
    place({
      icon: subject.icon,
      x: width / 2 + camera.x,
      y: ground + 8 + camera.y * camera.zoom,
      size,
      foot: subject.foot,
      flip: camera.flip && !subject.oneWay,
      own: subject.own,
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

/** The picture "suv-white/3-1": subject, variant, view. The same name, the same picture. */
export function drawPicture(subject: string, file: string, wide: number, high: number): string {
  const [seed = '', view = '1'] = file.split('-');
  const number = Math.max(1, Number(view) || 1);
  const inside = drawScene(subject, seed, number) ?? drawSubject(subject, seed, number);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${wide}" height="${high}" viewBox="0 0 ${width} ${height}" preserveAspectRatio="xMidYMid slice">${shade}${inside}</svg>`;
}

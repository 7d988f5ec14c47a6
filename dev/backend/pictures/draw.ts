import { SeededRandom } from '../data/seededRandom';
import { drawBackdrop, GROUND_Y, height, width } from './backdrops';
import { drawIcon, shade } from './drawIcon';
import { drawScene } from './scenes';
import { type PictureSubject, pictureSubjects } from './subjects';

/** Zoom, offset and mirroring for the first, second and third picture of an object. */
const CAMERAS = [
  { zoom: 1, x: 0, y: 0, isMirrored: false },
  { zoom: 1.06, x: 6, y: -4, isMirrored: true },
  { zoom: 1.55, x: -46, y: 14, isMirrored: false },
] as const;

/** Draws one object on a backdrop. Variants differ in the backdrop, and in the colour unless `name` contains one. */
function drawSubject(name: string, variantName: string, view: number): string {
  const { kind, colour } = splitColour(name);
  const subject: PictureSubject = pictureSubjects[kind] ?? { icon: name, backdrops: ['studio', 'table'] };
  const camera = CAMERAS[(view - 1) % CAMERAS.length]!;
  const variant = Number(variantName) || 0;
  const paintColour = colour ?? subject.colours?.[variant % subject.colours.length];
  // The first two views have the same backdrop, the third one has the next.
  const backdropIndex = variant + Math.floor((view - 1) / 2);
  const backdrop = subject.backdrops[backdropIndex % subject.backdrops.length]!;
  const size = (subject.size ?? 224) * camera.zoom;
  return (
    drawBackdrop(backdrop, new SeededRandom(`${name}/${variantName}/${backdrop}`)) +
    drawIcon({
      icon: subject.icon,
      x: width / 2 + camera.x,
      y: GROUND_Y + 8 + camera.y * camera.zoom,
      size,
      bottomY: subject.bottomY,
      isMirrored: camera.isMirrored && !subject.neverMirrored,
      paintableColours: subject.paintableColours,
      colour: paintColour,
    })
  );
}

/** Splits "suv-white" into "suv" and "white". The dash in a name such as "dining-table" isn't followed by a colour. */
function splitColour(name: string): { kind: string; colour?: string } {
  const dashIndex = name.lastIndexOf('-');
  const kind = name.slice(0, Math.max(0, dashIndex));
  const hasColour = !pictureSubjects[name] && pictureSubjects[kind];
  return hasColour ? { kind, colour: name.slice(dashIndex + 1) } : { kind: name };
}

/** Draws the SVG of a picture: `subject` "suv-white" with `file` "3-1" is the first view of its third variant. */
export function drawPicture(subject: string, file: string, pictureWidth: number, pictureHeight: number): string {
  const [variant = '', view = '1'] = file.split('-');
  const viewNumber = Math.max(1, Number(view) || 1);
  const content = drawScene(subject, variant, viewNumber) ?? drawSubject(subject, variant, viewNumber);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${pictureWidth}" height="${pictureHeight}" viewBox="0 0 ${width} ${height}" preserveAspectRatio="xMidYMid slice">${shade}${content}</svg>`;
}

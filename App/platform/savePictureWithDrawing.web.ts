import type { PictureWithDrawing } from './savePictureWithDrawing';

async function loadImage(src: string) {
  const image = Object.assign(new Image(), { src });
  await image.decode();
  return image;
}

export async function savePictureWithDrawing({ view, uri, width, height }: PictureWithDrawing): Promise<string> {
  const element: unknown = view.current;
  const svg = element instanceof HTMLElement ? element.querySelector('svg') : undefined;
  const canvas = Object.assign(document.createElement('canvas'), { width, height });
  const context = canvas.getContext('2d');
  if (!svg || !context) throw new Error('There is nothing to save');
  const drawing = svg.cloneNode(true) as SVGElement;
  drawing.setAttribute('width', String(width));
  drawing.setAttribute('height', String(height));
  const source = encodeURIComponent(new XMLSerializer().serializeToString(drawing));
  context.drawImage(await loadImage(uri), 0, 0, width, height);
  context.drawImage(await loadImage(`data:image/svg+xml,${source}`), 0, 0, width, height);
  const jpeg = await new Promise<Blob | null>((resolve) => canvas.toBlob(resolve, 'image/jpeg', 0.9));
  if (!jpeg) throw new Error('The picture cannot be saved');
  return `${URL.createObjectURL(jpeg)}#/drawn.jpg`;
}

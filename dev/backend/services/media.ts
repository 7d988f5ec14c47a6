import { Hono } from 'hono';
import type { Market } from '../market';
import { drawPicture } from '../pictures/draw';

const drawn = new Map<string, string>();
const kept = 3000;

/** "qa/suv-white/thumbnail/310001-2_440x330.webp", "qa/suv-white/310001-2.webp" or "suv-white/310001-2.webp". */
function readPath(path: string) {
  const parts = path.split('/').filter((part) => part !== 'thumbnail');
  const file = parts.pop() ?? '';
  const [, stem = file, wide, high] = /^(.*?)(?:_(\d+)x(\d+))?\.\w+$/.exec(file) ?? [];
  const size = (text: string | undefined, usual: number) => Math.min(2000, Math.max(16, Number(text ?? usual)));
  return { folder: parts.join('/'), subject: parts.at(-1) ?? '', stem, wide: size(wide, 900), high: size(high, 675) };
}

/** Pictures of all hosts. A path may come as one encoded component or with its slashes. */
export function media(market: Market) {
  return new Hono().get('/:host/*', (c) => {
    const [, , , host = '', ...rest] = new URL(c.req.url).pathname.split('/');
    let path: string;
    try {
      path = decodeURIComponent(rest.join('/')).replace(/^(ad-images-output|logos)\//, '');
    } catch {
      return c.json({ message: 'The path is not encoded soundly.' }, 400);
    }
    const { folder, subject, stem, wide, high } = readPath(path);
    const headers = { 'cache-control': 'public, max-age=86400' };
    const upload = market.uploads.get(`${host}/${folder}/${stem}`);
    if (upload) return c.body(upload.bytes, 200, { ...headers, 'content-type': upload.type });
    const name = `${subject}/${stem}_${wide}x${high}`;
    const picture = drawn.get(name) ?? drawPicture(subject, stem, wide, high);
    if (drawn.size > kept) drawn.clear();
    drawn.set(name, picture);
    return c.body(picture, 200, { ...headers, 'content-type': 'image/svg+xml' });
  });
}

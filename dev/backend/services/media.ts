import { Hono } from 'hono';
import type { MarketData } from '../market';
import { readPicture } from '../pictures/files';
import { toUploadKey } from './uploads';

/** Both "qa/suv-white/thumbnail/3-1_440x330.webp" and "qa/suv-white/3-1.webp" are the picture "suv-white/3-1". */
function getPictureName(path: string) {
  const parts = path.split('/').filter((part) => part !== 'thumbnail');
  const file = parts.pop() ?? '';
  const folder = parts.pop();
  const [, nameWithoutSize = ''] = /^(.*?)(?:_\d+x\d+)?\.\w+$/.exec(file) ?? [];
  return `${folder}/${nameWithoutSize}`;
}

/** Serves pictures for all media hosts. The slashes in the path may be URL-encoded. */
export function mediaRoutes(market: MarketData) {
  return new Hono().get('/:host/*', (c) => {
    // The address is "/media/HOST/PATH".
    const [, , host = '', ...encodedPath] = new URL(c.req.url).pathname.split('/');
    let path: string;
    try {
      path = decodeURIComponent(encodedPath.join('/')).replace(/^(ad-images-output|logos)\//, '');
    } catch {
      return c.json({ message: 'The path is not encoded soundly.' }, 400);
    }
    const name = getPictureName(path);
    const headers = { 'cache-control': 'public, max-age=86400' };
    const upload = market.uploads.get(toUploadKey(host, `${name}.webp`));
    if (upload) return c.body(upload.bytes, 200, { ...headers, 'content-type': upload.type });
    const picture = readPicture(name);
    if (!picture) return c.json({ message: 'There is no such picture.' }, 404);
    return c.body(picture, 200, { ...headers, 'content-type': 'image/webp' });
  });
}

import { createHmac, randomBytes } from 'node:crypto';
import { Hono } from 'hono';
import type { Id } from '@/services/records/schema';
import type { Market } from '../market';
import { type Asked, Refusal } from '../request';
import { Address } from '../words';

const secret = randomBytes(32);
const sign = (path: string) => createHmac('sha256', secret).update(path).digest('base64url');
const MEBIBYTE = 1024 * 1024;
/** A picture or document, and a gift's video. */
const largest = { video: 200 * MEBIBYTE, other: 25 * MEBIBYTE };

type Host = 'vehicles' | 'properties' | 'rewards';

/** One address for each path, in their order; a file can be put there without signing in. */
export function signUploads(asked: Asked, host: Host) {
  asked.signedIn;
  const paths = asked.texts('path');
  if (paths.length === 0) throw new Refusal(422, '"path" is missing.');
  return paths.map((path) => {
    const parts = path.split('/');
    if (parts.length < 2 || parts.some((part) => part === '' || part === '..'))
      throw new Refusal(422, `"${path}" is no folder and file.`);
    const file = `${host}/${path}`;
    return { signedUrl: new Address(`/blob/${encodeURIComponent(file)}?signature=${sign(file)}`) };
  });
}

const types: Record<string, string> = {
  jpg: 'image/jpeg',
  jpeg: 'image/jpeg',
  png: 'image/png',
  webp: 'image/webp',
  gif: 'image/gif',
  heic: 'image/heic',
  mp4: 'video/mp4',
  mov: 'video/quicktime',
  pdf: 'application/pdf',
};

/**
 * Where an upload is kept: host, folder, and file without its extension. The environment in front comes and goes
 * ("qa/car/1.jpg", "car/1.jpg"), and the media hosts serve every picture as .webp.
 */
export function uploadKey(host: string, path: string): string {
  const [folder = '', file = ''] = path.split('/').slice(-2);
  return `${host}/${folder}/${file.replace(/\.\w+$/, '')}`;
}

/** Width and height, as the file's own header tells them; 0 where it is neither PNG nor JPEG. */
function sizeOf({ buffer }: Uint8Array) {
  const file = new DataView(buffer);
  const length = file.byteLength - 9;
  if (length > 15 && file.getUint32(0) === 0x89504e47) return { width: file.getUint32(16), height: file.getUint32(20) };
  for (let at = 2; at < length; at += 2 + file.getUint16(at + 2)) {
    const isFrame = /^c[0-3579abdef]$/.test(file.getUint8(at + 1).toString(16));
    if (isFrame) return { width: file.getUint16(at + 7), height: file.getUint16(at + 5) };
  }
  return { width: 0, height: 0 };
}

const pictureKey = (fid: Id) => `site/uploads/${fid}`;

/** Keeps the one file of a form for the main site, whose later requests name it by its `fid`; a picture, as a rule. */
export async function keepPicture({ c, market }: Asked, field: string, isPicture = true) {
  const file = (await c.req.formData()).get(field);
  if (!(file instanceof File) || file.size === 0) throw new Refusal(422, `"${field}" is missing.`);
  if (isPicture && !file.type.startsWith('image/')) throw new Refusal(422, 'This is no picture.');
  const bytes = new Uint8Array(await file.arrayBuffer());
  const fid = market.uploads.size + 1;
  market.uploads.set(pictureKey(fid), { bytes, type: file.type });
  return { fid, ...sizeOf(bytes) };
}

/** Where the picture of that `fid` can be seen, if there is one. */
export const pictureOf = (market: Market, fid: Id) =>
  market.uploads.has(pictureKey(fid)) ? new Address(`/media/${pictureKey(fid)}.webp`) : undefined;

/** The storage behind the signed addresses. */
export function blob(market: Market) {
  return new Hono().put('/:file', async (c) => {
    const file = c.req.param('file');
    if (c.req.query('signature') !== sign(file))
      return c.json({ message: 'The signature does not fit this address.' }, 403);
    if (c.req.header('x-ms-blob-type') !== 'BlockBlob')
      return c.json({ message: '"x-ms-blob-type" must be "BlockBlob".' }, 400);
    const bytes = new Uint8Array(await c.req.arrayBuffer());
    const [host = '', ...path] = file.split('/');
    const extension = file.split('.').pop()?.toLowerCase() ?? '';
    const type = types[extension] ?? 'application/octet-stream';
    if (bytes.length === 0 || bytes.length > largest[type.startsWith('video/') ? 'video' : 'other'])
      return c.json({ message: 'The file is empty or too large.' }, 413);
    market.uploads.set(uploadKey(host, path.join('/')), { bytes, type });
    return c.body(null, 201);
  });
}

import { createHmac, randomBytes } from 'node:crypto';
import { Hono } from 'hono';
import type { Id } from '@/services/records/schema';
import { RelativeUrl } from '../localization';
import type { MarketData } from '../market';
import { type ApiRequest, HttpError } from '../request';

const secret = randomBytes(32);
const sign = (path: string) => createHmac('sha256', secret).update(path).digest('base64url');
const MEBIBYTE = 1024 * 1024;
const MAX_BYTES = { video: 200 * MEBIBYTE, other: 25 * MEBIBYTE };

type Host = 'vehicles' | 'properties' | 'rewards';

/** Returns a signed URL for each path in the request. The app then uploads the file there, without signing in. */
export function createUploadUrls(request: ApiRequest, host: Host) {
  request.requireSignedIn();
  const paths = request.texts('path');
  if (paths.length === 0) throw new HttpError(422, '"path" is missing.');
  request.requireNumber('fileType');
  return paths.map((path) => {
    const parts = path.split('/');
    const isValid = parts.length >= 2 && parts.every((part) => part !== '' && part !== '..');
    if (!isValid) throw new HttpError(422, `"${path}" is no folder and file.`);
    const file = `${host}/${path}`;
    return { signedUrl: new RelativeUrl(`/blob/${encodeURIComponent(file)}?signature=${sign(file)}`) };
  });
}

const MIME_TYPES: Record<string, string> = {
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

function getMediaType(path: string) {
  const extension = path.split('.').pop()?.toLowerCase() ?? '';
  return MIME_TYPES[extension] ?? 'application/octet-stream';
}

/**
 * Key of an uploaded file: host, folder and file name without extension. The path may start with an environment
 * ("qa/car/1.jpg"), and the app requests every picture as .webp.
 */
export function toUploadKey(host: string, path: string): string {
  const [folder = '', file = ''] = path.split('/').slice(-2);
  return `${host}/${folder}/${file.replace(/\.\w+$/, '')}`;
}

const PNG_SIGNATURE = 0x89504e47;

/** Reads width and height from the header of a PNG or JPEG file; returns 0 for other files. */
function readPictureSize({ buffer }: Uint8Array) {
  const view = new DataView(buffer);
  const end = view.byteLength - 9;
  const isPng = end > 15 && view.getUint32(0) === PNG_SIGNATURE;
  if (isPng) return { width: view.getUint32(16), height: view.getUint32(20) };
  // A JPEG file consists of segments: a marker of two bytes, the segment's length in two bytes, and its data.
  for (let offset = 2; offset < end; offset += 2 + view.getUint16(offset + 2)) {
    const marker = view.getUint8(offset + 1).toString(16);
    const containsSize = /^c[0-3579abdef]$/.test(marker);
    if (containsSize) return { width: view.getUint16(offset + 7), height: view.getUint16(offset + 5) };
  }
  return { width: 0, height: 0 };
}

const toPictureKey = (fid: Id) => `site/uploads/${fid}`;

/** Stores a file that was uploaded to the main site. Later requests refer to it by `fid`. */
export async function storeUploadedFile(
  { c, market }: ApiRequest,
  field: string,
  fileType: 'picture' | 'any' = 'picture',
) {
  const form = await c.req.formData();
  const file = form.get(field);
  if (!(file instanceof File) || file.size === 0 || !file.name) throw new HttpError(422, `"${field}" is missing.`);
  if (fileType === 'picture' && !file.type.startsWith('image/')) throw new HttpError(422, 'This is no picture.');
  const bytes = new Uint8Array(await file.arrayBuffer());
  const fid = market.uploads.size + 1;
  market.uploads.set(toPictureKey(fid), { bytes, type: file.type });
  return { fid, ...readPictureSize(bytes) };
}

export const getUploadedPictureUrl = (market: MarketData, fid: Id) =>
  market.uploads.has(toPictureKey(fid)) ? new RelativeUrl(`/media/${toPictureKey(fid)}.webp`) : undefined;

/** Accepts uploads to the signed URLs, as a cloud storage service does. */
export function uploadRoutes(market: MarketData) {
  return new Hono().put('/:file', async (c) => {
    const file = c.req.param('file');
    if (c.req.query('signature') !== sign(file))
      return c.json({ message: 'The signature does not fit this address.' }, 403);
    if (c.req.header('x-ms-blob-type') !== 'BlockBlob')
      return c.json({ message: '"x-ms-blob-type" must be "BlockBlob".' }, 400);
    const bytes = new Uint8Array(await c.req.arrayBuffer());
    const [host = '', ...path] = file.split('/');
    const type = getMediaType(file);
    const maxBytes = type.startsWith('video/') ? MAX_BYTES.video : MAX_BYTES.other;
    if (bytes.length === 0 || bytes.length > maxBytes)
      return c.json({ message: 'The file is empty or too large.' }, 413);
    market.uploads.set(toUploadKey(host, path.join('/')), { bytes, type });
    return c.body(null, 201);
  });
}

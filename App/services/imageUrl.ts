import { BACK_ENDS, type BackEnd, type PictureSizes } from '@/config/BackEnds';
import { SHARED_IMG_URL } from '@/config/EnvironmentConfig';
import { IMAGE_STYLE_NAME, ZEL_NEXT_IMAGE_CONTAINER } from '@/config/VehiclesConstants';
import type { Id } from './records/readers';

type Container = (typeof ZEL_NEXT_IMAGE_CONTAINER)[keyof typeof ZEL_NEXT_IMAGE_CONTAINER];

/**
 * Where a stored picture can be seen in a style's size. A style's number means something else on each back end; a
 * cache time makes the address new when the smaller pictures were made anew.
 */
export function getImageUrl(
  path: string | undefined,
  style: number,
  cacheTime?: Id,
  backEnd: BackEnd = 'vehicles',
  container: Container = ZEL_NEXT_IMAGE_CONTAINER.Ad,
) {
  if (path?.startsWith('http')) return path;
  const { base, sizes } = BACK_ENDS[backEnd].media;
  const isLogo = container === ZEL_NEXT_IMAGE_CONTAINER.Profile;
  const folder = `${isLogo ? SHARED_IMG_URL : base}${container}/`;
  if (!path) return folder;
  // `encodeURIComponent` throws at half of an emoji.
  const file = encodeURIComponent(filePart(path, style, isLogo, sizes).replace(/\p{Surrogate}/gu, ''));
  return `${folder}${file}${cacheTime ? `?cache_t=${cacheTime}` : ''}`;
}

/** `env/folder/file.jpg` lies at `env/folder/file.webp`, its smaller pictures under `env/folder/thumbnail/`. */
function filePart(path: string, style: number, isLogo: boolean, sizes: PictureSizes) {
  const cut = path.indexOf('/', path.indexOf('/') + 1);
  const head = cut > 0 ? path.slice(0, cut) : path;
  const name = cut > 0 ? path.slice(cut + 1) : '';
  const stem = name.slice(0, Math.max(0, name.lastIndexOf('.')));
  if (style === IMAGE_STYLE_NAME.ORIGINAL) return `${head}/${isLogo ? name : `${stem}.webp`}`;
  const size = sizes[style];
  if (!size) throw new Error(`No picture size for style ${style}`);
  return `${head}/thumbnail/${stem}_${size[0]}x${size[1]}.webp`;
}

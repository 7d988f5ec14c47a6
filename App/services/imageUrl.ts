import { BACK_ENDS, type BackEnd, type PictureSizesByStyle } from '@/config/BackEnds';
import { SHARED_IMG_URL } from '@/config/EnvironmentConfig';
import { IMAGE_STYLE_NAME, ZEL_NEXT_IMAGE_CONTAINER } from '@/config/VehiclesConstants';
import type { Id } from './records/schema';

type Container = (typeof ZEL_NEXT_IMAGE_CONTAINER)[keyof typeof ZEL_NEXT_IMAGE_CONTAINER];

/**
 * Returns the URL of a picture in the media storage. `style` is the number of a picture size, which differs between
 * back ends. `cacheTime` is the time when the resized pictures were generated; with it in the URL, browsers don't show
 * older ones from their cache.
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
  // `encodeURIComponent` throws an error for half an emoji (a lone surrogate).
  const file = encodeURIComponent(getFilePath(path, style, isLogo, sizes).replace(/\p{Surrogate}/gu, ''));
  return `${folder}${file}${cacheTime ? `?cache_t=${cacheTime}` : ''}`;
}

/**
 * Returns the path in the media storage. The original `env/folder/file.jpg` is stored as `env/folder/file.webp`, and
 * resized pictures as `env/folder/thumbnail/file_440x330.webp`.
 */
function getFilePath(path: string, style: number, isLogo: boolean, sizes: PictureSizesByStyle) {
  const slashIndex = path.indexOf('/', path.indexOf('/') + 1);
  const directory = slashIndex > 0 ? path.slice(0, slashIndex) : path;
  const fileName = slashIndex > 0 ? path.slice(slashIndex + 1) : '';
  const baseName = fileName.slice(0, Math.max(0, fileName.lastIndexOf('.')));
  if (style === IMAGE_STYLE_NAME.ORIGINAL) return `${directory}/${isLogo ? fileName : `${baseName}.webp`}`;
  const size = sizes[style];
  if (!size) throw new Error(`No picture size for style ${style}`);
  return `${directory}/thumbnail/${baseName}_${size[0]}x${size[1]}.webp`;
}

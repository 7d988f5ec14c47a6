import { BACK_ENDS, type BackEndId, type ImageStyleSizes } from '@/config/BackEnds';
import { SHARED_IMG_URL } from '@/config/EnvironmentConfig';
import { IMAGE_STYLE_NAME, ZEL_NEXT_IMAGE_CONTAINER } from '@/config/VehiclesConstants';
import type { Id } from './records/schema';

type Container = (typeof ZEL_NEXT_IMAGE_CONTAINER)[keyof typeof ZEL_NEXT_IMAGE_CONTAINER];

/**
 * Returns the URL of a picture in the media storage. `style` selects one of the back end's picture sizes, for example
 * `IMAGE_STYLE_NAME.THUMBNAIL`. `cacheTime` is the time when the sizes were generated. It is part of the URL, so that
 * caches don't return an older version.
 */
export function getImageUrl(
  path: string | undefined,
  style: number,
  cacheTime?: Id,
  backEnd: BackEndId = 'vehicles',
  container: Container = ZEL_NEXT_IMAGE_CONTAINER.Ad,
) {
  if (path?.startsWith('http')) return path;
  // An unknown back end counts as "vehicles".
  const { base, sizes } = (BACK_ENDS[backEnd] ?? BACK_ENDS.vehicles).media;
  // The container `Profile` has the logos of companies, which all back ends share.
  const isLogo = container === ZEL_NEXT_IMAGE_CONTAINER.Profile;
  const folder = `${isLogo ? SHARED_IMG_URL : base}${container}/`;
  // Callers expect a URL even if there is no picture.
  if (!path) return folder;
  // Remove lone surrogates, such as half an emoji, because `encodeURIComponent` throws an error for them.
  const file = encodeURIComponent(getFilePath(path, style, isLogo, sizes).replace(/\p{Surrogate}/gu, ''));
  return `${folder}${file}${cacheTime ? `?cache_t=${cacheTime}` : ''}`;
}

/**
 * Returns the storage path of a picture in one size. For the uploaded file `env/folder/file.jpg`, the original size is
 * in `env/folder/file.webp`, and a smaller one in `env/folder/thumbnail/file_440x330.webp`.
 */
function getFilePath(path: string, style: number, isLogo: boolean, sizes: ImageStyleSizes) {
  const segments = path.split('/');
  const directory = segments.slice(0, 2).join('/');
  const fileName = segments.slice(2).join('/');
  const baseName = fileName.split('.').slice(0, -1).join('.');
  if (style === IMAGE_STYLE_NAME.ORIGINAL) return `${directory}/${isLogo ? fileName : `${baseName}.webp`}`;
  const size = sizes[style];
  if (!size) throw new Error(`No picture size for style ${style}`);
  const [width, height] = size;
  return `${directory}/thumbnail/${baseName}_${width}x${height}.webp`;
}

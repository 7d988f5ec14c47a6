import { BACK_ENDS, type BackEndId, type ImageStyleSizes } from '@/config/BackEnds';
import { SHARED_IMG_URL } from '@/config/EnvironmentConfig';
import { IMAGE_STYLE_NAME, ZEL_NEXT_IMAGE_CONTAINER } from '@/config/VehiclesConstants';
import type { Id } from './records/schema';

type Container = (typeof ZEL_NEXT_IMAGE_CONTAINER)[keyof typeof ZEL_NEXT_IMAGE_CONTAINER];

/**
 * Returns the URL of a picture in the media storage. `style` selects one of the back end's picture sizes, for example
 * `IMAGE_STYLE_NAME.THUMBNAIL`. `cacheTime` is the time when the sizes were generated. It is part of the URL, so that
 * caches don't return an older version. Without `path`, the URL leads to no picture.
 */
export function getImageUrl(
  path: string | undefined,
  style: number,
  cacheTime?: Id,
  backEnd: BackEndId = 'vehicles',
  container: Container = ZEL_NEXT_IMAGE_CONTAINER.Ad,
) {
  if (path?.startsWith('http')) return path;
  const { base, sizes } = BACK_ENDS[backEnd].media;
  const isLogo = container === ZEL_NEXT_IMAGE_CONTAINER.Profile;
  const folder = `${isLogo ? SHARED_IMG_URL : base}${container}/`;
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
  const slashIndex = path.indexOf('/', path.indexOf('/') + 1);
  const directory = slashIndex > 0 ? path.slice(0, slashIndex) : path;
  const fileName = slashIndex > 0 ? path.slice(slashIndex + 1) : '';
  const baseName = fileName.slice(0, Math.max(0, fileName.lastIndexOf('.')));
  if (style === IMAGE_STYLE_NAME.ORIGINAL) return `${directory}/${isLogo ? fileName : `${baseName}.webp`}`;
  const size = sizes[style];
  if (!size) throw new Error(`No picture size for style ${style}`);
  return `${directory}/thumbnail/${baseName}_${size[0]}x${size[1]}.webp`;
}

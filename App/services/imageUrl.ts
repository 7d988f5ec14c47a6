import { REWARDS_IMG_URL } from '@rewards/config/RewardsConfig';
import { REWARD_STYLE_SIZES } from '@rewards/config/RewardsConstants';
import { BASE_PROPERTIES_IMAGE, BASE_ZEL_NEXT_IMAGE } from '@/config/BaseUrls';
import { SHARED_IMG_URL } from '@/config/EnvironmentConfig';
import { PROPERTY_IMAGE_STYLE_SIZES } from '@/config/PropertiesConstants';
import { IMAGE_STYLE_NAME, IMAGE_STYLE_SIZES, ZEL_NEXT_IMAGE_CONTAINER } from '@/config/VehiclesConstants';
import { lookUp } from '@/utils/ValueHelpers';
import type { Id, ZelNextCategory } from './records';

type Sizes = Readonly<Record<number, 0 | readonly [width: number, height: number]>>;

const MEDIA: Record<ZelNextCategory, { base: string; sizes: Sizes }> = {
  vehicles: { base: BASE_ZEL_NEXT_IMAGE, sizes: IMAGE_STYLE_SIZES },
  properties: { base: BASE_PROPERTIES_IMAGE, sizes: PROPERTY_IMAGE_STYLE_SIZES },
  rewards: { base: REWARDS_IMG_URL, sizes: REWARD_STYLE_SIZES },
};

type Container = (typeof ZEL_NEXT_IMAGE_CONTAINER)[keyof typeof ZEL_NEXT_IMAGE_CONTAINER];

/**
 * Where a stored picture can be seen in a style's size. A style's number means something else in each vertical; a
 * cache time makes the address new when the smaller pictures were made anew.
 */
export function getImageUrl(
  path: string | null | undefined,
  style: number,
  cacheTime?: Id | false | null,
  vertical: ZelNextCategory | '' = 'vehicles',
  container: Container = ZEL_NEXT_IMAGE_CONTAINER.Ad,
) {
  const stored = typeof path === 'string' ? path : '';
  if (stored.startsWith('http')) return stored;
  const { base, sizes } = lookUp(MEDIA, vertical) ?? MEDIA.vehicles;
  const isLogo = container === ZEL_NEXT_IMAGE_CONTAINER.Profile;
  const folder = `${isLogo ? SHARED_IMG_URL : base}${container}/`;
  if (!stored) return folder;
  const file = encodeURIComponent(filePart(stored, style, isLogo, sizes));
  return `${folder}${file}${cacheTime ? `?cache_t=${cacheTime}` : ''}`;
}

/** `env/folder/file.jpg` lies at `env/folder/file.webp`, its smaller pictures under `env/folder/thumbnail/`. */
function filePart(path: string, style: number, isLogo: boolean, sizes: Sizes) {
  const cut = path.indexOf('/', path.indexOf('/') + 1);
  const head = cut > 0 ? path.slice(0, cut) : path;
  const name = cut > 0 ? path.slice(cut + 1) : '';
  const stem = name.slice(0, Math.max(0, name.lastIndexOf('.')));
  if (style === IMAGE_STYLE_NAME.ORIGINAL) return `${head}/${isLogo ? name : `${stem}.webp`}`;
  const size = sizes[style];
  if (!size) throw new Error(`No picture size for style ${style}`);
  return `${head}/thumbnail/${stem}_${size[0]}x${size[1]}.webp`;
}

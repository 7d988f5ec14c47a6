import { REWARDS_IMG_URL } from '@rewards/config/RewardsConfig';
import { REWARD_STYLE_SIZES } from '@rewards/config/RewardsConstants';
import { BASE_PROPERTIES_IMAGE, BASE_ZEL_NEXT_IMAGE } from './BaseUrls';
import { CATEGORIES_IDS, NEXT_SHOWROOM_SUB_ID, SUB_CATEGORIES_IDS } from './CategoryConstants';
import { type AdSectionKey, ENUM_USER_AD_SECTION_KEY, NEXT_VERTICALS, type NextVertical } from './CommonEnums';
import { isProperty, PROPERTY_IMAGE_STYLE_SIZES } from './PropertiesConstants';
import { IMAGE_STYLE_SIZES, ZEL_NEXT_CATEGORIES } from './VehiclesConstants';

/** Every back end but the main site, by the name that its ads carry as their `zelNextCategory`. */
export type NewerBackEnd = (typeof ZEL_NEXT_CATEGORIES)[keyof typeof ZEL_NEXT_CATEGORIES];

/** A back end that serves ads; the empty text is the main site, whose ads carry no name. */
export type BackEnd = '' | NewerBackEnd;

export type PictureSizes = Readonly<Record<number, 0 | readonly [width: number, height: number]>>;

interface BackEndEntry {
  /** The section that holds its ads where lists are divided. */
  section: AdSectionKey;
  /** Its number in the shared service's calls. */
  vertical?: NextVertical;
  /** Where its pictures lie, and their sizes by style. */
  media: { base: string; sizes: PictureSizes };
}

const vehiclesMedia = { base: BASE_ZEL_NEXT_IMAGE, sizes: IMAGE_STYLE_SIZES };

/** All that differs between the back ends of ads. */
export const BACK_ENDS: Readonly<Record<BackEnd, BackEndEntry>> = {
  // The main site sends full picture addresses, so `media` is not used for them.
  '': { section: ENUM_USER_AD_SECTION_KEY.D8, media: vehiclesMedia },
  vehicles: {
    section: ENUM_USER_AD_SECTION_KEY.Car,
    vertical: NEXT_VERTICALS.VEHICLES,
    media: vehiclesMedia,
  },
  properties: {
    section: ENUM_USER_AD_SECTION_KEY.PROPERTIES,
    vertical: NEXT_VERTICALS.PROPERTIES,
    media: { base: BASE_PROPERTIES_IMAGE, sizes: PROPERTY_IMAGE_STYLE_SIZES },
  },
  rewards: {
    section: ENUM_USER_AD_SECTION_KEY.ZELLORA_REWARDS,
    vertical: NEXT_VERTICALS.REWARDS,
    media: { base: REWARDS_IMG_URL, sizes: REWARD_STYLE_SIZES },
  },
};

export const isBackEnd = (name: unknown): name is BackEnd => typeof name === 'string' && Object.hasOwn(BACK_ENDS, name);

type CategoryId = number | string | null;

/** Of the vehicles, the newer back end serves the cars and their showrooms alone. */
const NEWER_VEHICLES: readonly number[] = [SUB_CATEGORIES_IDS.Cars, NEXT_SHOWROOM_SUB_ID];

/** Which back end serves the ads of a category; `path` leads from its first sub-category to the chosen one. */
export function backEndOfCategory(category?: CategoryId, path: readonly CategoryId[] | CategoryId = []): BackEnd {
  const id = Number(category);
  if (id === CATEGORIES_IDS.ZelloraRewards) return ZEL_NEXT_CATEGORIES.Rewards;
  if (isProperty(id)) return ZEL_NEXT_CATEGORIES.Properties;
  const isNewer = [path].flat().some((subCategory) => NEWER_VEHICLES.includes(Number(subCategory)));
  return id === CATEGORIES_IDS.Vehicles && isNewer ? ZEL_NEXT_CATEGORIES.Vehicles : '';
}

/** Which one promotes ads of a top category: of all vehicles, the one that serves the cars. */
export const backEndOfFeatured = (category?: CategoryId): BackEnd =>
  Number(category) === CATEGORIES_IDS.Vehicles ? ZEL_NEXT_CATEGORIES.Vehicles : backEndOfCategory(category);

import { REWARDS_IMG_URL } from '@rewards/config/RewardsConfig';
import { REWARD_STYLE_SIZES } from '@rewards/config/RewardsConstants';
import { BASE_PROPERTIES_IMAGE, BASE_ZEL_NEXT_IMAGE } from './BaseUrls';
import { CATEGORIES_IDS, NEXT_SHOWROOM_SUB_ID, SUB_CATEGORIES_IDS } from './CategoryConstants';
import { type AdSectionKey, ENUM_USER_AD_SECTION_KEY, NEXT_VERTICALS, type VerticalId } from './CommonEnums';
import { isPropertyCategory, PROPERTY_IMAGE_STYLE_SIZES } from './PropertiesConstants';
import { IMAGE_STYLE_SIZES, ZEL_NEXT_CATEGORIES } from './VehiclesConstants';

/** Id of a back end other than the main site. An ad's `zelNextCategory` has this type. */
export type ZelNextBackEndId = (typeof ZEL_NEXT_CATEGORIES)[keyof typeof ZEL_NEXT_CATEGORIES];

/** Id of a back end that serves ads. The main site's id is an empty string. */
export type BackEndId = '' | ZelNextBackEndId;

export type ImageStyleSizes = Readonly<Record<number, 0 | readonly [width: number, height: number]>>;

interface BackEndEntry {
  section: AdSectionKey;
  vertical?: VerticalId;
  media: { base: string; sizes: ImageStyleSizes };
}

const vehiclesMedia = { base: BASE_ZEL_NEXT_IMAGE, sizes: IMAGE_STYLE_SIZES };

export const BACK_ENDS: Readonly<Record<BackEndId, BackEndEntry>> = {
  // The main site normally sends complete picture URLs. `media` is only used for relative paths.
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

export const isBackEndId = (name: unknown): name is BackEndId =>
  typeof name === 'string' && Object.hasOwn(BACK_ENDS, name);

/** Returns the main site's id for an unknown name, which a link or a stored ad can contain. */
export const toBackEndId = (name: unknown): BackEndId => (isBackEndId(name) ? name : '');

type CategoryId = number | string | null;

/** Sub-categories on the vehicles back end: cars and their showrooms. Other vehicles are on the main site. */
const VEHICLES_BACK_END_SUB_IDS: readonly number[] = [SUB_CATEGORIES_IDS.Cars, NEXT_SHOWROOM_SUB_ID];

/**
 * Returns the back end that serves a top-level category. Only in "Vehicles", this depends on the sub-category:
 * `subCategoryIds` is its id, or the ids from the top level down to it.
 */
export function getBackEndOfCategory(
  category?: CategoryId,
  subCategoryIds: readonly CategoryId[] | CategoryId = [],
): BackEndId {
  const id = Number(category);
  if (id === CATEGORIES_IDS.ZelloraRewards) return ZEL_NEXT_CATEGORIES.Rewards;
  if (isPropertyCategory(id)) return ZEL_NEXT_CATEGORIES.Properties;
  const isCarOrShowroom = [subCategoryIds].flat().some((subId) => VEHICLES_BACK_END_SUB_IDS.includes(Number(subId)));
  return id === CATEGORIES_IDS.Vehicles && isCarOrShowroom ? ZEL_NEXT_CATEGORIES.Vehicles : '';
}

/** Returns the back end that serves the featured ads of a top-level category. In "Vehicles", only cars are featured. */
export const getFeaturedAdsBackEndId = (category?: CategoryId): BackEndId =>
  Number(category) === CATEGORIES_IDS.Vehicles ? ZEL_NEXT_CATEGORIES.Vehicles : getBackEndOfCategory(category);

import { AdType } from '@/config/AdFormConstants';
import { type BackEndId, getBackEndOfCategory } from '@/config/BackEnds';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { t } from '@/i18n/translate';
import type { CreateAdParams } from '@/navigation/params';
import type { MainSiteAdDetail, VehicleDetail } from '@/services/records/adDetails';
import type { Id } from '@/services/records/schema';
import type { EditableAd } from '@/store/adDetail/selectors';

/** Identifies the ad that a form creates or edits, and its category. */
export interface AdIdAndCategory {
  categoryId?: number;
  categoryName: string;
  subCategoryId: readonly Id[];
  subCategoryName: readonly string[];
  isJob: boolean;
  isJobSeeker: boolean;
  isDraft: boolean;
  /** Empty for a new ad. */
  editAdId: string;
  /** The ad's back end, but empty for properties. To recognize a property, use `isPropertyCategory(categoryId)`. */
  zelNextCategory: Exclude<BackEndId, 'properties' | 'rewards'>;
}

/**
 * Returns the key of the form's stored draft. There is one draft for each sub-category in which the user creates an ad,
 * and one for each edited ad.
 */
export const getFormDraftKey = ({ categoryId, subCategoryId, editAdId }: AdIdAndCategory) =>
  [categoryId, ...subCategoryId, editAdId].join('/');

const { Jobs, JobSeeker } = CATEGORIES_IDS;
/** Main-site ads of these types have no category id in their record. */
const CATEGORY_ID_BY_TYPE: Partial<Record<string, number>> = { [AdType.JOB]: Jobs, [AdType.JOBSEEKER]: JobSeeker };

function getCategoryName(categoryId?: number, name = '') {
  if (categoryId === Jobs) return t('common:job');
  if (categoryId === JobSeeker) return t('common:jobseeker');
  // Ads of the newer back ends only have the category's English name. Use the app's translation, with that name as the
  // fallback.
  return t([`category:${categoryId}`, name]);
}

/** The ids and names of an ad's sub-category and of its parents, from the top level down. */
interface SubCategoryPath {
  ids: readonly Id[];
  names: readonly string[];
}

/**
 * Returns the category of an edited ad. The record of a main-site ad can lack it, so the category that was passed to the
 * form takes precedence.
 */
function getEditedAdCategory(ad: EditableAd, routeCategoryId?: number) {
  if (ad.zelNextCategory === 'properties') {
    const categoryName = getCategoryName(ad.categoryId, ad.category?.name);
    return {
      categoryId: ad.categoryId,
      categoryName,
      subCategory: { ids: ad.subcategoryId, names: ad.subcategoryName },
    };
  }
  const categoryIdOfType = CATEGORY_ID_BY_TYPE[ad.type ?? ''];
  const categoryId = routeCategoryId || categoryIdOfType || ad.category_id;
  return {
    categoryId,
    categoryName: getCategoryName(categoryId, ad.category),
    subCategory: ad.zelNextCategory ? getSubCategory(ad) : getMainSiteSubCategory(ad, categoryId),
  };
}

const DEFAULT_JOB_CATEGORY_ID = 1;

/** On the main site, jobs and job seekers have their own fields for the sub-category. */
function getMainSiteSubCategory(ad: MainSiteAdDetail, categoryId?: number): SubCategoryPath {
  const toNames = (name?: string) => (name === undefined ? [] : [name]);
  if (categoryId === Jobs) {
    const roleId = Number(ad.role_id);
    return { ids: roleId ? [roleId] : [], names: toNames(ad.role) };
  }
  if (categoryId === JobSeeker)
    return { ids: [Number(ad.job_category_id) || DEFAULT_JOB_CATEGORY_ID], names: toNames(ad.job_category) };
  if (!ad.category_list?.length) return getSubCategory(ad);
  return {
    ids: ad.category_list.map(({ id = '' }) => id),
    names: ad.category_list.map(({ name = '' }) => name),
  };
}

/** These records contain either a single id and name, or a list of them. */
function getSubCategory({ subcategory_id = [], subcategory = [] }: MainSiteAdDetail | VehicleDetail): SubCategoryPath {
  return { ids: [subcategory_id].flat(), names: [subcategory].flat() };
}

/**
 * Returns the category of a new or edited ad, and the id of the edited ad. A category in the route's parameters takes
 * precedence over the category of the edited ad, because the user has just selected it.
 */
export function getAdIdAndCategory(params: CreateAdParams, edited?: EditableAd): AdIdAndCategory {
  const routeCategoryId = Number(params.categoryId) || undefined;
  // The category determines which fields of the ad's record contain the sub-category.
  const editedAdCategory = edited && getEditedAdCategory(edited, routeCategoryId);
  const categoryId = routeCategoryId ?? editedAdCategory?.categoryId;
  const subCategoryId = params.subcategoryId ?? editedAdCategory?.subCategory.ids ?? [];
  const backEnd = getBackEndOfCategory(categoryId, subCategoryId);
  return {
    categoryId,
    categoryName: params.categoryName ?? editedAdCategory?.categoryName ?? getCategoryName(routeCategoryId),
    subCategoryId,
    subCategoryName: params.subcategoryName ?? editedAdCategory?.subCategory.names ?? [],
    isJob: categoryId === Jobs,
    isJobSeeker: categoryId === JobSeeker,
    isDraft: params.isDraft ?? false,
    editAdId: String(params.editId ?? ''),
    zelNextCategory: backEnd === 'properties' || backEnd === 'rewards' ? '' : backEnd,
  };
}

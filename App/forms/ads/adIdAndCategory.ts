import { AdType } from '@/config/AdFormConstants';
import { getBackEndOfCategory } from '@/config/BackEnds';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { t } from '@/i18n/translate';
import type { CreateAdParams } from '@/navigation/params';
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
  /**
   * 'vehicles' for ads of the vehicles back end, '' for all others. To recognize a property, use
   * `isPropertyCategory(categoryId)`.
   */
  zelNextCategory: 'vehicles' | '';
}

/**
 * Returns the key of the form's stored draft. There is one draft for each sub-category in which the user creates an ad,
 * and one for each edited ad.
 */
export const getFormDraftKey = ({ categoryId, subCategoryId, editAdId }: AdIdAndCategory) =>
  [categoryId, ...subCategoryId, editAdId].join('/');

type AdCategory = Pick<AdIdAndCategory, 'categoryId' | 'categoryName' | 'subCategoryId' | 'subCategoryName'>;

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

function getEditedAdCategory(ad: EditableAd, routeCategoryId?: number): AdCategory {
  if (ad.zelNextCategory === 'properties') {
    const { categoryId, category, subcategoryId: subCategoryId, subcategoryName: subCategoryName } = ad;
    return { categoryId, categoryName: getCategoryName(categoryId, category?.name), subCategoryId, subCategoryName };
  }
  const categoryId = routeCategoryId || CATEGORY_ID_BY_TYPE[ad.type ?? ''] || ad.category_id;
  const createCategory = (ids: Id | readonly Id[] = [], names: string | readonly string[] = []) => ({
    categoryId,
    categoryName: getCategoryName(categoryId, ad.category),
    subCategoryId: [ids].flat(),
    subCategoryName: [names].flat(),
  });
  if (ad.zelNextCategory) return createCategory(ad.subcategory_id, ad.subcategory);
  if (categoryId === Jobs) return createCategory(Number(ad.role_id) || [], ad.role);
  if (categoryId === JobSeeker) {
    const defaultJobCategoryId = 1;
    return createCategory(Number(ad.job_category_id) || defaultJobCategoryId, ad.job_category);
  }
  if (!ad.category_list?.length) return createCategory(ad.subcategory_id, ad.subcategory);
  return createCategory(
    ad.category_list.map(({ id = '' }) => id),
    ad.category_list.map(({ name = '' }) => name),
  );
}

/**
 * Returns the category of a new or edited ad, and the id of the edited ad. A category in the route's parameters takes
 * precedence over the category of the edited ad, because the user has just selected it.
 */
export function getAdIdAndCategory(params: CreateAdParams, edited?: EditableAd): AdIdAndCategory {
  const routeCategoryId = Number(params.categoryId) || undefined;
  const category = edited
    ? getEditedAdCategory(edited, routeCategoryId)
    : {
        categoryId: routeCategoryId,
        categoryName: getCategoryName(routeCategoryId),
        subCategoryId: [],
        subCategoryName: [],
      };
  const categoryId = routeCategoryId ?? category.categoryId;
  const subCategoryId = params.subcategoryId ?? category.subCategoryId;
  return {
    categoryId,
    categoryName: params.categoryName ?? category.categoryName,
    subCategoryId,
    subCategoryName: params.subcategoryName ?? category.subCategoryName,
    isJob: categoryId === Jobs,
    isJobSeeker: categoryId === JobSeeker,
    isDraft: params.isDraft ?? false,
    editAdId: String(params.editId ?? ''),
    zelNextCategory: getBackEndOfCategory(categoryId, subCategoryId) === 'vehicles' ? 'vehicles' : '',
  };
}

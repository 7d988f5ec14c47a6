import { AdType } from '@/config/AdFormConstants';
import { backEndOfCategory } from '@/config/BackEnds';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { t } from '@/i18n/translate';
import type { CreateAdParams } from '@/navigation/params';
import type { Id } from '@/services/records/readers';
import type { EditedAd } from '@/store/adDetail/selectors';

/** Which ad is being written, and where it belongs. */
export interface AdKind {
  categoryId?: number;
  categoryName: string;
  subCategoryId: readonly Id[];
  subCategoryName: readonly string[];
  isJob: boolean;
  isJobSeeker: boolean;
  isDraft: boolean;
  /** Empty for a new ad. */
  editAdId: string;
  /** "vehicles" for a car; what the main site and the properties back end serve has none. */
  zelNextCategory: 'vehicles' | '';
}

/** Each type of ad has a form of its own, and each edited ad. */
export const formName = ({ categoryId, subCategoryId, editAdId }: AdKind) =>
  [categoryId, ...subCategoryId, editAdId].join('/');

type Place = Pick<AdKind, 'categoryId' | 'categoryName' | 'subCategoryId' | 'subCategoryName'>;

const { Jobs, JobSeeker } = CATEGORIES_IDS;
const TYPES: Partial<Record<string, number>> = { [AdType.JOB]: Jobs, [AdType.JOBSEEKER]: JobSeeker };

function nameOf(categoryId?: number, name = '') {
  if (categoryId === Jobs) return t('common:job');
  if (categoryId === JobSeeker) return t('common:jobseeker');
  // The record of a newer back end's ad names it in English, for servers and analytics.
  return t([`category:${categoryId}`, name]);
}

/** Where an edited ad belongs; its category the route may know already. */
function placeOf(ad: EditedAd, asked?: number): Place {
  if (ad.zelNextCategory === 'properties') {
    const { categoryId, category, subcategoryId: subCategoryId, subcategoryName: subCategoryName } = ad;
    return { categoryId, categoryName: nameOf(categoryId, category?.name), subCategoryId, subCategoryName };
  }
  const categoryId = asked || TYPES[ad.type ?? ''] || ad.category_id;
  const at = (ids: Id | readonly Id[] = [], names: string | readonly string[] = []) => ({
    categoryId,
    categoryName: nameOf(categoryId, ad.category),
    subCategoryId: [ids].flat(),
    subCategoryName: [names].flat(),
  });
  if (ad.zelNextCategory) return at(ad.subcategory_id, ad.subcategory);
  if (categoryId === Jobs) return at(Number(ad.role_id) || [], ad.role);
  if (categoryId === JobSeeker) return at(Number(ad.job_category_id) || 1, ad.job_category);
  const levels = ad.category_list?.map(({ id = '', name = '' }) => [id, name] as const) ?? [];
  if (!levels.length) return at(ad.subcategory_id, ad.subcategory);
  return at(
    levels.map(([id]) => id),
    levels.map(([, name]) => name),
  );
}

/** What the route says of an ad comes before what the edited ad does. */
export function adKindOf(params: CreateAdParams, edited?: EditedAd): AdKind {
  const asked = Number(params.categoryId) || undefined;
  const place = edited
    ? placeOf(edited, asked)
    : { categoryId: asked, categoryName: nameOf(asked), subCategoryId: [], subCategoryName: [] };
  const categoryId = asked ?? place.categoryId;
  const subCategoryId = params.subcategoryId ?? place.subCategoryId;
  return {
    categoryId,
    categoryName: params.categoryName ?? place.categoryName,
    subCategoryId,
    subCategoryName: params.subcategoryName ?? place.subCategoryName,
    isJob: categoryId === Jobs,
    isJobSeeker: categoryId === JobSeeker,
    isDraft: params.isDraft ?? false,
    editAdId: String(params.editId ?? ''),
    zelNextCategory: backEndOfCategory(categoryId, subCategoryId) === 'vehicles' ? 'vehicles' : '',
  };
}

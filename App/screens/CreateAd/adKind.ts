import { backEndOfCategory } from '@/config/BackEnds';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { t } from '@/i18n/translate';
import type { CreateAdParams } from '@/navigation/params';
import { type Id, id, list, number, type Read, record, text } from '@/services/records/readers';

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

/** How an edited ad tells its category, whichever back end sent it. */
const placed = record({
  type: text,
  categoryId: number,
  category_id: number,
  categoryName: text,
  category: text,
  role_id: id,
  role: text,
  job_category_id: id,
  job_category: text,
  category_list: list(record({ id, name: text })),
});
type Placed = Read<typeof placed>;

const several = <Value>(value: unknown, read: (one: unknown) => Value | undefined): Value[] =>
  [value].flat().flatMap((one) => read(one) ?? []);

function pathOf(ad: Placed & Record<string, unknown>, isJob: boolean, isJobSeeker: boolean): [Id[], string[]] {
  if (isJob) return [several(ad.role_id, number), several(ad.role, text)];
  if (isJobSeeker) return [[number(ad.job_category_id) || 1], several(ad.job_category, text)];
  const levels = ad.category_list ?? [];
  if (levels.length) return [levels.flatMap((level) => level.id ?? []), levels.map(({ name = '' }) => name)];
  const [ids, names] =
    'subcategoryId' in ad ? [ad.subcategoryId, ad.subcategoryName] : [ad.subcategory_id, ad.subcategory];
  return [several(ids, id), several(names, text)];
}

function nameOf(ad: Placed, isJob: boolean, isJobSeeker: boolean) {
  if (isJob) return t('common:job');
  if (isJobSeeker) return t('common:jobseeker');
  // The record of a newer back end's ad names it in English, for servers and analytics.
  return t([`category:${ad.categoryId ?? ad.category_id}`, ad.categoryName ?? ad.category ?? '']);
}

export function adKindOf(params: CreateAdParams, edited?: object): AdKind {
  const ad = { ...edited, ...placed(edited) };
  const isOf = (category: number, type: string) => ad.type === type || Number(params.categoryId) === category;
  const isJob = isOf(CATEGORIES_IDS.Jobs, 'job');
  const isJobSeeker = isOf(CATEGORIES_IDS.JobSeeker, 'jobseeker');
  const [ids, names] = edited ? pathOf(ad, isJob, isJobSeeker) : [[], []];

  const ofJobs = isJob ? CATEGORIES_IDS.Jobs : isJobSeeker ? CATEGORIES_IDS.JobSeeker : undefined;
  const categoryId = Number(params.categoryId) || ofJobs || ad.categoryId || ad.category_id;
  const subCategoryId = params.subcategoryId ?? ids;
  return {
    categoryId,
    categoryName: params.categoryName ?? nameOf(ad, isJob, isJobSeeker),
    subCategoryId,
    subCategoryName: params.subcategoryName ?? names,
    isJob,
    isJobSeeker,
    isDraft: params.isDraft ?? false,
    editAdId: String(params.editId ?? ''),
    zelNextCategory: backEndOfCategory(categoryId, subCategoryId) === 'vehicles' ? 'vehicles' : '',
  };
}

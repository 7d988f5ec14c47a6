import { getBackEndOfCategory } from '@/config/BackEnds';
import type { PriceSort } from '@/config/FilterConstants';
import { isPropertyCategory } from '@/config/PropertiesConstants';
import { addressPartSchema } from '@/services/records/mainSiteAds';
import { translationSchema } from '@/services/records/options';
import { type Id, type Infer, object, string, stringOrNumber } from '@/services/records/schema';
import type { RequestedPage } from '../adLists';

/** The showroom whose ads are searched. The search screen shows its details above the results. */
export const showroomDataSchema = object({
  id: stringOrNumber,
  path: string,
  uid: stringOrNumber,
  title: string,
  coverPic: string,
  ownerName: string,
  url: string,
  location: object({ lat: stringOrNumber, long: stringOrNumber, name: string, translation: translationSchema }),
  categoryId: stringOrNumber,
  email: string,
  whatsapp: string,
  phone: string,
  zones: addressPartSchema,
  building: addressPartSchema,
  street: addressPartSchema,
});
export type ShowroomData = Infer<typeof showroomDataSchema>;

/** The parameters that all kinds of searches have in common. Each filter adds a parameter of its own. */
interface CommonSearchValues {
  /** The id of the top-level category. Without it, all categories are searched. */
  im_cl_category?: Id;
  keyword?: string;
  /** 0 requests the first page, any other number the next page. */
  page?: number;
  show_pined?: string;
  show_sold?: string;
  brand_new?: string;
  as_array?: string;
  pricesort?: (typeof PriceSort)[keyof typeof PriceSort];
  createsort?: 'desc';
  /** The role id of a job or job seeker; 0 means all roles. */
  job_role?: Id;

  // Only for searches of rewards offers
  cur_page?: number;
  per_page?: number;
  categoryIds?: Id;
  subCategoryIds?: Id;
  isDorarOnly?: 'true';
  sortBy?: string;

  [filter: string]: unknown;
}

/** A search, as it is passed between screens. */
export interface SearchValues extends CommonSearchValues {
  /** The ids of the selected sub-categories, outermost first. */
  cl_category?: readonly Id[] | '';
  showroomData?: ShowroomData;
}

export interface SearchRequestParams extends CommonSearchValues {
  /** The id of the last selected sub-category. */
  cl_category?: Id;
  /** The ids of all selected sub-categories; only set for properties. */
  propertySubcategories?: readonly Id[];
  /** The name of the showroom's owner. Only for the vehicles back end. */
  user?: string;
  /** `path` and `uid` identify the showroom's owner on the main site. */
  path?: string;
  uid?: Id;
}

/** Trims the text, but keeps one space at the end: the user may be about to type another word. */
export function sanitizeKeyword(text: string) {
  const keyword = text.trim();
  return keyword && /\s$/.test(text) ? `${keyword} ` : keyword;
}

export const getSubCategoryIdPath = ({ cl_category = [] }: SearchValues): readonly Id[] =>
  [cl_category].flat().filter(Boolean);

export const isCarSearch = (values: SearchValues) =>
  getBackEndOfCategory(values.im_cl_category, getSubCategoryIdPath(values).at(-1)) === 'vehicles';

/** Converts a search to the parameters of the search actions, which each back end converts to its own query. */
export function createSearchRequestParams(
  { showroomData, ...values }: SearchValues,
  page: RequestedPage,
): SearchRequestParams {
  const subCategoryIds = getSubCategoryIdPath(values);
  const request = { ...values, cl_category: subCategoryIds.at(-1), page };
  // The vehicles back end finds the ads of a showroom by its owner's name, the main site by the showroom's `path` and
  // the owner's id.
  if (showroomData && isCarSearch(values)) return { ...request, user: showroomData.ownerName ?? '' };
  if (showroomData) return { ...request, path: showroomData.path, uid: showroomData.uid };
  return isPropertyCategory(values.im_cl_category) ? { ...request, propertySubcategories: subCategoryIds } : request;
}

import { backEndOfCategory } from '@/config/BackEnds';
import type { PriceSort } from '@/config/FilterConstants';
import { isProperty } from '@/config/PropertiesConstants';
import type { Translation } from '@/services/records/options';
import type { Id } from '@/services/records/readers';

/** The showroom whose ads are searched: its banner over the results, and how its back end knows it. */
export interface ShowroomData {
  id?: Id;
  path?: string;
  uid?: Id;
  title?: string;
  coverPic?: string;
  ownerName?: string;
  url?: string;
  location?: { lat?: Id; long?: Id; name?: string; translation?: Translation };
  categoryId?: Id;
  email?: string;
  whatsapp?: string;
  phone?: string;
  zones?: { field?: string; value?: Id };
  building?: { field?: string; value?: Id };
  street?: { field?: string; value?: Id };
}

/** What every search may say. Each filter adds a value under its own parameter's name. */
interface AnySearch {
  /** The top category; without one, all are searched. */
  im_cl_category?: Id;
  keyword?: string;
  /** 0 asks for the first page, 1 for the next one. */
  page?: number;
  show_pined?: string;
  show_sold?: string;
  brand_new?: string;
  as_array?: string;
  pricesort?: (typeof PriceSort)[keyof typeof PriceSort];
  createsort?: 'desc';
  /** The role of a job or a job seeker; 0 stands for all. */
  job_role?: Id;

  // Offers
  cur_page?: number;
  per_page?: number;
  categoryIds?: Id;
  subCategoryIds?: Id;
  isDorarOnly?: 'true';
  sortBy?: string;

  [filter: string]: unknown;
}

/** One search, as it travels from screen to screen. */
export interface SearchValues extends AnySearch {
  /** The path of sub-categories, the top level first. */
  cl_category?: readonly Id[] | '';
  showroomData?: ShowroomData;
}

/** One search of ads, as a page of it is asked for. */
export interface SearchRequest extends AnySearch {
  /** The last step of the path. */
  cl_category?: Id;
  /** The whole path, for properties. */
  propertySubcategories?: readonly Id[];
  /** Whose ads a showroom shows: the vehicles back end knows sellers by name, the main site by page and number. */
  user?: string;
  path?: string;
  uid?: Id;
}

/** Words are searched without the blanks around them; one at the end may belong to a word that is still to come. */
export const tidyKeyword = (text: string) => text.trim() + (/\S\s$/.test(text) ? ' ' : '');

/** The ids of the sub-categories, the top level first. */
export const pathOf = ({ cl_category = [] }: SearchValues): readonly Id[] => [cl_category].flat().filter(Boolean);

/** Whether the vehicles back end serves the search: the last step of its path decides. */
export const isCarSearch = (values: SearchValues) =>
  backEndOfCategory(values.im_cl_category, pathOf(values).at(-1)) === 'vehicles';

/** How a page of ads is asked for; `page` is 0 for the first one, and 1 for the next. */
export function adRequest({ showroomData, ...values }: SearchValues, page: 0 | 1): SearchRequest {
  const path = pathOf(values);
  const request = { ...values, cl_category: path.at(-1), page };
  if (showroomData && isCarSearch(values)) return { ...request, user: showroomData.ownerName ?? '' };
  if (showroomData) return { ...request, path: showroomData.path, uid: showroomData.uid };
  return isProperty(values.im_cl_category) ? { ...request, propertySubcategories: path } : request;
}

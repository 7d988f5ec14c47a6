import type { PriceSort } from '@/config/FilterConstants';
import type { Translation } from '@/services/records/options';
import type { Id } from '@/services/records/readers';

/** The showroom whose ads are searched: its banner over the results, and how its back end knows it. */
export interface ShowroomData {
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

/**
 * One search, as it travels from screen to screen and becomes a request. Named here is what the app itself writes; each
 * filter adds a value under its own parameter's name.
 */
export interface SearchValues {
  /** The top category; without one, all are searched. */
  im_cl_category?: Id;
  /** The path of sub-categories, the top level first. */
  cl_category?: readonly Id[] | '';
  keyword?: string;
  /** 0 asks for the first page, 1 for the next one. */
  page?: number;
  show_pined?: string;
  show_sold?: string;
  brand_new?: string;
  as_array?: string;
  pricesort?: (typeof PriceSort)[keyof typeof PriceSort];
  createsort?: 'desc';
  showroomData?: ShowroomData;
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

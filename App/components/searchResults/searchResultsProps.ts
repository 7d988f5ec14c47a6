import type { SearchValues } from '@/store/search/searchValues';

/** What every results view is given: a search, and in words where it looks. */
export interface SearchResultsProps {
  searchValues?: SearchValues;
  categoryName?: string;
  /** The names along the path of sub-categories. */
  subcategoryName: readonly string[];
  /** The search started without a category. */
  isGlobalSearch: boolean;
}

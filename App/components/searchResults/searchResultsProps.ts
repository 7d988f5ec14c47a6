import type { SearchValues } from '@/store/search/searchValues';

export interface SearchResultsProps {
  searchValues?: SearchValues;
  categoryName?: string;
  /** Names of the selected sub-categories, from the top level down. */
  subcategoryName: readonly string[];
  /** Whether the search was started without selecting a category. */
  isGlobalSearch: boolean;
}

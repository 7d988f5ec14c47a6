import { EmptyView } from '@/components/lists/EmptyView';
import type { SearchResultsProps } from '@/components/searchResults/searchResultsProps';
import { currentLanguage } from '@/i18n/translate';
import { NOTE } from '@/screens/Placeholder';

/** Stands in for the offers that a search finds. */
export const SearchResultsReward = (_: SearchResultsProps) => <EmptyView text={NOTE[currentLanguage()]} />;

import { FILTER_TYPE } from '@/config/FilterConstants';
import { getQueryErrorMessage } from '@/services/queryErrors';
import type { FilterOrderEntry, OptionTree } from '@/services/records/options';
import { useGetFiltersQuery, useGetRewardFilterOrderQuery } from '../store/offerQueries';
import { offerCategoryOptions } from '../store/records';

/** The app's own filter for the sub-category. It covers all levels of sub-categories. */
const subCategoryFilter: FilterOrderEntry = { name: 'Type', type: FILTER_TYPE.BUTTON };

/** The server has a filter for each level of sub-categories ("Level 1", "Level 2"), or one with the title "Type". */
function isServerSubCategoryFilter({ name, translation }: FilterOrderEntry) {
  const title = translation?.en || name;
  return /^Level \d$/.test(name) || title === 'Type';
}

/** Replaces the server's filters for sub-categories with the app's own one, in the position of the first. */
function replaceSubCategoryFilters(filters: readonly FilterOrderEntry[]) {
  const position = filters.findIndex(isServerSubCategoryFilter);
  if (position < 0) return filters;
  const otherFilters = filters.filter((filter) => !isServerSubCategoryFilter(filter));
  return [...otherFilters.slice(0, position), subCategoryFilter, ...otherFilters.slice(position)];
}

/** Loads the filters for a search of offers. Returns `undefined` if `isReward` is false: ads have other filters. */
export function useOfferFilters(isReward: boolean) {
  const order = useGetRewardFilterOrderQuery(undefined, { skip: !isReward });
  const values = useGetFiltersQuery(undefined, { skip: !isReward, refetchOnMountOrArgChange: true });
  if (!isReward) return undefined;
  const filterValues: Record<string, OptionTree> = { Category: offerCategoryOptions };
  if (values.data?.offerTypes) filterValues['Offer Type'] = values.data.offerTypes;
  if (values.data?.locations) filterValues.Location = values.data.locations;
  return {
    filterOrder: order.data && replaceSubCategoryFilters(order.data),
    filterValues,
    // The screen only waits for the order. It also shows filters without values, which call `reload` when tapped.
    isLoading: order.isFetching,
    error: order.error ? getQueryErrorMessage(order.error) : '',
    reload: () => {
      if (!order.data) void order.refetch();
      void values.refetch();
    },
  };
}

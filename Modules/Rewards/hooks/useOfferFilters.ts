import { FILTER_TYPE } from '@/config/FilterConstants';
import { getQueryErrorMessage } from '@/services/queryErrors';
import type { FilterOrderEntry, OptionTree } from '@/services/records/options';
import { REWARD_CATEGORY, REWARD_CATEGORY_ID } from '../config/RewardsConstants';
import { useGetFiltersQuery, useGetRewardFilterOrderQuery } from '../store/offerQueries';

const id = REWARD_CATEGORY_ID.ZelloraRewards;
const category = [{ id, name: REWARD_CATEGORY[id] }];

const LEVEL_FILTER: FilterOrderEntry = { name: 'Type', type: FILTER_TYPE.BUTTON };
const isLevelFilter = ({ name, translation }: FilterOrderEntry) =>
  /^Level \d$/.test(name) || (translation?.en || name) === LEVEL_FILTER.name;

/** Replaces the filters "Level 1", "Level 2" and so on, or "Type", with one filter for the whole category path. */
function mergeLevelFilters(order: readonly FilterOrderEntry[]) {
  const firstLevelIndex = order.findIndex(isLevelFilter);
  const merged = order.filter((entry) => !isLevelFilter(entry));
  if (firstLevelIndex >= 0) merged.splice(firstLevelIndex, 0, LEVEL_FILTER);
  return merged;
}

/** Loads the filters for a search of offers. Returns `undefined` if `isReward` is false: ads have other filters. */
export function useOfferFilters(isReward: boolean) {
  const order = useGetRewardFilterOrderQuery(undefined, { skip: !isReward });
  const values = useGetFiltersQuery(undefined, { skip: !isReward, refetchOnMountOrArgChange: true });
  if (!isReward) return undefined;
  const filterValues: Record<string, OptionTree> = { Category: category };
  if (values.data?.offerTypes) filterValues['Offer Type'] = values.data.offerTypes;
  if (values.data?.locations) filterValues.Location = values.data.locations;
  // `isLoading` and `error` are only about the order, without which the screen can't show any filters. A filter without
  // values is shown, and calls `reload` when the user taps it.
  return {
    filterOrder: order.data && mergeLevelFilters(order.data),
    filterValues,
    isLoading: order.isFetching,
    error: order.error ? getQueryErrorMessage(order.error) : '',
    reload: () => {
      if (!order.data) void order.refetch();
      void values.refetch();
    },
  };
}

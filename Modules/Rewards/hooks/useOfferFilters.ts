import { FILTER_TYPE } from '@/config/FilterConstants';
import { textOf } from '@/services/queryFailures';
import type { FilterOrderEntry, OptionTree } from '@/services/records/options';
import { REWARD_CATEGORY, REWARD_CATEGORY_ID } from '../config/RewardsConstants';
import { useGetFiltersQuery, useGetRewardFilterOrderQuery } from '../store/offerQueries';

const id = REWARD_CATEGORY_ID.ZelloraRewards;
const category = [{ id, name: REWARD_CATEGORY[id] }];

const LEVELS: FilterOrderEntry = { name: 'Type', type: FILTER_TYPE.BUTTON };
const isLevel = ({ name, translation }: FilterOrderEntry) =>
  /^Level \d$/.test(name) || (translation?.en || name) === LEVELS.name;

/** All levels are chosen through the same cards, which stand where the first of them is. */
const withLevelsOnce = (order: readonly FilterOrderEntry[]) => {
  const first = order.find(isLevel);
  return order.flatMap((entry) => (entry === first ? LEVELS : isLevel(entry) ? [] : entry));
};

/** What offers can be filtered by; nothing for a search of anything else. */
export function useOfferFilters(isReward: boolean) {
  const order = useGetRewardFilterOrderQuery(undefined, { skip: !isReward });
  const values = useGetFiltersQuery(undefined, { skip: !isReward, refetchOnMountOrArgChange: true });
  if (!isReward) return undefined;
  const filterValues: Record<string, OptionTree> = { Category: category };
  if (values.data?.offerTypes) filterValues['Offer Type'] = values.data.offerTypes;
  if (values.data?.locations) filterValues.Location = values.data.locations;
  return {
    filterOrder: order.data && withLevelsOnce(order.data),
    filterValues,
    isLoading: order.isFetching,
    error: order.error ? textOf(order.error) : '',
    reload: () => {
      if (!order.data) void order.refetch();
      void values.refetch();
    },
  };
}

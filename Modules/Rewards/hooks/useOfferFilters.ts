import { textOf } from '@/services/queryFailures';
import type { FilterOrderEntry, OptionTree } from '@/services/records/options';
import { REWARD_CATEGORY, REWARD_CATEGORY_ID } from '../config/RewardsConstants';
import { useGetFiltersQuery, useGetRewardFilterOrderQuery } from '../store/offerQueries';

const id = REWARD_CATEGORY_ID.ZelloraRewards;
const category = [{ id, name: REWARD_CATEGORY[id] }];

/** The levels are chosen through the cards of "Type"; nothing else lists them. */
const isLevel = ({ name }: FilterOrderEntry) => /^Level \d$/.test(name);

/** What offers can be filtered by; nothing for a search of anything else. */
export function useOfferFilters(isReward: boolean) {
  const order = useGetRewardFilterOrderQuery(undefined, { skip: !isReward });
  const values = useGetFiltersQuery(undefined, { skip: !isReward, refetchOnMountOrArgChange: true });
  if (!isReward) return undefined;
  const filterValues: Record<string, OptionTree> = { Category: category };
  if (values.data?.offerTypes) filterValues['Offer Type'] = values.data.offerTypes;
  if (values.data?.locations) filterValues.Location = values.data.locations;
  return {
    filterOrder: order.data?.filter((entry) => !isLevel(entry)),
    filterValues,
    isLoading: order.isFetching,
    error: order.error ? textOf(order.error) : '',
    reload: () => {
      if (!order.data) void order.refetch();
      void values.refetch();
    },
  };
}

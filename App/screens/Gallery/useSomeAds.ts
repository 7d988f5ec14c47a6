import { useGetHomeFeaturedAdsQuery } from '@/services/SharedApi';
import { transformHomeAdItems } from '@/store/home/rows';

/** Two real ads of each home row. */
export function useSomeAds() {
  const { data } = useGetHomeFeaturedAdsQuery({});
  return Object.values(transformHomeAdItems(data?.items ?? {})).flatMap(({ items }) => items.slice(0, 2));
}

import { useGetHomeFeaturedAdsQuery } from '@/services/SharedApi';
import { transformHomeAdItems } from '@/store/home/rows';

/** Two real ads of each home row; one that stands in two rows comes once. */
export function useSomeAds() {
  const { data } = useGetHomeFeaturedAdsQuery({});
  const ads = Object.values(transformHomeAdItems(data?.items ?? {})).flatMap(({ items }) => items.slice(0, 2));
  return [...new Map(ads.map((ad) => [ad.adId, ad])).values()];
}

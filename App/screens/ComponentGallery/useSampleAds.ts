import { useGetHomeFeaturedAdsQuery } from '@/services/SharedApi';
import { transformHomeAdItems } from '@/store/home/rows';

/** Returns the first two ads of each section of the home screen, without duplicates. */
export function useSampleAds() {
  const { data } = useGetHomeFeaturedAdsQuery({});
  const ads = Object.values(transformHomeAdItems(data?.items ?? {})).flatMap(({ items }) => items.slice(0, 2));
  return [...new Map(ads.map((ad) => [ad.adId, ad])).values()];
}

import { FavoriteListing, MyAdsListRewards } from '@rewards/forScreens';
import { MyAdsList } from '@/components/myAds/MyAdsList';
import { MyFavoriteAdsList } from '@/components/myAds/MyFavoriteAdsList';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { ScreenProps } from '@/navigation/params';

/** All ads of one section, such as cars: the user's own ads, their favourites, or the ads of a seller. */
export default function MyAdsListScreen({ route: { params } }: ScreenProps<'MyAdsListScreen'>) {
  const { sectionName, listingName = 'active', categoryId, searchValues } = params;
  const isRewards = sectionName === 'Zellora Rewards' || Number(categoryId) === CATEGORIES_IDS.ZelloraRewards;
  if (isRewards && listingName === 'favourite') return <FavoriteListing />;
  if (isRewards) return <MyAdsListRewards listingName={listingName} searchValues={searchValues} />;
  if (listingName === 'favourite') return <MyFavoriteAdsList sectionName={sectionName} />;
  return <MyAdsList sectionName={sectionName} listingName={listingName} searchValues={searchValues} />;
}

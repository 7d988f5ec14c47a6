import { useEffect, useState } from 'react';
import { useStore } from 'react-redux';
import type { ScreenProps } from '@/navigation/params';
import type { AdDetailRecord } from '@/services/records/adDetails';
import { IAdDetailActions, keyOf, openedAdKey } from '@/store/adDetail/slice';
import type { HomeAdItemRecord } from '@/store/home/rows';
import type { RootState } from '@/store/RootReducers';
import { Placeholder } from './Placeholder';

/** Stands in for the page of an ad: it only keeps the ad among the recently viewed, as far as its card knows it. */
export function OpenedAd({ route: { params } }: ScreenProps<'DetailedScreen'>) {
  const store = useStore<RootState>();
  const [ad] = useState(() => findAd(store.getState(), openedAdKey(params.id, params.zelNextCategory, params.isDraft)));
  useEffect(() => {
    if (ad) store.dispatch(IAdDetailActions.adItemsDetail(ad));
  }, [store, ad]);
  return <Placeholder about={ad?.title} />;
}

const findAd = ({ homeAdItems, itemsDetail }: RootState, key: string) =>
  [...itemsDetail.itemsDetail, ...Object.values(homeAdItems).flatMap(({ items }) => items.map(asOpened))].find(
    (ad) => keyOf(ad) === key,
  );

function asOpened({
  adId,
  image,
  categoryId,
  pictureCount,
  zelNextCategory,
  ...card
}: HomeAdItemRecord): AdDetailRecord {
  const ad = { ...card, category_id: categoryId };
  const images = [{ url: image }];
  switch (zelNextCategory) {
    case 'vehicles':
    case 'properties':
      return { ...ad, adId: Number(adId), zelNextCategory, isZelNext: true, images };
    case 'rewards': {
      const isMultiItems = Boolean(card.price_visibility);
      return { ...ad, offerId: Number(adId), zelNextCategory, isMultiItems, images: [{ uri: image }] };
    }
    default:
      return { ...ad, id: adId, cover_picture: image, image_count: pictureCount };
  }
}

import { put, type SagaGenerator, select } from 'typed-redux-saga';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { transformPropertyAds, transformPropertyFavoriteAd } from '@/services/adapters/properties';
import { transformCarAds } from '@/services/adapters/vehicles';
import { callServer } from '@/services/callServer';
import type { AdListItemRecord } from '@/services/records/adCards';
import type { SiteItem } from '@/services/records/siteAds';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import type { RootState } from '../RootReducers';
import { countNewerAds, countProfileAds } from './impressions';
import { NEWEST, OWN_LISTS, sellersCars, sellersHomes } from './ownLists';
import { PAGE, UserAdsListActions } from './slice';

type Request = ReturnType<typeof UserAdsListActions.userAdListRequest>;

/** One page of a full list: of the user's own ads, a seller's, or the favourites on one back end. */
export function* getProfileAdsList(clients: Clients, request: Request) {
  try {
    const page = request.page ? yield* select(nextPage) : 1;
    const ads = yield* askPage(clients, request, page);
    yield* put(UserAdsListActions.userAdListSuccess([...ads], page, ads.length >= PAGE));
  } catch (error) {
    yield* put(UserAdsListActions.userAdListFailure(failureMessage(error)));
  }
}

/** Ads that have left the list since have moved those behind them to an earlier page. */
const nextPage = ({ userAdList: { page, gone } }: RootState) => page + 1 - Math.ceil(gone / PAGE);

function* askPage(clients: Clients, request: Request, page: number) {
  const { listingName, section } = request;
  const isFavourites = listingName === 'favourite';
  if (section === 'Cars' || section === 'Properties') {
    const ads = yield* section === 'Cars' ? askCars(clients, request, page) : askHomes(clients, request, page);
    if (listingName === 'active') countNewerAds(section === 'Cars' ? 'vehicles' : 'properties', ads);
    return ads;
  }
  const ads = yield* askSite(clients, request, page);
  if (!isFavourites) yield* countProfileAds(ads, isSellers(request));
  return ads;
}

const isSellers = ({ listingName, user_id, userDrupalId, username, companyUserId }: Request) =>
  listingName === 'active' && Boolean(user_id || userDrupalId || username || companyUserId);

const ownList = ({ listingName }: Request) =>
  OWN_LISTS[listingName === 'draft' || listingName === 'archive' ? listingName : 'active'];

const wordsOf = ({ keyword }: Request) => keyword.trim() || undefined;

function* askCars({ vehicles }: Clients, request: Request, cur_page: number): SagaGenerator<AdListItemRecord[]> {
  const page = { cur_page, per_page: PAGE };
  if (request.listingName === 'favourite') {
    const { res } = yield* callServer(vehicles.getFavoriteAds, { ...page, sort_by: 'created_desc' }, true);
    return transformCarAds(res.adsCar);
  }
  const sorted = { ...page, keyword: wordsOf(request), sort_by: NEWEST.vehicles };
  const seller = sellersCars(request.username);
  if (isSellers(request) && !seller) return [];
  const { res } = isSellers(request)
    ? yield* callServer(vehicles.getCarSearch, { ...sorted, ...seller }, true)
    : yield* callServer(vehicles.getMyNextAds, { ...sorted, ...ownList(request).newer }, true);
  return transformCarAds(res.adsCar);
}

function* askHomes({ properties }: Clients, request: Request, cur_page: number): SagaGenerator<AdListItemRecord[]> {
  const page = { cur_page, per_page: PAGE };
  if (request.listingName === 'favourite') {
    const { res } = yield* callServer(properties.getPropertiesFavoriteAds, page, true);
    return transformPropertyFavoriteAd(res.ads);
  }
  const sorted = { ...page, sort_by: NEWEST.properties };
  const seller = sellersHomes(request.user_id, request.companyUserId);
  if (isSellers(request) && !seller) return [];
  const { res } = isSellers(request)
    ? yield* callServer(properties.getPropertiesSearch, { ...sorted, ...seller, keywords: wordsOf(request) }, true)
    : yield* callServer(
        properties.getMyPropertyAds,
        { ...sorted, ...ownList(request).newer, keyword: wordsOf(request) },
        true,
      );
  return transformPropertyAds(CATEGORIES_IDS.Properties, res.ads);
}

function* askSite({ main }: Clients, request: Request, page: number): SagaGenerator<readonly SiteItem[]> {
  if (request.listingName === 'favourite') {
    const { res } = yield* callServer(main.getFavoriteListing, { page, number_of_ads: PAGE }, true);
    return res.items ?? [];
  }
  const seller = request.userDrupalId;
  // Without a number of the seller, the site would send the user's own ads.
  if (isSellers(request) && !seller) return [];
  const query = { keyword: wordsOf(request), page, ...(isSellers(request) ? { user_id: seller } : {}) };
  const { res } = yield* callServer(main[ownList(request).site], query, true);
  return res.items ?? [];
}

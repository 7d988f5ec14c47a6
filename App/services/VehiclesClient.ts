import { BASEURL_ZELNV } from '@/config/BaseUrls';
import { SORT_TYPE } from '@/config/VehiclesConstants';
import { endpoints } from './endpoints';
import { createHttp, nextHeaders } from './http';
import { oneAd } from './records/ads';
import { filterOrderEntry, optionList, optionLists } from './records/options';
import { outcome } from './records/outcomes';
import { payment } from './records/packages';
import { nextPostedAd, signedAddresses } from './records/posting';
import { list, needed, number, record } from './records/readers';
import { vehicleAd, vehicleAds } from './records/vehicles';
import { uploadFile } from './uploadFile';

export type VehiclesClient = ReturnType<typeof createZelNVApi>;

export function createZelNVApi(baseURL = BASEURL_ZELNV) {
  const http = createHttp({ baseURL, lists: 'repeated', headers: nextHeaders() });
  const { get, post } = endpoints(http);

  return {
    setHeader: http.setHeader,
    setHeaders: http.setHeaders,

    getCarSearch: get('vehicles', vehicleAds),
    getCarPremiumAds: get('vehicles', vehicleAds, 'query', {
      priceMin: 200_000,
      sort_by: SORT_TYPE.CREATED_DATE_DESC,
    }),
    getCarCounts: get('vehicles', vehicleAds, 'none', { per_page: 0 }),
    getCarDetail: get('vehicles/id', oneAd(vehicleAd)),
    getCarFilterOptions: get('filters', optionLists, 'none'),
    getCarFilterOrders: get('vehicles/filters-order', record({ data: needed(list(filterOrderEntry)) }), 'none'),
    getCarModelOptions: get('filters/vehicle-models', optionList),
    getCarTrimOptions: get('filters/vehicle-trims', optionList),

    checkFavoriteCars: get('favorite', list(record({ adId: needed(number) }))),
    getFavoriteAds: get('favorite/ads', vehicleAds),
    markCarsFavorite: post('favorite/mark', outcome),
    unMarkCarsFavorite: post('favorite/un-mark', outcome),

    canCreateAd: post('vehicles/ads/can-create', outcome, 'none'),
    createCarAd: post('vehicles', nextPostedAd, 'json'),
    updateCarAd: post('vehicles/{nid}', nextPostedAd, 'json'),
    getSignedURL: get('vehicles/generateSignedURL', signedAddresses),
    zelNextUploadImage: uploadFile(http),

    getMyNextAds: get('dashboard/list', vehicleAds),
    refreshCarAd: post('dashboard/refresh', outcome, 'query'),
    removeCarAd: post('dashboard/remove', outcome, 'query'),
    markCarAdSold: post('dashboard/sold', outcome, 'query'),
    publishCarAd: post('dashboard/publish', outcome, 'query'),
    promoteCarAd: post('dashboard/promote', outcome, 'query'),
    reportCarAd: post('vehicles/report', outcome, 'query'),
    payPackage: post('pay', payment),
  };
}

import { BASEURL_ZELNV } from '@/config/BaseUrls';
import { SORT_TYPE } from '@/config/VehiclesConstants';
import { endpoints } from './endpoints';
import { createHttp, nextHeaders } from './http';
import type { FilterOption, FilterOrderEntry } from './records';
import type {
  NextPostReply,
  OptionLists,
  PayReply,
  Sent,
  SignedAddresses,
  StatusReply,
  VehicleAd,
  VehiclesReply,
} from './replies';
import { uploadFile } from './uploadFile';

export type VehiclesClient = ReturnType<typeof createZelNVApi>;

/** The back end of cars. */
export function createZelNVApi(baseURL = BASEURL_ZELNV) {
  const http = createHttp({ baseURL, lists: 'repeated', headers: nextHeaders() });
  const { get, post } = endpoints(http);

  return {
    setHeader: http.setHeader,
    setHeaders: http.setHeaders,

    getCarSearch: get<VehiclesReply>('vehicles'),
    getCarPremiumAds: get<VehiclesReply>('vehicles', 'query', {
      priceMin: 200_000,
      sort_by: SORT_TYPE.CREATED_DATE_DESC,
    }),
    getCarCounts: get<VehiclesReply>('vehicles', 'none', { per_page: 0 }),
    getCarDetail: get<VehicleAd>('vehicles/id'),
    getCarFilterOptions: get<OptionLists>('filters', 'none'),
    getCarFilterOrders: get<Sent<{ data: readonly FilterOrderEntry[] }>>('vehicles/filters-order', 'none'),
    getCarModelOptions: get<readonly FilterOption[]>('filters/vehicle-models'),
    getCarTrimOptions: get<readonly FilterOption[]>('filters/vehicle-trims'),

    checkFavoriteCars: get<readonly { adId: number }[]>('favorite'),
    getFavoriteAds: get<VehiclesReply>('favorite/ads'),
    markCarsFavorite: post<StatusReply>('favorite/mark'),
    unMarkCarsFavorite: post<StatusReply>('favorite/un-mark'),

    canCreateAd: post<StatusReply>('vehicles/ads/can-create', 'none'),
    createCarAd: post<NextPostReply>('vehicles', 'json'),
    updateCarAd: post<NextPostReply>('vehicles/{nid}', 'json'),
    getSignedURL: get<SignedAddresses>('vehicles/generateSignedURL'),
    zelNextUploadImage: uploadFile(http),

    getMyNextAds: get<VehiclesReply>('dashboard/list'),
    refreshCarAd: post<StatusReply>('dashboard/refresh', 'query'),
    removeCarAd: post<StatusReply>('dashboard/remove', 'query'),
    markCarAdSold: post<StatusReply>('dashboard/sold', 'query'),
    publishCarAd: post<StatusReply>('dashboard/publish', 'query'),
    promoteCarAd: post<StatusReply>('dashboard/promote', 'query'),
    reportCarAd: post<StatusReply>('vehicles/report', 'query'),
    payPackage: post<PayReply>('pay'),
  };
}

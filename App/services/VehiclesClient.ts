import { BASEURL_ZELNV } from '@/config/BaseUrls';
import { SORT_TYPE } from '@/config/VehiclesConstants';
import { createEndpointBuilders } from './endpoints';
import { createHttpClient, getZelNextHeaders } from './http';
import { singleAdResponseSchema } from './records/ads';
import { filterOrderEntrySchema, optionListSchema, optionsByFieldSchema } from './records/options';
import { purchaseResponseSchema } from './records/packages';
import { signedUrlsSchema, zelNextPostingResponseSchema } from './records/posting';
import { statusResponseSchema } from './records/responses';
import { array, number, object, required } from './records/schema';
import { vehicleAdSchema, vehicleAdsSchema } from './records/vehicles';
import { uploadFile } from './uploadFile';

export type VehiclesClient = ReturnType<typeof createZelNVApi>;

export function createZelNVApi(baseURL = BASEURL_ZELNV) {
  const http = createHttpClient({ baseURL, arrayEncoding: 'repeated', headers: getZelNextHeaders() });
  const { get, post } = createEndpointBuilders(http);

  return {
    setHeader: http.setHeader,
    setHeaders: http.setHeaders,

    getCarSearch: get('vehicles', vehicleAdsSchema),
    getCarPremiumAds: get('vehicles', vehicleAdsSchema, 'query', {
      priceMin: 200_000,
      sort_by: SORT_TYPE.CREATED_DATE_DESC,
    }),
    getCarCounts: get('vehicles', vehicleAdsSchema, 'none', { per_page: 0 }),
    getCarDetail: get('vehicles/id', singleAdResponseSchema(vehicleAdSchema)),
    getCarFilterOptions: get('filters', optionsByFieldSchema, 'none'),
    getCarFilterOrders: get(
      'vehicles/filters-order',
      object({ data: required(array(filterOrderEntrySchema)) }),
      'none',
    ),
    getCarModelOptions: get('filters/vehicle-models', optionListSchema),
    getCarTrimOptions: get('filters/vehicle-trims', optionListSchema),

    checkFavoriteCars: get('favorite', array(object({ adId: required(number) }))),
    getFavoriteAds: get('favorite/ads', vehicleAdsSchema),
    markCarsFavorite: post('favorite/mark', statusResponseSchema),
    unMarkCarsFavorite: post('favorite/un-mark', statusResponseSchema),

    canCreateAd: post('vehicles/ads/can-create', statusResponseSchema, 'none'),
    createCarAd: post('vehicles', zelNextPostingResponseSchema, 'json'),
    updateCarAd: post('vehicles/{nid}', zelNextPostingResponseSchema, 'json'),
    getSignedURL: get('vehicles/generateSignedURL', signedUrlsSchema),
    zelNextUploadImage: uploadFile(http),

    getMyNextAds: get('dashboard/list', vehicleAdsSchema),
    refreshCarAd: post('dashboard/refresh', statusResponseSchema, 'query'),
    removeCarAd: post('dashboard/remove', statusResponseSchema, 'query'),
    markCarAdSold: post('dashboard/sold', statusResponseSchema, 'query'),
    publishCarAd: post('dashboard/publish', statusResponseSchema, 'query'),
    promoteCarAd: post('dashboard/promote', statusResponseSchema, 'query'),
    reportCarAd: post('vehicles/report', statusResponseSchema, 'query'),
    payPackage: post('pay', purchaseResponseSchema),
  };
}

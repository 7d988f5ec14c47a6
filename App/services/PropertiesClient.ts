import { BASEURL_PROPERTIES } from '@/config/BaseUrls';
import { endpoints } from './endpoints';
import { createHttp, nextHeaders } from './http';
import { oneAd } from './records/ads';
import { filterOrderEntry, optionLists } from './records/options';
import { outcome } from './records/outcomes';
import { payment } from './records/packages';
import { nextPostedAd, signedAddresses } from './records/posting';
import { agentContact, places, propertyAd, propertyAds, propertyAgent, propertyPermission } from './records/properties';
import { list, number } from './records/readers';
import { uploadFile } from './uploadFile';

export type PropertiesClient = ReturnType<typeof createPropertiesApi>;

export function createPropertiesApi(baseURL = BASEURL_PROPERTIES) {
  const http = createHttp({ baseURL, lists: 'repeated', headers: nextHeaders() });
  const { get, post, patch } = endpoints(http);

  return {
    setHeader: http.setHeader,
    setHeaders: http.setHeaders,

    getPropertiesSearch: get('properties', propertyAds),
    getPropertiesDetail: get('properties/id', oneAd(propertyAd)),
    getPropertiesPreviewDetail: get('dashboard/{id}/preview', oneAd(propertyAd)),
    getPropertiesFilterOptions: get('filters', optionLists),
    getPropertiesFilterOrders: get('filters/order', list(filterOrderEntry)),
    getPropertiesFilterLocations: get('filters/locations', places),
    /** The response is a pair: latitude, longitude. */
    getPropertiesLocationCoordinates: get('filters/location/coordinates', list(number)),
    getPropertiesAgents: get('agents/active-list', list(propertyAgent)),
    updatePropertiesAgentProfile: patch('agents/update-profile?userId={userId}', agentContact, 'json'),

    checkFavoritePropertiesAds: get('user-favorites', list(number)),
    getPropertiesFavoriteAds: get('user-favorites/ads', propertyAds),
    markPropertiesFavorite: post('user-favorites/mark', outcome),
    unMarkPropertiesFavorite: post('user-favorites/un-mark', outcome),

    canCreateAd: post('properties/precreate', propertyPermission, 'query'),
    createPropertiesAd: post('properties', nextPostedAd, 'json'),
    updatePropertiesAd: post('properties/{nid}', nextPostedAd, 'json'),
    getSignedURL: get('properties/generateSignedURL', signedAddresses),
    zelNextUploadImage: uploadFile(http),

    getMyPropertyAds: get('dashboard', propertyAds),
    refreshPropertiesAd: get('properties/refresh', outcome),
    removePropertiesAd: post('properties/remove', outcome, 'query'),
    publishPropertiesAd: post('properties/publish', outcome, 'query'),
    unPublishBasicUserPropertiesAd: post('properties/{id}/unpublish', outcome, 'query'),
    featurePropertiesAd: patch('properties/feature', outcome),
    unFeaturePropertiesAd: post('properties/unfeature', outcome, 'query'),
    payPropertiesPackage: post('pay', payment),
  };
}

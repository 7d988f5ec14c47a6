import { BASEURL_PROPERTIES } from '@/config/BaseUrls';
import { endpoints } from './endpoints';
import { createHttp, nextHeaders } from './http';
import type { FilterOrderEntry } from './records';
import type {
  NextPostReply,
  OptionLists,
  PayReply,
  PlacesReply,
  PropertiesReply,
  PropertyAd,
  PropertyAgent,
  PropertyPermissionReply,
  SignedAddresses,
  StatusReply,
} from './replies';
import { uploadFile } from './uploadFile';

export type PropertiesClient = ReturnType<typeof createPropertiesApi>;

/** The back end of residential, commercial and international properties. */
export function createPropertiesApi(baseURL = BASEURL_PROPERTIES) {
  const http = createHttp({ baseURL, lists: 'repeated', headers: nextHeaders() });
  const { get, post, patch } = endpoints(http);

  return {
    setHeader: http.setHeader,
    setHeaders: http.setHeaders,

    getPropertiesSearch: get<PropertiesReply>('properties'),
    getPropertiesDetail: get<PropertyAd>('properties/id'),
    getPropertiesPreviewDetail: get<PropertyAd>('dashboard/{id}/preview'),
    getPropertiesFilterOptions: get<OptionLists>('filters'),
    getPropertiesFilterOrders: get<readonly FilterOrderEntry[]>('filters/order'),
    getPropertiesFilterLocations: get<PlacesReply>('filters/locations'),
    /** Latitude, then longitude. */
    getPropertiesLocationCoordinates: get<readonly number[]>('filters/location/coordinates'),
    getPropertiesAgents: get<readonly PropertyAgent[]>('agents/active-list'),
    updatePropertiesAgentProfile: patch<StatusReply>('agents/update-profile?userId={userId}', 'json'),

    checkFavoritePropertiesAds: get<readonly number[]>('user-favorites'),
    getPropertiesFavoriteAds: get<PropertiesReply>('user-favorites/ads'),
    markPropertiesFavorite: post<StatusReply>('user-favorites/mark'),
    unMarkPropertiesFavorite: post<StatusReply>('user-favorites/un-mark'),

    canCreateAd: post<PropertyPermissionReply>('properties/precreate', 'query'),
    createPropertiesAd: post<NextPostReply>('properties', 'json'),
    updatePropertiesAd: post<NextPostReply>('properties/{nid}', 'json'),
    getSignedURL: get<SignedAddresses>('properties/generateSignedURL'),
    zelNextUploadImage: uploadFile(http),

    getMyPropertyAds: get<PropertiesReply>('dashboard'),
    refreshPropertiesAd: get<StatusReply>('properties/refresh'),
    removePropertiesAd: post<StatusReply>('properties/remove', 'query'),
    publishPropertiesAd: post<StatusReply>('properties/publish', 'query'),
    unPublishBasicUserPropertiesAd: post<StatusReply>('properties/{id}/unpublish', 'query'),
    featurePropertiesAd: patch<StatusReply>('properties/feature'),
    unFeaturePropertiesAd: post<StatusReply>('properties/unfeature', 'query'),
    payPropertiesPackage: post<PayReply>('pay'),
  };
}

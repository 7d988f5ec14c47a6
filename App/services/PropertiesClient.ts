import { BASEURL_PROPERTIES } from '@/config/BaseUrls';
import { createEndpointBuilders } from './endpoints';
import { createHttpClient, getZelNextHeaders } from './http';
import { singleAdResponseSchema } from './records/ads';
import { filterOrderEntrySchema, optionsByFieldSchema } from './records/options';
import { purchaseResponseSchema } from './records/packages';
import { signedUrlsSchema, zelNextPostingResponseSchema } from './records/posting';
import {
  agentContactSchema,
  propertyAdSchema,
  propertyAdsSchema,
  propertyAgentSchema,
  propertyLocationsSchema,
  propertyPostingPermissionSchema,
} from './records/properties';
import { statusResponseSchema } from './records/responses';
import { array, number } from './records/schema';
import { uploadFile } from './uploadFile';

export type PropertiesClient = ReturnType<typeof createPropertiesApi>;

export function createPropertiesApi(baseURL = BASEURL_PROPERTIES) {
  const http = createHttpClient({ baseURL, arrayEncoding: 'repeated', headers: getZelNextHeaders() });
  const { get, post, patch } = createEndpointBuilders(http);

  return {
    setHeader: http.setHeader,
    setHeaders: http.setHeaders,

    getPropertiesSearch: get('properties', propertyAdsSchema),
    getPropertiesDetail: get('properties/id', singleAdResponseSchema(propertyAdSchema)),
    getPropertiesPreviewDetail: get('dashboard/{id}/preview', singleAdResponseSchema(propertyAdSchema)),
    getPropertiesFilterOptions: get('filters', optionsByFieldSchema),
    getPropertiesFilterOrders: get('filters/order', array(filterOrderEntrySchema)),
    getPropertiesFilterLocations: get('filters/locations', propertyLocationsSchema),
    /** The response is a pair: latitude, longitude. */
    getPropertiesLocationCoordinates: get('filters/location/coordinates', array(number)),
    getPropertiesAgents: get('agents/active-list', array(propertyAgentSchema)),
    updatePropertiesAgentProfile: patch('agents/update-profile?userId={userId}', agentContactSchema, 'json'),

    checkFavoritePropertiesAds: get('user-favorites', array(number)),
    getPropertiesFavoriteAds: get('user-favorites/ads', propertyAdsSchema),
    markPropertiesFavorite: post('user-favorites/mark', statusResponseSchema),
    unMarkPropertiesFavorite: post('user-favorites/un-mark', statusResponseSchema),

    canCreateAd: post('properties/precreate', propertyPostingPermissionSchema, 'query'),
    createPropertiesAd: post('properties', zelNextPostingResponseSchema, 'json'),
    updatePropertiesAd: post('properties/{nid}', zelNextPostingResponseSchema, 'json'),
    getSignedURL: get('properties/generateSignedURL', signedUrlsSchema),
    zelNextUploadImage: uploadFile(http),

    getMyPropertyAds: get('dashboard', propertyAdsSchema),
    refreshPropertiesAd: get('properties/refresh', statusResponseSchema),
    removePropertiesAd: post('properties/remove', statusResponseSchema, 'query'),
    publishPropertiesAd: post('properties/publish', statusResponseSchema, 'query'),
    unPublishBasicUserPropertiesAd: post('properties/{id}/unpublish', statusResponseSchema, 'query'),
    featurePropertiesAd: patch('properties/feature', statusResponseSchema),
    unFeaturePropertiesAd: post('properties/unfeature', statusResponseSchema, 'query'),
    payPropertiesPackage: post('pay', purchaseResponseSchema),
  };
}

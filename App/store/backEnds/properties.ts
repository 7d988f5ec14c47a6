import { call, select } from 'typed-redux-saga';
import { PackageTransaction } from '@/config/AdFormConstants';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import {
  PROPERTIES_CATEGORIES_RENT,
  PROPERTIES_CATEGORIES_SALE,
  PROPERTY_IMAGE_STYLES,
} from '@/config/PropertiesConstants';
import { SORT_TYPE } from '@/config/VehiclesConstants';
import { checkFavoritePropertiesAds } from '@/services/adapters/favourites';
import { transformPropertyAds, transformPropertyFavoriteAd } from '@/services/adapters/properties';
import { transformPropertiesDetailAd } from '@/services/adapters/propertyDetail';
import { getZelNPropertyPurposeId } from '@/services/adapters/propertyOptions';
import { getPropertiesPromotePackage, getPropertiesPublishPackage } from '@/services/adapters/propertyPackages';
import { generateMediaData } from '@/services/adapters/uploads';
import { sendRequest } from '@/services/callServer';
import type { PropertyDetail } from '@/services/records/adDetails';
import type { PropertyAd } from '@/services/records/properties';
import type { Id } from '@/services/records/schema';
import type { ApiClients } from '../apiClients';
import { getSubCategoryIds } from '../categories/levelSelectors';
import { loadCategoryTree } from '../categories/sagas';
import { PAGE_SIZE } from '../myAds/slice';
import { checkPropertiesPermission } from '../posting/permission';
import type { RootState } from '../RootReducers';
import { createPropertySearchQuery } from '../search/queries';
import type { AdListBackEnd } from './adBackEnd';
import { mainSiteBackEnd } from './mainSite';
import {
  sendRequestAndCheckStatus,
  throwInvalidResponse,
  throwRequestRejected,
  throwUnsupported,
} from './requestFailures';
import {
  createFilesField,
  createMyAdsQuery,
  createPageQuery,
  createSellerAdsQuery,
  FIRST_THREE_PICTURES,
  toAdListPage,
  uploadToSignedUrls,
} from './zelNextBackEnds';

const NEWEST_FIRST = SORT_TYPE.MODIFIED_DATE_DESC;
const ALL_CATEGORIES = [...Object.values(PROPERTIES_CATEGORIES_RENT), ...Object.values(PROPERTIES_CATEGORIES_SALE)];

/** The user id of a property's owner: the agent, or by default the signed-in user. */
function* getOwnerId(adUserId: Id = '') {
  return adUserId || (yield* select((state: RootState) => state.auth.auth?.zelnext_user_id));
}

export function* loadPropertyAsOwner({ properties }: ApiClients, id: Id, adUserId?: Id) {
  return yield* sendRequest(properties.getPropertiesPreviewDetail, {
    id: Number(id),
    userId: yield* getOwnerId(adUserId),
  });
}

export const propertiesBackEnd: AdListBackEnd = {
  *load(clients, id, { asOwner, user, category_id, propertyCategoryId }) {
    const ad = asOwner
      ? yield* loadPropertyAsOwner(clients, id, user?.id)
      : yield* sendRequest(clients.properties.getPropertiesDetail, { id, categoryId: propertyCategoryId });
    if (!ad) return undefined;
    const adDetail = transformPropertiesDetailAd(
      ad,
      Number(category_id),
      ad.category?.id ?? Number(propertyCategoryId),
    );
    return { ad: adDetail, loadRelated: () => loadSimilarProperties(clients, ad, adDetail) };
  },
  report: mainSiteBackEnd.report,
  setFavourite: ({ properties }, adId, favorite) =>
    sendRequest(
      favorite ? properties.markPropertiesFavorite : properties.unMarkPropertiesFavorite,
      { adId },
      { showError: true },
    ),

  *remove({ properties }, { nid, adUserId }) {
    const userId = yield* getOwnerId(adUserId);
    return userId
      ? yield* sendRequestAndCheckStatus(properties.removePropertiesAd, { adsIds: [Number(nid)], userId })
      : throwRequestRejected();
  },
  *refresh({ properties }, { nid, adUserId, subscriptionTypeId, userSubscriptionId }) {
    const subscription = subscriptionTypeId && userSubscriptionId ? { subscriptionTypeId, userSubscriptionId } : {};
    const query = { adsIds: Number(nid), userId: yield* getOwnerId(adUserId), ...subscription };
    return yield* sendRequest(properties.refreshPropertiesAd, query);
  },
  *publish({ properties }, { nid, adUserId, userSubscriptionId, publish }) {
    const userId = yield* getOwnerId(adUserId);
    // Users without a subscription unpublish their ads with a separate endpoint.
    if (!publish && !userSubscriptionId)
      return yield* sendRequest(properties.unPublishBasicUserPropertiesAd, { id: Number(nid), userId });
    const subscription = userSubscriptionId ? { userSubscriptionId } : {};
    const query = { adIds: [Number(nid)], publish, userId, ...subscription };
    return yield* sendRequest(properties.publishPropertiesAd, query);
  },
  *promote({ properties }, { nid, adUserId, userSubscriptionId, promote }) {
    const query = { adId: Number(nid), userId: yield* getOwnerId(adUserId) };
    const subscription = userSubscriptionId ? { userSubscriptionId } : {};
    return promote
      ? yield* sendRequest(properties.featurePropertiesAd, { ...query, ...subscription })
      : yield* sendRequest(properties.unFeaturePropertiesAd, query);
  },
  runOwnerAction: throwUnsupported,

  packages: (_, { transaction_type, subcategory_id, publishedDate }) =>
    call(() =>
      transaction_type === PackageTransaction.PIN
        ? getPropertiesPromotePackage(subcategory_id, publishedDate)
        : getPropertiesPublishPackage(subcategory_id),
    ),
  pay({ properties }, { package: selectedPackage, nid, raffleFormValues }) {
    const { productType } = typeof selectedPackage === 'string' ? {} : selectedPackage;
    return sendRequest(properties.payPropertiesPackage, { adId: Number(nid), productType, ...raffleFormValues });
  },

  *checkPostingPermission(clients, topCategoryId, [subCategoryId = '', propertyTypeId = '']) {
    const purpose_id = yield* getZelNPropertyPurposeId(Number(topCategoryId), Number(subCategoryId));
    yield* checkPropertiesPermission(clients, {
      category_id: subCategoryId,
      purpose_id,
      property_type_id: propertyTypeId,
    });
  },
  *post({ properties }, { images = [], readyToMove, ...ad }, topCategoryId) {
    // An existing property already has a `purposeId` ("for rent" or "for sale"). For a new one, it is derived from the
    // category.
    const purposeId = ad.purposeId ?? (yield* getZelNPropertyPurposeId(Number(topCategoryId), Number(ad.categoryId)));
    const pictures = generateMediaData(String(ad.nid ?? Date.now()), images);
    yield* uploadToSignedUrls(properties, 'picture', pictures);
    const request = {
      ...ad,
      ...(ad.nid && images.length ? { imageOrders: pictures.imageOrders } : {}),
      ...createFilesField(ad.nid ? 'addImages' : 'images', pictures.generatedPathImages),
      purposeId: purposeId ?? 0,
      // The form's field means "still under construction", the opposite of the back end's field.
      readyToMove: readyToMove === undefined ? undefined : !readyToMove,
    };
    const operation = ad.nid ? properties.updatePropertiesAd : properties.createPropertiesAd;
    const { adId, status, userId, message } = yield* sendRequest(operation, request);
    if (!ad.nid && !adId) throwInvalidResponse('id of a new property', message);
    return { nid: String(adId ?? ''), publish_status: status, userId };
  },

  *myAds({ properties }, listing, pageRequest) {
    const response = yield* sendRequest(
      properties.getMyPropertyAds,
      createMyAdsQuery(listing, pageRequest, NEWEST_FIRST),
      { showError: !pageRequest.hidesErrors },
    );
    return toAdListPage(transformPropertyAds(CATEGORIES_IDS.Properties, response.ads), response);
  },
  *sellerAds({ properties }, { user_id: userId, companyUserId }, pageRequest) {
    // Without a user id, the back end would return the properties of all users.
    if (!userId && !companyUserId) return { items: [] };
    const seller = companyUserId ? { companyUserId } : { userId };
    const query = {
      ...createSellerAdsQuery(pageRequest, NEWEST_FIRST),
      keywords: pageRequest.keyword,
      category: ALL_CATEGORIES,
      ...seller,
    };
    const response = yield* sendRequest(properties.getPropertiesSearch, query, { showError: true });
    return toAdListPage(transformPropertyAds(CATEGORIES_IDS.Properties, response.ads), response);
  },
  *favourites({ properties }, pageRequest) {
    const response = yield* sendRequest(properties.getPropertiesFavoriteAds, createPageQuery(pageRequest), {
      showError: true,
    });
    const ads = transformPropertyFavoriteAd(response.ads).map((ad) => ({ ...ad, isFavorite: true }));
    return toAdListPage(ads, response);
  },
  *favouriteCount({ properties }) {
    return (yield* sendRequest(properties.getPropertiesFavoriteAds)).meta?.totalResults ?? 0;
  },
  findFavouritesAmong: ({ properties }, adIds) => checkFavoritePropertiesAds(properties, adIds),
  *search({ properties }, request, page) {
    const topCategoryId = Number(request.im_cl_category);
    // A deep link may start a search before the categories are loaded. Without the category ids, the search would find
    // all properties.
    if (!(yield* select((state: RootState) => state.categoryData.categories.length))) yield* loadCategoryTree();
    const response = yield* sendRequest(properties.getPropertiesSearch, {
      ...createPropertySearchQuery(request, page),
      ...(yield* select(createCategoryFilter, topCategoryId, request.propertySubcategories)),
    });
    return toAdListPage(
      transformPropertyAds(topCategoryId, response.ads, FIRST_THREE_PICTURES, PROPERTY_IMAGE_STYLES.DETAIL_COVER),
      response,
    );
  },
  /** Loads the featured properties of a top-level category or of one of its sub-categories. */
  *featured({ properties }, { category, top_category }) {
    const categoryId = Number(category);
    const topCategoryId = Number(top_category);
    const path = categoryId === topCategoryId ? [] : [categoryId];
    const { ads } = yield* sendRequest(properties.getPropertiesSearch, {
      per_page: PAGE_SIZE,
      isFeatured: true,
      ...(yield* select(createCategoryFilter, topCategoryId, path)),
    });
    return transformPropertyAds(topCategoryId, ads, FIRST_THREE_PICTURES);
  },
};

/**
 * Creates the search parameters for the selected sub-category and property type. Without a selection, the back end
 * needs the ids of all sub-categories or types.
 */
function createCategoryFilter(
  state: RootState,
  topCategoryId: number,
  [subCategoryId, propertyTypeId]: readonly Id[] = [],
) {
  if (!subCategoryId) return { category: getSubCategoryIds(state, topCategoryId) };
  const propertyTypeIds = propertyTypeId ?? getSubCategoryIds(state, topCategoryId, [subCategoryId]);
  return { category: subCategoryId, propertyTypeIds };
}

const RELATED_COUNT = 4;

function* loadSimilarProperties(
  { properties }: ApiClients,
  ad: PropertyAd,
  { category_id: topCategoryId, propertyCategoryId: subCategoryId }: PropertyDetail,
) {
  const { area, city, zone, country } = ad.location ?? {};
  const query = {
    // The properties back end calls the sub-category `category`.
    category: subCategoryId,
    propertyTypes: ad.propertyType?.name,
    bedrooms: ad.bedroom?.name ?? '',
    areaNames: area?.name,
    cityNames: city?.name,
    zoneNames: zone?.name,
    countryNames: country?.name,
    excludeAdIds: ad.adId,
    per_page: RELATED_COUNT,
  };
  const { ads } = yield* sendRequest(properties.getPropertiesSearch, query);
  return transformPropertyAds(Number(topCategoryId), ads);
}

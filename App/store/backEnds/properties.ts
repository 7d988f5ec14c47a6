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
import type { PropertyDetail } from '@/services/records/adDetails';
import type { PropertyAd } from '@/services/records/properties';
import type { Id } from '@/services/records/readers';
import { childIds } from '../categories/levelSelectors';
import { loadCounts } from '../categories/tasks';
import type { Clients } from '../clients';
import { PAGE } from '../myAds/slice';
import { checkPropertiesPermission } from '../posting/permission';
import type { RootState } from '../RootReducers';
import { propertyQuery } from '../search/queries';
import type { ListedBackEnd } from './adBackEnd';
import { ask, confirmed, notOffered, refuse, unanswered } from './ask';
import { counted, named, ownQuery, partQuery, sellerQuery, storeFiles } from './newer';
import { siteBackEnd } from './site';

const NEWEST = SORT_TYPE.MODIFIED_DATE_DESC;
const EVERY_KIND = [...Object.values(PROPERTIES_CATEGORIES_RENT), ...Object.values(PROPERTIES_CATEGORIES_SALE)];

/** An agent's property belongs to the agent, whoever works on it for the company. */
function* ownerOf(adUserId: Id = '') {
  return adUserId || (yield* select((state: RootState) => state.auth.auth?.zelnext_user_id));
}

/** A property as its owner sees it, also before others do. */
export function* askOwnProperty({ properties }: Clients, id: Id, adUserId?: Id) {
  return yield* ask(properties.getPropertiesPreviewDetail, { id: Number(id), userId: yield* ownerOf(adUserId) });
}

/** The back end of residential, commercial and international properties. */
export const propertiesBackEnd: ListedBackEnd = {
  *load(clients, id, { isOwn, user, category_id, propertyCategoryId }) {
    const ad = isOwn
      ? yield* askOwnProperty(clients, id, user?.id)
      : yield* ask(clients.properties.getPropertiesDetail, { id, categoryId: propertyCategoryId });
    if (!ad) return undefined;
    const shown = transformPropertiesDetailAd(ad, Number(category_id), ad.category?.id ?? Number(propertyCategoryId));
    return { ad: shown, related: () => alike(clients, ad, shown) };
  },
  report: siteBackEnd.report,
  mark: ({ properties }, adId, favorite) =>
    ask(favorite ? properties.markPropertiesFavorite : properties.unMarkPropertiesFavorite, { adId }, true),

  *remove({ properties }, { nid, adUserId }) {
    const userId = yield* ownerOf(adUserId);
    return userId ? yield* confirmed(properties.removePropertiesAd, { adsIds: [Number(nid)], userId }) : refuse();
  },
  *refresh({ properties }, { nid, adUserId, subscriptionTypeId, userSubscriptionId }) {
    const subscription = subscriptionTypeId && userSubscriptionId ? { subscriptionTypeId, userSubscriptionId } : {};
    const query = { adsIds: Number(nid), userId: yield* ownerOf(adUserId), ...subscription };
    return yield* ask(properties.refreshPropertiesAd, query);
  },
  *publish({ properties }, { nid, adUserId, userSubscriptionId, publish }) {
    const userId = yield* ownerOf(adUserId);
    const subscription = userSubscriptionId ? { userSubscriptionId } : {};
    // Who has no subscription takes ads back one by one.
    return publish || userSubscriptionId
      ? yield* ask(properties.publishPropertiesAd, { adIds: [Number(nid)], publish, userId, ...subscription })
      : yield* ask(properties.unPublishBasicUserPropertiesAd, { id: Number(nid), userId });
  },
  *promote({ properties }, { nid, adUserId, userSubscriptionId, promote }) {
    const query = { adId: Number(nid), userId: yield* ownerOf(adUserId) };
    const subscription = userSubscriptionId ? { userSubscriptionId } : {};
    return promote
      ? yield* ask(properties.featurePropertiesAd, { ...query, ...subscription })
      : yield* ask(properties.unFeaturePropertiesAd, query);
  },
  act: notOffered,

  packages: (_, { transaction_type, subcategory_id, publishedDate }) =>
    call(() =>
      transaction_type === PackageTransaction.PIN
        ? getPropertiesPromotePackage(subcategory_id, publishedDate)
        : getPropertiesPublishPackage(subcategory_id),
    ),
  pay({ properties }, { package: bought, nid, raffleFormValues }) {
    const { productType } = typeof bought === 'string' ? {} : bought;
    return ask(properties.payPropertiesPackage, { adId: Number(nid), productType, ...raffleFormValues });
  },

  *mayPost(clients, category, [category_id = '', property_type_id = '']) {
    const purpose_id = yield* getZelNPropertyPurposeId(Number(category), Number(category_id));
    yield* checkPropertiesPermission(clients, { category_id, purpose_id, property_type_id });
  },
  *post({ properties }, { images = [], readyToMove, ...ad }, category) {
    // A property that is changed says itself whether it is for rent.
    const known = ad.purposeId ?? (yield* getZelNPropertyPurposeId(Number(category), Number(ad.categoryId)));
    const pictures = generateMediaData(String(ad.nid ?? Date.now()), images);
    yield* storeFiles(properties, 'picture', pictures);
    const request = {
      ...ad,
      ...(ad.nid && images.length ? { imageOrders: pictures.imageOrders } : {}),
      ...named(ad, ['images', 'addImages'], pictures.generatedPathImages),
      purposeId: known ?? 0,
      // The form asks whether it is still being built.
      readyToMove: readyToMove === undefined ? undefined : !readyToMove,
    };
    const operation = ad.nid ? properties.updatePropertiesAd : properties.createPropertiesAd;
    const { adId, status, userId, message } = yield* ask(operation, request);
    if (!ad.nid && !adId) unanswered(message);
    return { nid: String(adId ?? ''), publish_status: status, userId };
  },

  *mine({ properties }, listing, part) {
    const found = yield* ask(properties.getMyPropertyAds, ownQuery(listing, part, NEWEST), !part.isQuiet);
    return counted(transformPropertyAds(CATEGORIES_IDS.Properties, found.ads), found);
  },
  *sellers({ properties }, { user_id: userId, companyUserId }, part) {
    // Without a user's number the answer would be the properties of all users.
    if (!userId && !companyUserId) return { items: [] };
    const seller = companyUserId ? { companyUserId } : { userId };
    const query = { ...sellerQuery(part, NEWEST), keywords: part.keyword, category: EVERY_KIND, ...seller };
    const found = yield* ask(properties.getPropertiesSearch, query, true);
    return counted(transformPropertyAds(CATEGORIES_IDS.Properties, found.ads), found);
  },
  *favourites({ properties }, part) {
    const found = yield* ask(properties.getPropertiesFavoriteAds, partQuery(part), true);
    return counted(transformPropertyFavoriteAd(found.ads), found);
  },
  *favouriteCount({ properties }) {
    return (yield* ask(properties.getPropertiesFavoriteAds)).meta?.totalResults ?? 0;
  },
  savedAmong: ({ properties }, adIds) => checkFavoritePropertiesAds(properties, adIds),
  *search({ properties }, request, page) {
    const category = Number(request.im_cl_category);
    // A link can be ahead of the categories, without which it would find every kind of property.
    if (!(yield* select((state: RootState) => state.categoryData.categories.length))) yield* loadCounts(false);
    const state: RootState = yield* select();
    const query = propertyQuery(request, page, (sub) => childIds(state, category, sub ? [sub] : []));
    const found = yield* ask(properties.getPropertiesSearch, query);
    return counted(transformPropertyAds(category, found.ads, true, PROPERTY_IMAGE_STYLES.DETAIL_COVER), found);
  },
  /** Asks by what stands below the level: its sub-categories, or the kinds of home in one of them. */
  *featured({ properties }, { category: level, top_category }) {
    const state: RootState = yield* select();
    const [top, category] = [Number(top_category), Number(level)];
    const below =
      category === top
        ? { category: childIds(state, top) }
        : { category, propertyTypeIds: childIds(state, top, [category]) };
    const { ads } = yield* ask(properties.getPropertiesSearch, { per_page: PAGE, isFeatured: true, ...below });
    return transformPropertyAds(top, ads, true);
  },
};

const RELATED = 4;

/** Properties that share the most with this one, as their back end sees it. */
function* alike({ properties }: Clients, ad: PropertyAd, shown: PropertyDetail) {
  const { area, city, zone, country } = ad.location ?? {};
  const query = {
    category: shown.propertyCategoryId,
    propertyTypes: ad.propertyType?.name,
    bedrooms: ad.bedroom?.name ?? '',
    areaNames: area?.name,
    cityNames: city?.name,
    zoneNames: zone?.name,
    countryNames: country?.name,
    excludeAdIds: ad.adId,
    per_page: RELATED,
  };
  return transformPropertyAds(Number(shown.category_id), (yield* ask(properties.getPropertiesSearch, query)).ads);
}

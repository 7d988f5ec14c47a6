import { call } from 'typed-redux-saga';
import { PackageTransaction } from '@/config/AdFormConstants';
import { STATUS_ACTIONS_IDS } from '@/config/OwnerActionConstants';
import { NEXT_PROMOTE_PACKAGES, NEXT_PUBLISH_PACKAGES, SORT_TYPE } from '@/config/VehiclesConstants';
import { checkFavoriteZelNextAds } from '@/services/adapters/favourites';
import { generatingDocsData, generatingImagesData } from '@/services/adapters/uploads';
import { transformCarAds, transformCarDetailAd } from '@/services/adapters/vehicles';
import { sendRequest } from '@/services/callServer';
import type { VehicleAd } from '@/services/records/vehicles';
import type { ApiClients } from '../apiClients';
import { PAGE_SIZE } from '../myAds/slice';
import { type AdPayload, omitAppOnlyFields } from '../posting/payload';
import { checkAndStorePermission } from '../posting/permission';
import { createCarSearchQuery } from '../search/queries';
import type { AdListBackEnd } from './adBackEnd';
import { sendRequestAndCheckStatus, throwInvalidResponse } from './requestFailures';
import {
  createFilesField,
  createMyAdsQuery,
  createPageQuery,
  createSellerAdsQuery,
  FIRST_THREE_PICTURES,
  toAdListPage,
  uploadToSignedUrls,
} from './zelNextBackEnds';

const NEWEST_FIRST = SORT_TYPE.UPDATED_DATE_DESC;

/** When a car is updated, changes to these lists are sent in separate fields, such as `addImages`. */
const omitChangedLists = ({ reports, images, carFeatures, ...car }: AdPayload) => car;

export const vehiclesBackEnd: AdListBackEnd = {
  *load(clients, id) {
    const car = yield* sendRequest(clients.vehicles.getCarDetail, { id });
    return car ? { ad: transformCarDetailAd(car), loadRelated: () => loadCarsOfSameMake(clients, car) } : undefined;
  },
  report: ({ vehicles }, ad_id) => sendRequestAndCheckStatus(vehicles.reportCarAd, { ad_id }, { defaultStatus: true }),
  setFavourite: ({ vehicles }, adId, favorite) =>
    sendRequest(favorite ? vehicles.markCarsFavorite : vehicles.unMarkCarsFavorite, { adId }, { showError: true }),

  remove: ({ vehicles }, { nid }) =>
    sendRequestAndCheckStatus(vehicles.removeCarAd, { id: nid }, { defaultStatus: true }),
  refresh: ({ vehicles }, { nid }) => sendRequest(vehicles.refreshCarAd, { id: nid }),
  publish: ({ vehicles }, { nid, publish }) => sendRequest(vehicles.publishCarAd, { id: nid, publish }),
  promote: ({ vehicles }, { nid, promote }) => sendRequest(vehicles.promoteCarAd, { id: nid, promote }),
  runOwnerAction: ({ vehicles }, { nid, actionId }) =>
    sendRequestAndCheckStatus(
      vehicles.markCarAdSold,
      { id: nid, markSold: actionId === STATUS_ACTIONS_IDS.MARK_AS_SOLD },
      { defaultStatus: true },
    ),

  packages: (_, { transaction_type }) =>
    call(() => (transaction_type === PackageTransaction.PIN ? NEXT_PROMOTE_PACKAGES : NEXT_PUBLISH_PACKAGES)),
  pay({ vehicles }, { package: selectedPackage, nid, raffleFormValues }) {
    const { price, productType } = typeof selectedPackage === 'string' ? {} : selectedPackage;
    return sendRequest(vehicles.payPackage, { amount: price, productType, adId: nid, ...raffleFormValues });
  },

  *checkPostingPermission({ vehicles }) {
    yield* checkAndStorePermission(yield* sendRequest(vehicles.canCreateAd));
  },
  *post({ vehicles }, ad) {
    const { images, reports } = ad;
    const pictures = generatingImagesData(ad.title, images ?? []);
    yield* uploadToSignedUrls(vehicles, 'picture', pictures, pictures.generatedPathImages);
    const documents = generatingDocsData(ad.title, reports ?? []);
    yield* uploadToSignedUrls(vehicles, 'document', documents, documents.generatedPathReports);
    const { subcategoryId, ...car } = omitAppOnlyFields(ad);
    const request = {
      ...(ad.nid ? omitChangedLists(car) : car),
      ...(images?.length ? { imageOrders: pictures.imageOrders } : {}),
      ...createFilesField(ad.nid ? 'addImages' : 'images', pictures.generatedPathImages),
      ...createFilesField(ad.nid ? 'addReports' : 'reports', documents.generatedPathReports),
    };
    const { adId, status, message } = yield* sendRequest(ad.nid ? vehicles.updateCarAd : vehicles.createCarAd, request);
    if (!ad.nid && !adId) throwInvalidResponse('id of a new car', message);
    return { nid: adId, publish_status: status };
  },

  *myAds({ vehicles }, listing, pageRequest) {
    const response = yield* sendRequest(vehicles.getMyNextAds, createMyAdsQuery(listing, pageRequest, NEWEST_FIRST), {
      showError: !pageRequest.hidesErrors,
    });
    return toAdListPage(transformCarAds(response.adsCar), response);
  },
  *sellerAds({ vehicles }, { username: user }, pageRequest) {
    // Without a user name, the back end would return the cars of all users.
    if (!user) return { items: [] };
    const query = { ...createSellerAdsQuery(pageRequest, NEWEST_FIRST), keyword: pageRequest.keyword, user };
    const response = yield* sendRequest(vehicles.getCarSearch, query, { showError: true });
    return toAdListPage(transformCarAds(response.adsCar), response);
  },
  *favourites({ vehicles }, pageRequest) {
    const query = { ...createPageQuery(pageRequest), sort_by: 'created_desc' };
    const response = yield* sendRequest(vehicles.getFavoriteAds, query, { showError: true });
    return toAdListPage(transformCarAds(response.adsCar), response);
  },
  *favouriteCount({ vehicles }) {
    return (yield* sendRequest(vehicles.getFavoriteAds)).meta?.totalResults ?? 0;
  },
  *findFavouritesAmong({ vehicles }, adIds) {
    return (yield* checkFavoriteZelNextAds(vehicles, adIds)).map(({ adId }) => adId);
  },
  *search({ vehicles }, request, page) {
    // Without the name of the showroom's owner, the back end would return the cars of all users.
    if (request.user === '') return { items: [] };
    const response = yield* sendRequest(vehicles.getCarSearch, createCarSearchQuery(request, page));
    return toAdListPage(transformCarAds(response.adsCar, FIRST_THREE_PICTURES), response);
  },
  *featured({ vehicles }) {
    const response = yield* sendRequest(vehicles.getCarPremiumAds, { per_page: PAGE_SIZE }, { showError: true });
    return transformCarAds(response.adsCar, FIRST_THREE_PICTURES);
  },
};

const RELATED_COUNT = 4;
/** The related cars are selected at random from this many search results. */
const CANDIDATE_COUNT = 12;

function* loadCarsOfSameMake({ vehicles }: ApiClients, { adId: openedAdId, vehicleMake }: VehicleAd) {
  const query = { vehicleMakeIds: vehicleMake?.makeId, per_page: CANDIDATE_COUNT };
  const { adsCar: cars } = yield* sendRequest(vehicles.getCarSearch, query);
  if (!cars.length) return undefined;
  return transformCarAds(shuffle(cars.filter(({ adId }) => adId !== openedAdId)).slice(0, RELATED_COUNT));
}

function shuffle<Item>(items: readonly Item[]) {
  const remaining = [...items];
  const removeRandomItem = () => remaining.splice(Math.floor(Math.random() * remaining.length), 1);
  return items.flatMap(removeRandomItem);
}

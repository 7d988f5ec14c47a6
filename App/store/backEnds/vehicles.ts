import { call } from 'typed-redux-saga';
import { PackageTransaction } from '@/config/AdFormConstants';
import { STATUS_ACTIONS_IDS } from '@/config/OwnerActionConstants';
import { NEXT_PROMOTE_PACKAGES, NEXT_PUBLISH_PACKAGES, SORT_TYPE } from '@/config/VehiclesConstants';
import { checkFavoriteZelNextAds } from '@/services/adapters/favourites';
import { generatingDocsData, generatingImagesData } from '@/services/adapters/uploads';
import { transformCarAds, transformCarDetailAd } from '@/services/adapters/vehicles';
import type { VehicleAd } from '@/services/records/vehicles';
import type { Clients } from '../clients';
import { PAGE } from '../myAds/slice';
import { type AdPayload, sentPart } from '../posting/payload';
import { allow } from '../posting/permission';
import { carQuery } from '../search/queries';
import type { ListedBackEnd } from './adBackEnd';
import { ask, confirmed, unanswered } from './ask';
import { counted, named, ownQuery, partQuery, sellerQuery, storeFiles } from './newer';

const NEWEST_FIRST = SORT_TYPE.UPDATED_DATE_DESC;

/** Changes to these lists are sent in separate fields, such as `addImages`. */
const omitChangedLists = ({ reports, images, carFeatures, ...car }: AdPayload) => car;

export const vehiclesBackEnd: ListedBackEnd = {
  *load(clients, id) {
    const car = yield* ask(clients.vehicles.getCarDetail, { id });
    return car ? { ad: transformCarDetailAd(car), related: () => loadCarsOfSameMake(clients, car) } : undefined;
  },
  report: ({ vehicles }, ad_id) => confirmed(vehicles.reportCarAd, { ad_id }, true),
  mark: ({ vehicles }, adId, favorite) =>
    ask(favorite ? vehicles.markCarsFavorite : vehicles.unMarkCarsFavorite, { adId }, true),

  remove: ({ vehicles }, { nid }) => confirmed(vehicles.removeCarAd, { id: nid }, true),
  refresh: ({ vehicles }, { nid }) => ask(vehicles.refreshCarAd, { id: nid }),
  publish: ({ vehicles }, { nid, publish }) => ask(vehicles.publishCarAd, { id: nid, publish }),
  promote: ({ vehicles }, { nid, promote }) => ask(vehicles.promoteCarAd, { id: nid, promote }),
  act: ({ vehicles }, { nid, actionId }) =>
    confirmed(vehicles.markCarAdSold, { id: nid, markSold: actionId === STATUS_ACTIONS_IDS.MARK_AS_SOLD }, true),

  packages: (_, { transaction_type }) =>
    call(() => (transaction_type === PackageTransaction.PIN ? NEXT_PROMOTE_PACKAGES : NEXT_PUBLISH_PACKAGES)),
  pay({ vehicles }, { package: selectedPackage, nid, raffleFormValues }) {
    const { price, productType } = typeof selectedPackage === 'string' ? {} : selectedPackage;
    return ask(vehicles.payPackage, { amount: price, productType, adId: nid, ...raffleFormValues });
  },

  *mayPost({ vehicles }) {
    yield* allow(yield* ask(vehicles.canCreateAd), true);
  },
  *post({ vehicles }, ad) {
    const { images, reports } = ad;
    const pictures = generatingImagesData(ad.title, images ?? []);
    yield* storeFiles(vehicles, 'picture', pictures, pictures.generatedPathImages);
    const documents = generatingDocsData(ad.title, reports ?? []);
    yield* storeFiles(vehicles, 'document', documents, documents.generatedPathReports);
    const { subcategoryId, ...car } = sentPart(ad);
    const request = {
      ...(ad.nid ? omitChangedLists(car) : car),
      ...(images?.length ? { imageOrders: pictures.imageOrders } : {}),
      ...named(ad, ['images', 'addImages'], pictures.generatedPathImages),
      ...named(ad, ['reports', 'addReports'], documents.generatedPathReports),
    };
    const { adId, status, message } = yield* ask(ad.nid ? vehicles.updateCarAd : vehicles.createCarAd, request);
    if (!ad.nid && !adId) unanswered(message);
    return { nid: adId, publish_status: status };
  },

  *mine({ vehicles }, listing, pageRequest) {
    const found = yield* ask(vehicles.getMyNextAds, ownQuery(listing, pageRequest, NEWEST_FIRST), !pageRequest.isQuiet);
    return counted(transformCarAds(found.adsCar), found);
  },
  *sellers({ vehicles }, { username: user }, pageRequest) {
    // Without a user name, the back end would return the cars of all users.
    if (!user) return { items: [] };
    const query = { ...sellerQuery(pageRequest, NEWEST_FIRST), keyword: pageRequest.keyword, user };
    const found = yield* ask(vehicles.getCarSearch, query, true);
    return counted(transformCarAds(found.adsCar), found);
  },
  *favourites({ vehicles }, pageRequest) {
    const query = { ...partQuery(pageRequest), sort_by: 'created_desc' };
    const found = yield* ask(vehicles.getFavoriteAds, query, true);
    return counted(transformCarAds(found.adsCar), found);
  },
  *favouriteCount({ vehicles }) {
    return (yield* ask(vehicles.getFavoriteAds)).meta?.totalResults ?? 0;
  },
  *savedAmong({ vehicles }, adIds) {
    return (yield* checkFavoriteZelNextAds(vehicles, adIds)).map(({ adId }) => adId);
  },
  *search({ vehicles }, request, page) {
    // Without the name of the showroom's owner, the back end would return the cars of all users.
    if (request.user === '') return { items: [] };
    const found = yield* ask(vehicles.getCarSearch, carQuery(request, page));
    return counted(transformCarAds(found.adsCar, true), found);
  },
  *featured({ vehicles }) {
    return transformCarAds((yield* ask(vehicles.getCarPremiumAds, { per_page: PAGE }, true)).adsCar, true);
  },
};

const RELATED_COUNT = 4;
/** The related cars are selected at random from this many search results. */
const CANDIDATE_COUNT = 12;

function* loadCarsOfSameMake({ vehicles }: Clients, { adId: openedAdId, vehicleMake }: VehicleAd) {
  const query = { vehicleMakeIds: vehicleMake?.makeId, per_page: CANDIDATE_COUNT };
  const { adsCar: found } = yield* ask(vehicles.getCarSearch, query);
  if (!found.length) return undefined;
  return transformCarAds(shuffle(found.filter(({ adId }) => adId !== openedAdId)).slice(0, RELATED_COUNT));
}

function shuffle<Item>(items: readonly Item[]) {
  const remaining = [...items];
  return items.flatMap(() => remaining.splice(Math.floor(Math.random() * remaining.length), 1));
}

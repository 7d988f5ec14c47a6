import { call, put, type SagaGenerator, select } from 'typed-redux-saga';
import { AdType } from '@/config/AdFormConstants';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { CATEGORY_FILTERS } from '@/config/FilterConstants';
import { platformName } from '@/platform/flags';
import { transformMainSiteDetailAd } from '@/services/adapters/mainSiteDetail';
import { sendRequest } from '@/services/callServer';
import { reportMissingDataAndGetMessage } from '@/services/failures';
import type { MainSiteSearchResults } from '@/services/records/mainSiteAds';
import type { FormFile } from '@/services/records/posting';
import type { Id } from '@/services/records/schema';
import { uploadedFiles } from '@/services/submitOnce';
import { uploadInParallel } from '@/services/uploadInParallel';
import { AdOptionsActions } from '../adOptions/slice';
import type { ApiClients } from '../apiClients';
import { findTopCategoryById } from '../categories/selectorArguments';
import { PAGE_SIZE } from '../myAds/slice';
import { type AdPayload, isNewAd, omitAppOnlyFields } from '../posting/payload';
import { checkAndStorePermission } from '../posting/permission';
import { AdPostingActions, toStatusString, type UploadedImageRecord } from '../posting/slice';
import { createMainSiteSearchQuery } from '../search/queries';
import type { AdListBackEnd, AdLoadParams } from './adBackEnd';
import {
  sendRequestAndCheckStatus,
  throwInvalidResponse,
  throwRequestRejected,
  throwUnsupported,
} from './requestFailures';

const MY_ADS_OPERATIONS = {
  active: 'getProfileCurrentAdListing',
  draft: 'getProfileUnpublishedAdsListing',
  archive: 'getProfileHistoryListing',
} as const;

export const mainSiteBackEnd: AdListBackEnd = {
  *load(clients, id, params) {
    const ad = transformMainSiteDetailAd(yield* loadAdDetail(clients, id, params), params);
    return ad && { ad };
  },
  report: ({ main }, entity_id) => sendRequest(main.onReportAdPost, { entity_id }),
  setFavourite: ({ main }, entity_id, favorite) =>
    sendRequest(main.updateFavoriteItem, { entity_id, action: favorite ? '1' : '0' }, { showError: true }),

  remove: ({ main }, { nid }) => sendRequestAndCheckStatus(main.deleteAd, { nid }),
  refresh: ({ main }, { nid, user_id }) => sendRequest(main.refreshAd, { nid, user_id }),
  // Subscriptions don't cover the main site's ads, so users publish and promote each ad by paying for it (`pay`).
  publish: throwUnsupported,
  promote: throwUnsupported,
  *runOwnerAction({ main }, { nid, action }) {
    const response = yield* sendRequest(main.adAction, { nid, action });
    // The message of a response without a status may say that the action was successful, so it isn't shown as an error.
    return response.status ? response : throwRequestRejected();
  },

  *packages({ main }, { transaction_type, packageName, category_id, subcategory_id }) {
    const form = { transaction_type, type: packageName, category_id, subcategory_id };
    return (yield* sendRequest(main.getPackagesList, form)).packages;
  },
  pay({ main }, { package: selectedPackage, packageName, raffleFormValues, nid, transaction_type }) {
    const name = typeof selectedPackage === 'string' ? selectedPackage : selectedPackage.name;
    return sendRequest(main.buyPackage, {
      package: name,
      ...raffleFormValues,
      type: packageName,
      nid,
      transaction_type,
    });
  },

  *checkPostingPermission(clients, category, path) {
    const drupalParam = yield* getDrupalParam(category);
    const form = { subcategoryId: path.at(-1), ...drupalParam };
    const response = yield* sendRequest(getPermissionOperation(clients, Number(category)), form);
    yield* checkAndStorePermission(response, response.subscription_status ?? false);
  },
  *post(clients, ad) {
    const pictures = yield* uploadPictures(clients, ad);
    for (const picture of pictures) yield* put(AdPostingActions.adImageUploadingSuccess(picture));
    const cvFileId = ad.isJobSeeker ? yield* uploadCV(clients, ad) : undefined;
    const drupalParam = yield* getDrupalParam(ad.categoryId);
    const { images, ...adFields } = omitAppOnlyFields(ad);
    const request = {
      ...adFields,
      subcategoryId: String(ad.subcategoryId ?? ''),
      with_details: '1',
      device_type: platformName,
      ...toPictureFields(ad, pictures),
      ...(cvFileId ? { 'cv[fid]': cvFileId } : {}),
      ...drupalParam,
    };
    const response = yield* sendRequest(getPostOperation(clients, ad), request);
    // Some failures arrive with HTTP status 200.
    if (response.status === false && !response.nid) throwRequestRejected(response.message);
    const { link, message, nid, publish_status, is_draft = response.draft } = response;
    if (isNewAd(ad) && !nid && !link && !is_draft && !toStatusString(publish_status))
      throwInvalidResponse('id of a new ad of the main site', message);
    return { link, message, nid, publish_status, is_draft };
  },

  myAds: ({ main }, listing, { keyword, page, size, hidesErrors }) =>
    sendRequest(main[MY_ADS_OPERATIONS[listing]], { keyword, page, number_of_ads: size }, { showError: !hidesErrors }),
  *sellerAds({ main }, { userDrupalId: user_id }, { keyword, page, size }) {
    // Without a user id, the main site would return the ads of the signed-in user.
    if (!user_id) return { items: [] };
    const query = { keyword, page, number_of_ads: size, user_id };
    return yield* sendRequest(main.getProfileCurrentAdListing, query, { showError: true });
  },
  favourites: ({ main }, { page, size = PAGE_SIZE }) =>
    sendRequest(main.getFavoriteListing, { page, number_of_ads: size }, { showError: true }),
  *favouriteCount({ main }) {
    return (yield* sendRequest(main.getFavoritesCount)).count ?? 0;
  },
  // The ad lists of the main site already include the favourite status.
  findFavouritesAmong: () => call(() => []),
  *search({ main }, request, page) {
    const results = yield* sendRequest(main.getSearchAdItems, createMainSiteSearchQuery(request, page));
    if (results.filters) yield* storeShowroomFilters(results, request.cl_category);
    return results;
  },
  *featured({ main }, { category, number_of_ads, promoted, top_category }) {
    const query = { category, number_of_ads, promoted, top_category: Number(top_category) || undefined };
    return (yield* sendRequest(main.getSubCategoriesFeatured, query)).items;
  },
};

/** Stores the filters that a showroom's search results contain. The options for the make are keyed by sub-category. */
function* storeShowroomFilters({ showroom, filters }: MainSiteSearchResults, subCategoryId: Id = 0) {
  const order = [...CATEGORY_FILTERS, ...(filters?.filters_order ?? [])];
  const makeOptions = { subcategory_name: showroom?.subcategory ?? '', options: filters?.filters_value?.makes ?? [] };
  yield* put(AdOptionsActions.addShowroomFilterOrders({ showroomFilterOrders: order }));
  yield* put(AdOptionsActions.addShowroomFilterValues({ vehicle_makes: { [subCategoryId]: makeOptions } }));
}

function loadAdDetail({ main }: ApiClients, id: Id, { type, isDraft, unpublished }: AdLoadParams) {
  if (isDraft) return sendRequest(main.getDraftDetail, { id });
  if (type === AdType.JOB) return sendRequest(main.getJobItemsDetail, { entity_id: id });
  if (type === AdType.JOBSEEKER) return sendRequest(main.getJobSeekerDetail, { entity_id: id });
  return sendRequest(main.getItemsDetail, { id, unpublished: unpublished ? 1 : undefined });
}

/** The main site marks some categories with `isDrupal8`, and needs the mark in requests for posting an ad there. */
function* getDrupalParam(categoryId?: Id) {
  const category = yield* select(findTopCategoryById, Number(categoryId));
  return category?.isDrupal8 === 1 ? { is_drupal8: 1 } : {};
}

function getPermissionOperation({ main }: ApiClients, category: number) {
  if (category === CATEGORIES_IDS.Jobs) return main.checkJobCreationPermission;
  if (category === CATEGORIES_IDS.JobSeeker) return main.checkJobseekerCreationPermission;
  return main.checkAdCreationPermission;
}

function getPostOperation({ main }: ApiClients, ad: AdPayload) {
  const { isJob, isJobSeeker } = ad;
  const isUpdate = !isNewAd(ad);
  if (isJob) return isUpdate ? main.updateJob : main.createJob;
  if (isJobSeeker) return isUpdate ? main.updateJobSeeker : main.createJobSeeker;
  return isUpdate ? main.updateAd : main.createAd;
}

/** Creates the form fields of an ad's pictures, such as `images[0][fid]`. A job or job seeker has only one. */
function toPictureFields({ isJob, isJobSeeker }: AdPayload, pictures: readonly UploadedImageRecord[]) {
  const fields: Record<string, Id> = {};
  for (const [index, { fid, width = '', height = '', order }] of pictures.entries()) {
    let name = `images[${index}]`;
    if (isJobSeeker) name = 'photo';
    if (isJob) name = 'company_logo';
    fields[`${name}[fid]`] = fid;
    fields[`${name}[height]`] = height;
    fields[`${name}[width]`] = width;
    fields[`${name}[order]`] = order;
  }
  return fields;
}

const PICTURE_UPLOADS = {
  job: { operation: 'uploadingCompanyLogo', field: 'files[field_company_logo_und_0]' },
  seeker: { operation: 'uploadingJobSeekerPic', field: 'files[field_jobseeker_photo_und_0]' },
  ad: { operation: 'uploadingAdImage', field: 'files[field_picture_und_0]' },
} as const;

function getPictureUpload({ isJob, isJobSeeker }: AdPayload) {
  if (isJob) return PICTURE_UPLOADS.job;
  return isJobSeeker ? PICTURE_UPLOADS.seeker : PICTURE_UPLOADS.ad;
}

/** Uploads the new pictures of an ad. Returns all its pictures, each with its position in the ad (`order`). */
function* uploadPictures(clients: ApiClients, ad: AdPayload): SagaGenerator<UploadedImageRecord[]> {
  const pictures = (ad.images ?? []).map((picture, index) => ({ ...picture, order: index + 1 }));
  const isOnServer = ({ id, url }: FormFile) => Boolean(id && url);
  const existingPictures = pictures.filter(isOnServer).map(({ id = '', order }) => ({ fid: id, order }));
  const newPictures = pictures.filter((picture) => picture.uri && !isOnServer(picture));
  const uploadedPictures = yield* uploadInParallel(newPictures, (picture) => uploadPicture(clients, ad, picture));
  return [...uploadedPictures, ...existingPictures];
}

const throwMissingFileId = () => throwRequestRejected(reportMissingDataAndGetMessage('id of an uploaded file'));

function* uploadPicture({ main }: ApiClients, ad: AdPayload, picture: FormFile & { order: number }) {
  const { uri = '', name, type, order } = picture;
  // An earlier attempt to post the ad may already have uploaded the picture.
  const { fid, width, height } = uploadedFiles.get(uri) ?? {};
  if (fid) return { fid, width, height, order };
  const { operation, field } = getPictureUpload(ad);
  const response = yield* sendRequest(main[operation], {
    [field]: { uri, name, type },
    category_id: ad.categoryId,
    subcategory_id: ad.subcategoryId,
    image_order: order,
  });
  const file = { fid: response.fid || throwMissingFileId(), width: response.width, height: response.height };
  uploadedFiles.set(uri, file);
  return { ...file, order: response.order ?? order };
}

function* uploadCV({ main }: ApiClients, { cv }: AdPayload) {
  if (!cv?.uri) return undefined;
  const { uri, name, type } = cv;
  // An earlier attempt to post the ad may already have uploaded the file.
  const uploadedId = uploadedFiles.get(uri)?.fid;
  if (uploadedId) return uploadedId;
  const response = yield* sendRequest(main.uploadingCV, { 'files[field_upload_cv_und_0]': { uri, name, type } });
  const fid = response.fid || throwMissingFileId();
  uploadedFiles.set(uri, { fid });
  return fid;
}

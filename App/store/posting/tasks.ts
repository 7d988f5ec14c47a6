import { put, type SagaGenerator, select } from 'typed-redux-saga';
import { ANALYTICS_EVENT } from '@/config/AnalyticsConstants';
import type { BackEnd } from '@/config/BackEnds';
import { ZELNP_PROPERTIES_IDS } from '@/config/PropertiesConstants';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import { platformName } from '@/platform/flags';
import { getZelNPropertyPurposeId } from '@/services/adapters/propertyOptions';
import { callServer } from '@/services/callServer';
import type { Id } from '@/services/records/readers';
import { firebaseAnalyticsEvent } from '@/utils/analytics';
import { lookUp } from '@/utils/ValueHelpers';
import { topCategory } from '../categories/arguments';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import { UserDraftAdActions } from '../myAds/slice';
import { leaveLists } from '../ownerAd/lists';
import { reloadOpenList } from '../ownerAd/openList';
import { reloadOpenPage } from '../ownerAd/openPage';
import type { RootState } from '../RootReducers';
import { type AdPayload, adPayload } from './payload';
import { AdPostingActions, type PostedAdResult, statusOf, type UploadedImageRecord } from './slice';
import { uploadCarFiles, uploadCV, uploadPropertyFiles, uploadToSite } from './uploads';

type Posting = ReturnType<typeof AdPostingActions.uploadAdFiles>;

/** Posts one ad: its files first, then the ad itself. A newer posting ends this one, with what it still sends. */
export function* adImageUpload(clients: Clients, posting: Posting) {
  try {
    const ad = adPayload(posting.sellerInfo) ?? {};
    const isProperty =
      posting.zelNextCategory === 'properties' || ZELNP_PROPERTIES_IDS.includes(Number(posting.categoryId));
    if (posting.zelNextCategory === 'vehicles') yield* postCar(clients, ad);
    else if (isProperty) yield* postProperty(clients, ad, posting);
    else yield* postToSite(clients, ad, posting);
  } catch (error) {
    yield* put(AdPostingActions.adPostingFailure(failureMessage(error)));
  }
}

const { UNPUBLISHED, PUBLISHED, PAYMENT_PENDING, PENDING_APPROVAL } = NEXT_AD_STATUS;
const NOT_YET = ['active', 'archive'] as const;
/** The lists on which a changed ad stands no more, by what became of it. One that was just updated stays where it was. */
const LISTS_LEFT = {
  [PUBLISHED]: ['draft', 'archive'],
  [UNPUBLISHED]: NOT_YET,
  [PAYMENT_PENDING]: NOT_YET,
  [PENDING_APPROVAL]: NOT_YET,
} as const;

/** All places that show the ad show it as it is now. */
function* showChange(clients: Clients, nid: Id, backEnd: BackEnd, posted: PostedAdResult) {
  const left = lookUp(LISTS_LEFT, statusOf(posted));
  if (left) yield* leaveLists(nid, backEnd, left);
  yield* reloadOpenList(backEnd);
  yield* reloadOpenPage(clients, nid, backEnd);
}

const without = (ad: object, names: readonly string[]) =>
  Object.fromEntries(Object.entries(ad).filter(([name]) => !names.includes(name)));

/** What the app alone needs to know of an ad. */
const OWN_FIELDS = ['isJob', 'isJobSeeker', 'categoryId', 'categoryName', 'subCategoryName', 'cv'];
const NOT_FOR_CARS = [...OWN_FIELDS, 'map_location_name', 'lat', 'longt', 'subcategoryId'];
/** Of a car that is changed, the changes go out under names of their own. */
const NOT_FOR_CHANGED_CARS = [...NOT_FOR_CARS, 'reports', 'images', 'carFeatures'];

function* postCar(clients: Clients, ad: AdPayload) {
  const { createCarAd, updateCarAd } = clients.vehicles;
  const request = without(yield* uploadCarFiles(clients, ad), ad.nid ? NOT_FOR_CHANGED_CARS : NOT_FOR_CARS);
  const { res } = yield* callServer(ad.nid ? updateCarAd : createCarAd, request);
  const posted = { nid: res.adId, publish_status: res.status };
  yield* put(AdPostingActions.adPostingSuccess(true, posted));
  if (ad.nid) yield* showChange(clients, ad.nid, 'vehicles', posted);
}

function* postProperty(clients: Clients, ad: AdPayload, { categoryId }: Posting) {
  const { createPropertiesAd, updatePropertiesAd } = clients.properties;
  const purposeId = (yield* getZelNPropertyPurposeId(Number(categoryId), Number(ad.categoryId))) ?? 0;
  const request = {
    ...(yield* uploadPropertyFiles(clients, ad)),
    purposeId,
    // The form asks whether it is still being built.
    ...(ad.readyToMove === undefined ? {} : { readyToMove: !ad.readyToMove }),
  };
  const { res } = yield* callServer(ad.nid ? updatePropertiesAd : createPropertiesAd, request);
  const posted = { nid: String(res.adId ?? ''), publish_status: res.status, userId: res.userId };
  yield* put(AdPostingActions.adPostingSuccess(true, posted));
  if (ad.nid) yield* showChange(clients, ad.nid, 'properties', posted);
}

function* postToSite(clients: Clients, ad: AdPayload, posting: Posting) {
  const pictures = yield* uploadToSite(clients, ad);
  for (const picture of pictures) yield* put(AdPostingActions.adImageUploadingSuccess(picture));
  const cv = ad.isJobSeeker ? yield* uploadCV(clients, ad) : undefined;
  const { isDrupal8 } = (yield* select(topCategory, Number(ad.categoryId))) ?? {};
  const request = {
    ...without(ad, [...OWN_FIELDS, 'images']),
    subcategoryId: String(ad.subcategoryId ?? ''),
    phone: ad.phone,
    with_details: '1',
    device_type: platformName,
    ...pictureFields(ad, pictures),
    ...(cv ? { 'cv[fid]': cv } : {}),
    ...(isDrupal8 === 1 ? { is_drupal8: isDrupal8 } : {}),
  };
  const { res } = yield* callServer(siteOperation(clients, ad), request, false, true);
  const { link, message, nid, publish_status, is_draft = res.draft } = res;
  const posted = { link, message, nid, publish_status, is_draft };
  const wasDraft = Boolean(ad.draft_nid) && ad.from_draft === '1';
  if (wasDraft && ad.draft_nid) yield* put(UserDraftAdActions.userDraftAdDelete(ad.draft_nid, 'Other'));
  yield* put(AdPostingActions.adPostingSuccess(true, posted));
  yield* logPosting(ad, posted, posting.actionSource, wasDraft);
  if (ad.nid) yield* showChange(clients, ad.nid, '', posted);
}

/** Whatever was saved before, a draft is created anew, and so is the ad that a draft becomes. */
function siteOperation({ main }: Clients, { nid, is_draft, isJob, isJobSeeker }: AdPayload) {
  const isUpdate = Boolean(nid) && !is_draft;
  if (isJob) return isUpdate ? main.updateJob : main.createJob;
  if (isJobSeeker) return isUpdate ? main.updateJobSeeker : main.createJobSeeker;
  return isUpdate ? main.updateAd : main.createAd;
}

/** A job has one logo and a job seeker one photo; the pictures of other ads are counted. */
const pictureFields = ({ isJob, isJobSeeker }: AdPayload, pictures: readonly UploadedImageRecord[]) =>
  Object.fromEntries(
    pictures.flatMap(({ fid, width = '', height = '', order }, index) => {
      const name = isJob ? 'company_logo' : isJobSeeker ? 'photo' : `images[${index}]`;
      return Object.entries({ fid, height, width, order }).map(([member, value]) => [`${name}[${member}]`, value]);
    }),
  );

function* logPosting(
  ad: AdPayload,
  posted: PostedAdResult,
  actionSource: string,
  wasDraft: boolean,
): SagaGenerator<void> {
  const userId = yield* select((state: RootState) => String(state.auth.auth?.uid ?? ''));
  const { nid, is_draft } = posted;
  const said = (value: unknown) => String(value ?? '-');
  const about = {
    actionSource: said(actionSource),
    adId: said(nid ?? ad.nid),
    categoryId: said(ad.categoryId),
    categoryName: said(ad.categoryName),
    subCategoryId: said(ad.subcategoryId),
    subCategoryName: said(ad.subCategoryName),
  };
  const postedType = ad.nid && !wasDraft ? 'Update' : 'Create';
  if (is_draft)
    return firebaseAnalyticsEvent(ANALYTICS_EVENT.AD_DRAFT, { draftId: String(nid ?? ''), userId, ...about });
  const PROMPTS: Partial<Record<string, string>> = {
    [PUBLISHED]: ANALYTICS_EVENT.PROMOTED_TO_PROMOTE,
    [UNPUBLISHED]: ANALYTICS_EVENT.PROMOTED_TO_PUBLISH,
  };
  const prompt = PROMPTS[statusOf(posted)];
  if (prompt) return firebaseAnalyticsEvent(prompt, { userId, postedType, ...about });
  firebaseAnalyticsEvent(ANALYTICS_EVENT.AD_CREATED, { userId, postedType, fromDraft: String(wasDraft), ...about });
}

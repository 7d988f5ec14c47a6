import { all, delay, put, race, type SagaGenerator, select } from 'typed-redux-saga';
import { ANALYTICS_EVENT } from '@/config/AnalyticsConstants';
import { type BackEndId, getBackEndOfCategory } from '@/config/BackEnds';
import { STATUS_ACTIONS_IDS } from '@/config/OwnerActionConstants';
import { NEXT_AD_STATUS, NEXT_STATUS_ACTIONS_IDS } from '@/config/VehiclesConstants';
import type { ListedAd } from '@/services/records/adCards';
import type { Id } from '@/services/records/schema';
import { submitOnce } from '@/services/submitOnce';
import { firebaseAnalyticsEvent, toCategoryEventParams, valueOrDash } from '@/utils/analytics';
import { lookUpByKey } from '@/utils/ValueHelpers';
import { type EditableAd, SelfAdDetailSelector } from '../adDetail/selectors';
import { getAdId, getAdListSection } from '../adLists';
import type { ApiClients } from '../apiClients';
import type { MyAdsListName } from '../backEnds/adBackEnd';
import { getAdListBackEndById, getBackEndById, hasNextPage } from '../backEnds/backEnds';
import { UserDraftAdActions } from '../myAds/slice';
import { loadOwnAd } from '../ownerAd/loadOwnAd';
import { reloadDetailScreenIfOpen } from '../ownerAd/reloadDetailScreenIfOpen';
import { reloadSeeAllListIfOpen } from '../ownerAd/reloadSeeAllListIfOpen';
import { removeAdFromLists } from '../ownerAd/removeAdFromLists';
import type { RootState } from '../RootReducers';
import { reportErrorAndGetMessage } from '../reportError';
import { type AdPayload, isNewAd } from './payload';
import { AdPostingActions, getPublishStatus, type PostedAdResult } from './slice';

type PostingAction = ReturnType<typeof AdPostingActions.uploadAdFiles>;

/**
 * Posts a new or edited ad, `sellerInfo`, with its pictures. If another ad is posted before the response arrives, this
 * saga and its uploads are cancelled.
 */
export function* adImageUpload(clients: ApiClients, posting: PostingAction) {
  const { sellerInfo: ad, categoryId: topCategoryId, zelNextCategory, actionSource } = posting;
  const backEndId = zelNextCategory || getBackEndOfCategory(topCategoryId);
  try {
    const result = yield* submitOnce({
      target: `${backEndId} ${ad.categoryId}`,
      content: ad,
      findSimilar: isNewAd(ad) ? () => findResultsByTitle(clients, backEndId, ad) : undefined,
      send: () => getBackEndById(backEndId).post(clients, ad, topCategoryId),
    });
    const savedAd = ad.nid ? yield* loadAdWithNewActions(clients, ad.nid, backEndId, result) : undefined;
    yield* put(AdPostingActions.adPostingSuccess(true, { ...result, savedAd }));
    if (ad.draft_nid) yield* put(UserDraftAdActions.userDraftAdDelete(ad.draft_nid, getAdListSection(backEndId)));
    const isMainSiteAd = !backEndId;
    if (isMainSiteAd) yield* logPostingEvent(ad, result, actionSource);
    if (ad.nid) yield* updateChangedAd(clients, ad.nid, backEndId, result);
  } catch (error) {
    yield* put(AdPostingActions.adPostingFailure(reportErrorAndGetMessage(error)));
  }
}

const { UNPUBLISHED, PUBLISHED, PAYMENT_PENDING, PENDING_APPROVAL } = NEXT_AD_STATUS;

/**
 * Whether an edit has changed what the owner can do without paying. On the main site, owners always pay, and nothing is
 * offered for published cars.
 */
function hasNewOwnerActions(adBefore: EditableAd | undefined, status: string) {
  switch (adBefore?.zelNextCategory) {
    case 'vehicles':
      return status === UNPUBLISHED && adBefore.actions?.some(({ id }) => id === NEXT_STATUS_ACTIONS_IDS.UNPUBLISH);
    case 'properties':
      return (status === UNPUBLISHED || status === PUBLISHED) && status !== String(adBefore.status);
    default:
      return false;
  }
}

const LOAD_TIMEOUT_MS = 3000;

/** Loads an edited ad again if its owner has new actions. Returns undefined if not, or if it can't be loaded in time. */
function* loadAdWithNewActions(clients: ApiClients, nid: Id, backEndId: BackEndId, result: PostedAdResult) {
  const { itemDetail: adBefore } = yield* select((state: RootState) =>
    SelfAdDetailSelector(state, nid, backEndId, false),
  );
  // The store has lost an edited property if another ad was opened above the form, or its own page loaded late.
  const isLost = backEndId === 'properties' && !adBefore;
  if (!isLost && !hasNewOwnerActions(adBefore, getPublishStatus(result))) return undefined;
  const { adNow } = yield* race({
    adNow: loadOwnAd(clients, nid, backEndId, { user: { id: result.userId } }),
    timeout: delay(LOAD_TIMEOUT_MS),
  });
  return adNow;
}

/**
 * Finds the user's ads with the same title, because an earlier attempt to post the ad may have succeeded although its
 * response was lost. Returns a replacement for the response of each ad, keyed by ad id.
 */
function* findResultsByTitle(clients: ApiClients, backEndId: BackEndId, { title: keyword, is_draft }: AdPayload) {
  const loadList = (listing: MyAdsListName) =>
    getAdListBackEndById(backEndId).myAds(clients, listing, { page: 1, keyword, hidesErrors: true });
  const { active, draft, archive } = yield* all({
    active: loadList('active'),
    draft: loadList('draft'),
    archive: loadList('archive'),
  });
  // An older ad on a second page could later be mistaken for the new ad, so an incomplete list is useless.
  const isIncomplete = [active, draft, archive].some((adPage) => hasNextPage(adPage, 1));
  if (isIncomplete) return undefined;

  const resultsById = new Map<number, PostedAdResult>();
  const addResult = (ad: ListedAd, publish_status: string) => {
    const nid = getAdId(ad);
    const status = is_draft ? { is_draft: true } : { publish_status };
    resultsById.set(Number(nid), { nid, userId: ad.user?.id, ...status });
  };
  // Active ads are published. The others are waiting for the payment or for the approval.
  for (const ad of active.items) addResult(ad, PUBLISHED);
  for (const ad of [...draft.items, ...archive.items]) addResult(ad, isUnpaid(ad) ? UNPUBLISHED : PENDING_APPROVAL);
  return resultsById;
}

/** Whether the owner of an unpublished ad can publish it by paying. Otherwise, the ad is waiting for its approval. */
const isUnpaid = ({ actions }: ListedAd) => actions?.some(({ id }) => id === STATUS_ACTIONS_IDS.PUBLISH);

const NON_DRAFT_LISTS = ['active', 'archive'] as const;
/** The lists from which an edited ad is removed, keyed by the new status of the ad. */
const LISTS_TO_LEAVE = {
  [PUBLISHED]: ['draft', 'archive'],
  [UNPUBLISHED]: NON_DRAFT_LISTS,
  [PAYMENT_PENDING]: NON_DRAFT_LISTS,
  [PENDING_APPROVAL]: NON_DRAFT_LISTS,
} as const;

function* updateChangedAd(clients: ApiClients, nid: Id, backEnd: BackEndId, result: PostedAdResult) {
  const listsToLeave = lookUpByKey(LISTS_TO_LEAVE, getPublishStatus(result));
  if (listsToLeave) yield* removeAdFromLists(nid, backEnd, listsToLeave);
  yield* reloadSeeAllListIfOpen(backEnd);
  yield* reloadDetailScreenIfOpen(clients, nid, backEnd);
}

/** After posting, the app offers to promote a published ad, or to pay for publishing an unpublished one. */
const PAYMENT_OFFER_EVENTS = {
  [PUBLISHED]: ANALYTICS_EVENT.PROMOTED_TO_PROMOTE,
  [UNPUBLISHED]: ANALYTICS_EVENT.PROMOTED_TO_PUBLISH,
} as const;

function* logPostingEvent(ad: AdPayload, result: PostedAdResult, actionSource: string): SagaGenerator<void> {
  const userId = yield* select((state: RootState) => String(state.auth.auth?.uid ?? ''));
  const { nid, is_draft } = result;
  const wasDraft = Boolean(ad.draft_nid);
  const adDetails = {
    actionSource: valueOrDash(actionSource),
    adId: valueOrDash(nid ?? ad.nid),
    ...toCategoryEventParams({ ...ad, subCategoryId: ad.subcategoryId }),
  };
  const postedType = ad.nid && !wasDraft ? 'Update' : 'Create';
  if (is_draft)
    return firebaseAnalyticsEvent(ANALYTICS_EVENT.AD_DRAFT, { draftId: String(nid ?? ''), userId, ...adDetails });
  const paymentOfferEvent = lookUpByKey(PAYMENT_OFFER_EVENTS, getPublishStatus(result));
  if (paymentOfferEvent) return firebaseAnalyticsEvent(paymentOfferEvent, { userId, postedType, ...adDetails });
  firebaseAnalyticsEvent(ANALYTICS_EVENT.AD_CREATED, { userId, postedType, fromDraft: String(wasDraft), ...adDetails });
}

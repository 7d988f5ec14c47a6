import { all, put, type SagaGenerator, select } from 'typed-redux-saga';
import { ANALYTICS_EVENT } from '@/config/AnalyticsConstants';
import { type BackEndId, getBackEndOfCategory } from '@/config/BackEnds';
import { STATUS_ACTIONS_IDS } from '@/config/OwnerActionConstants';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import type { ListedAd } from '@/services/records/adCards';
import type { Id } from '@/services/records/schema';
import { submitOnce } from '@/services/submitOnce';
import { firebaseAnalyticsEvent, toCategoryEventParams, valueOrDash } from '@/utils/analytics';
import { lookUpByKey } from '@/utils/ValueHelpers';
import { getAdListSection } from '../adLists';
import type { ApiClients } from '../apiClients';
import type { MyAdsListName } from '../backEnds/adBackEnd';
import { getAdListBackEndById, getBackEndById, hasNextPage } from '../backEnds/backEnds';
import { UserDraftAdActions } from '../myAds/slice';
import { reloadDetailScreenIfOpen } from '../ownerAd/reloadDetailScreenIfOpen';
import { reloadSeeAllListIfOpen } from '../ownerAd/reloadSeeAllListIfOpen';
import { removeAdFromLists } from '../ownerAd/removeAdFromLists';
import type { RootState } from '../RootReducers';
import { reportErrorAndGetMessage } from '../reportError';
import { type AdPayload, isNewAd } from './payload';
import { AdPostingActions, getPublishStatus, type PostedAdResult } from './slice';

type PostingAction = ReturnType<typeof AdPostingActions.uploadAdFiles>;

/** Posts an ad. If another ad is posted before the response arrives, this saga and its uploads are cancelled. */
export function* adImageUpload(clients: ApiClients, posting: PostingAction) {
  const backEnd = posting.zelNextCategory || getBackEndOfCategory(posting.categoryId);
  try {
    const ad = posting.sellerInfo;
    const result = yield* submitOnce({
      target: `${backEnd} ${ad.categoryId}`,
      content: ad,
      findSimilar: isNewAd(ad) ? () => findAdsWithSameTitle(clients, backEnd, ad) : undefined,
      send: () => getBackEndById(backEnd).post(clients, ad, posting.categoryId),
    });
    yield* put(AdPostingActions.adPostingSuccess(true, result));
    if (ad.draft_nid) yield* put(UserDraftAdActions.userDraftAdDelete(ad.draft_nid, getAdListSection(backEnd)));
    if (!backEnd) yield* logPostingEvent(ad, result, posting.actionSource);
    if (ad.nid) yield* updateChangedAd(clients, ad.nid, backEnd, result);
  } catch (error) {
    yield* put(AdPostingActions.adPostingFailure(reportErrorAndGetMessage(error)));
  }
}

const { UNPUBLISHED, PUBLISHED, PAYMENT_PENDING, PENDING_APPROVAL } = NEXT_AD_STATUS;

/**
 * Finds the user's ads with the same title. If the response to an earlier attempt was lost, they may include the ad
 * that it created.
 */
function* findAdsWithSameTitle(clients: ApiClients, backEnd: BackEndId, { title: keyword, is_draft }: AdPayload) {
  const loadList = (listing: MyAdsListName) =>
    getAdListBackEndById(backEnd).myAds(clients, listing, { page: 1, keyword, hidesErrors: true });
  const { active, draft, archive } = yield* all({
    active: loadList('active'),
    draft: loadList('draft'),
    archive: loadList('archive'),
  });
  // If a list has a second page, this result would be incomplete: an older ad on that page could later be mistaken for
  // the new ad.
  if ([active, draft, archive].some((adPage) => hasNextPage(adPage, 1))) return undefined;
  const toEntry = (ad: ListedAd, status: string): [number, PostedAdResult] => {
    const nid = 'adId' in ad ? ad.adId : ad.id;
    const statusFields = is_draft ? { is_draft: true } : { publish_status: status };
    return [Number(nid), { nid, userId: ad.user?.id, ...statusFields }];
  };
  const isUnpaid = ({ actions }: ListedAd) => actions?.some(({ id }) => id === STATUS_ACTIONS_IDS.PUBLISH);
  return new Map([
    ...active.items.map((ad) => toEntry(ad, PUBLISHED)),
    ...[...draft.items, ...archive.items].map((ad) => toEntry(ad, isUnpaid(ad) ? UNPUBLISHED : PENDING_APPROVAL)),
  ]);
}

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

import { all, put, type SagaGenerator, select } from 'typed-redux-saga';
import { ANALYTICS_EVENT } from '@/config/AnalyticsConstants';
import { type BackEnd, backEndOfCategory } from '@/config/BackEnds';
import { STATUS_ACTIONS_IDS } from '@/config/OwnerActionConstants';
import { NEXT_AD_STATUS } from '@/config/VehiclesConstants';
import type { ListedAd } from '@/services/records/adCards';
import type { Id } from '@/services/records/readers';
import { sendOnce } from '@/services/sendOnce';
import { firebaseAnalyticsEvent, orDash, scopeInEvent } from '@/utils/analytics';
import { lookUp } from '@/utils/ValueHelpers';
import { sectionOf } from '../adLists';
import type { OwnListing } from '../backEnds/adBackEnd';
import { backEndNamed, hasNext, listedBackEnd } from '../backEnds/backEnds';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import { UserDraftAdActions } from '../myAds/slice';
import { leaveLists } from '../ownerAd/lists';
import { reloadOpenList } from '../ownerAd/openList';
import { reloadOpenPage } from '../ownerAd/openPage';
import type { RootState } from '../RootReducers';
import { type AdPayload, isNewAd } from './payload';
import { AdPostingActions, type PostedAdResult, statusOf } from './slice';

type Posting = ReturnType<typeof AdPostingActions.uploadAdFiles>;

/** Posts one ad. A newer posting ends this one, with what it still sends. */
export function* adImageUpload(clients: Clients, posting: Posting) {
  const backEnd = posting.zelNextCategory || backEndOfCategory(posting.categoryId);
  try {
    const ad = posting.sellerInfo;
    const posted = yield* sendOnce({
      to: `${backEnd} ${ad.categoryId}`,
      what: ad,
      alike: isNewAd(ad) ? () => adsAlike(clients, backEnd, ad) : undefined,
      send: () => backEndNamed(backEnd).post(clients, ad, posting.categoryId),
    });
    yield* put(AdPostingActions.adPostingSuccess(true, posted));
    if (ad.draft_nid) yield* put(UserDraftAdActions.userDraftAdDelete(ad.draft_nid, sectionOf(backEnd)));
    if (!backEnd) yield* logPosting(ad, posted, posting.actionSource);
    if (ad.nid) yield* showChange(clients, ad.nid, backEnd, posted);
  } catch (error) {
    yield* put(AdPostingActions.adPostingFailure(failureMessage(error)));
  }
}

const { UNPUBLISHED, PUBLISHED, PAYMENT_PENDING, PENDING_APPROVAL } = NEXT_AD_STATUS;

/** The user's ads of the same title, whatever became of them. */
function* adsAlike(clients: Clients, backEnd: BackEnd, { title: keyword, is_draft }: AdPayload) {
  const list = (listing: OwnListing) =>
    listedBackEnd(backEnd).mine(clients, listing, { page: 1, keyword, isQuiet: true });
  const { active, draft, archive } = yield* all({
    active: list('active'),
    draft: list('draft'),
    archive: list('archive'),
  });
  // An older one that moves up from the next page would pass for a new one.
  if ([active, draft, archive].some((found) => hasNext(found, 1))) return undefined;
  const answer = (ad: ListedAd, status: string): [number, PostedAdResult] => {
    const nid = 'adId' in ad ? ad.adId : ad.id;
    const state = is_draft ? { is_draft: true } : { publish_status: status };
    return [Number(nid), { nid, userId: ad.user?.id, ...state }];
  };
  const isUnpaid = ({ actions }: ListedAd) => actions?.some(({ id }) => id === STATUS_ACTIONS_IDS.PUBLISH);
  return new Map([
    ...active.items.map((ad) => answer(ad, PUBLISHED)),
    ...[...draft.items, ...archive.items].map((ad) => answer(ad, isUnpaid(ad) ? UNPUBLISHED : PENDING_APPROVAL)),
  ]);
}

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

function* logPosting(ad: AdPayload, posted: PostedAdResult, actionSource: string): SagaGenerator<void> {
  const userId = yield* select((state: RootState) => String(state.auth.auth?.uid ?? ''));
  const { nid, is_draft } = posted;
  const wasDraft = Boolean(ad.draft_nid);
  const about = {
    actionSource: orDash(actionSource),
    adId: orDash(nid ?? ad.nid),
    ...scopeInEvent({ ...ad, subCategoryId: ad.subcategoryId }),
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

import { put, type SagaGenerator, select, spawn } from 'typed-redux-saga';
import { backEndOfCategory } from '@/config/BackEnds';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { callServer } from '@/services/callServer';
import type { Operation } from '@/services/endpoints';
import type { SiteResults } from '@/services/records/siteAds';
import { adIdsOf } from '../adLists';
import { countBanners, recordImpressions } from '../analytics/impressions';
import type { Found } from '../backEnds/adBackEnd';
import { hasNext, listedBackEnd } from '../backEnds/backEnds';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import type { RootState } from '../RootReducers';
import { jobQuery } from './queries';
import type { SearchValues } from './searchValues';
import { SearchItemsActions } from './slice';

/** A page of ads, from the back end that serves the category. */
export function* getSearchAdItemsList(
  clients: Clients,
  { searchRequest }: ReturnType<typeof SearchItemsActions.searchItemsRequest>,
) {
  try {
    const page = yield* pageNumber(searchRequest);
    const backEnd = listedBackEnd(backEndOfCategory(searchRequest.im_cl_category, searchRequest.cl_category));
    const found = yield* backEnd.search(clients, searchRequest, page);
    yield* keepPage(found, page, hasNext(found, page));
    countBanners(found.items, NAVIGATION_SCREENS.searchScreen);
    // A task of its own: the request for the next page cancels this one, but not the marks.
    yield* spawn(markSaved, backEnd.savedAmong(clients, adIdsOf(found.items)));
  } catch (error) {
    yield* put(SearchItemsActions.searchItemsFailure(failureMessage(error)));
  }
}

export function* getSearchJobAdItemsList(
  { main }: Clients,
  { searchJobRequest }: ReturnType<typeof SearchItemsActions.searchJobItemsRequest>,
) {
  yield* searchJobs(main.getJobSearch, searchJobRequest, false);
}

export function* getSearchJobSeekerList(
  { main }: Clients,
  { searchJobSeekerRequest }: ReturnType<typeof SearchItemsActions.searchJobSeekerRequest>,
) {
  yield* searchJobs(main.getJobSeekerSearch, searchJobSeekerRequest, true);
}

/** These come in pages of any size: an empty one is the last. */
function* searchJobs(operation: Operation<SiteResults>, request: SearchValues, forSeekers: boolean) {
  try {
    const page = yield* pageNumber(request);
    const { res } = yield* callServer(operation, jobQuery(request, page, forSeekers));
    yield* keepPage(res, page, res.items.length > 0);
  } catch (error) {
    yield* put(SearchItemsActions.searchItemsFailure(failureMessage(error)));
  }
}

/** What a request asks for: the first page, or the one after those that are there. */
function* pageNumber({ page }: { page?: number }) {
  return page ? (yield* select((state: RootState) => state.searchItems.page)) + 1 : 1;
}

function* keepPage({ items, count = 0 }: Found, page: number, hasMore: boolean) {
  yield* put(SearchItemsActions.searchItemsSuccess(items, page, hasMore, count));
  yield* recordImpressions(items);
}

/** When this request fails, the favourite marks stay as the search has sent them. */
function* markSaved(savedAmong: SagaGenerator<readonly number[]>) {
  try {
    const saved = yield* savedAmong;
    if (saved.length) yield* put(SearchItemsActions.markSearchItemFavorite(saved));
  } catch (error) {
    failureMessage(error);
  }
}

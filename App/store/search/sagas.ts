import { put, type SagaGenerator, select, spawn } from 'typed-redux-saga';
import { getBackEndOfCategory } from '@/config/BackEnds';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { sendRequest } from '@/services/callServer';
import type { ApiOperation } from '@/services/endpoints';
import type { MainSiteSearchResults } from '@/services/records/mainSiteAds';
import { FIRST_PAGE, getZelNextAdIds } from '../adLists';
import { logImpressions, logZelNextImpressions } from '../analytics/impressions';
import type { ApiClients } from '../apiClients';
import type { AdListPage } from '../backEnds/adBackEnd';
import { getAdListBackEndById, hasNextPage } from '../backEnds/backEnds';
import type { RootState } from '../RootReducers';
import { reportErrorAndGetMessage, reportUnexpectedError } from '../reportError';
import { createJobSearchQuery, JOB_FILTER_NAMES, JOB_SEEKER_FILTER_NAMES, type JobFilterNames } from './queries';
import type { SearchValues } from './searchValues';
import { SearchItemsActions } from './slice';

export function* getSearchAdItemsList(
  clients: ApiClients,
  { searchRequest }: ReturnType<typeof SearchItemsActions.searchItemsRequest>,
) {
  try {
    const page = yield* getPageNumber(searchRequest);
    const backEnd = getAdListBackEndById(getBackEndOfCategory(searchRequest.im_cl_category, searchRequest.cl_category));
    const adPage = yield* backEnd.search(clients, searchRequest, page);
    yield* storePage(adPage, page, hasNextPage(adPage, page));
    logZelNextImpressions(adPage.items, NAVIGATION_SCREENS.searchScreen);
    const adIds = getZelNextAdIds(adPage.items);
    // Loading the next page cancels this saga. `spawn` detaches the request for the favourites, so that it continues.
    yield* spawn(loadFavouriteStatus, () => backEnd.findFavouritesAmong(clients, adIds));
  } catch (error) {
    yield* put(SearchItemsActions.searchItemsFailure(reportErrorAndGetMessage(error)));
  }
}

export function* getSearchJobAdItemsList(
  { main }: ApiClients,
  { searchJobRequest }: ReturnType<typeof SearchItemsActions.searchJobItemsRequest>,
) {
  yield* searchJobs(main.getJobSearch, searchJobRequest, JOB_FILTER_NAMES);
}

export function* getSearchJobSeekerList(
  { main }: ApiClients,
  { searchJobSeekerRequest }: ReturnType<typeof SearchItemsActions.searchJobSeekerRequest>,
) {
  yield* searchJobs(main.getJobSeekerSearch, searchJobSeekerRequest, JOB_SEEKER_FILTER_NAMES);
}

/** Pages of jobs vary in size, so only an empty page marks the end of the list. */
function* searchJobs(
  operation: ApiOperation<MainSiteSearchResults>,
  request: SearchValues,
  filterNames: JobFilterNames,
) {
  try {
    const page = yield* getPageNumber(request);
    const results = yield* sendRequest(operation, createJobSearchQuery(request, page, filterNames));
    yield* storePage(results, page, results.items.length > 0);
  } catch (error) {
    yield* put(SearchItemsActions.searchItemsFailure(reportErrorAndGetMessage(error)));
  }
}

/** In a request, `page` only tells whether the first or the next page is wanted, see `RequestedPage`. */
function* getPageNumber({ page = FIRST_PAGE }: { page?: number }) {
  if (page === FIRST_PAGE) return 1;
  const lastLoadedPage = yield* select((state: RootState) => state.searchItems.page);
  return lastLoadedPage + 1;
}

function* storePage({ items, count = 0 }: AdListPage, page: number, hasMore: boolean) {
  yield* put(SearchItemsActions.searchItemsSuccess(items, page, hasMore, count));
  yield* logImpressions(items);
}

/** Marks the user's favourites among the search results. If the request fails, the results stay unchanged. */
function* loadFavouriteStatus(findFavourites: () => SagaGenerator<readonly number[]>) {
  try {
    const favouriteIds = yield* findFavourites();
    if (favouriteIds.length) yield* put(SearchItemsActions.markSearchItemFavorite(favouriteIds));
  } catch (error) {
    reportUnexpectedError(error);
  }
}

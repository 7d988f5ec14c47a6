import { put, type SagaGenerator, select, spawn } from 'typed-redux-saga';
import { backEndOfCategory } from '@/config/BackEnds';
import { STARTING_FILTERS } from '@/config/FilterConstants';
import { PROPERTY_IMAGE_STYLES } from '@/config/PropertiesConstants';
import { NAVIGATION_SCREENS } from '@/config/RouteConstants';
import { transformPropertyAds } from '@/services/adapters/properties';
import { transformCarAds } from '@/services/adapters/vehicles';
import { callServer } from '@/services/callServer';
import type { Operation } from '@/services/endpoints';
import { somethingWentWrong } from '@/services/failures';
import type { AdListItemRecord, ListedAd } from '@/services/records/adCards';
import type { SiteResults } from '@/services/records/siteAds';
import { AdOptionsActions } from '../adOptions/slice';
import { countBanners, recordImpressions } from '../analytics/impressions';
import { childIds } from '../categories/levelSelectors';
import { loadCounts } from '../categories/tasks';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import { savedAmong } from '../favourites/savedAmong';
import type { RootState } from '../RootReducers';
import { carQuery, jobQuery, propertyQuery, siteQuery } from './queries';
import type { SearchRequest, SearchValues } from './searchValues';
import { SearchItemsActions } from './slice';

/** One page of results, with the number of all that there are. */
interface Found<Ad extends ListedAd = ListedAd> {
  items: readonly Ad[];
  count?: number;
}

const PAGE = 20;

/** A page of ads, from the back end that serves the category. */
export function* getSearchAdItemsList(
  clients: Clients,
  { searchRequest }: ReturnType<typeof SearchItemsActions.searchItemsRequest>,
) {
  try {
    const page = yield* pageNumber(searchRequest);
    const backEnd = backEndOfCategory(searchRequest.im_cl_category, searchRequest.cl_category);
    if (backEnd !== 'vehicles' && backEnd !== 'properties') {
      const found = yield* searchSite(clients, searchRequest, page);
      return yield* keepPage(found, page, found.items.length >= PAGE);
    }
    const found = yield* newer[backEnd](clients, searchRequest, page);
    yield* keepPage(found, page, found.items.length >= PAGE);
    countBanners(backEnd, found.items, NAVIGATION_SCREENS.searchScreen);
    // The next page, which ends this task, must not take these marks with it.
    const adIds = found.items.map(({ adId }) => adId);
    yield* spawn(markSaved, savedAmong(clients, backEnd, adIds));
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

function* searchSite({ main }: Clients, request: SearchRequest, page: number): SagaGenerator<Found> {
  const { res } = yield* callServer(main.getSearchAdItems, siteQuery(request, page));
  if (res.filters) yield* keepShowroomFilters(res);
  return res;
}

/** The filters of a showroom come with its ads. */
function* keepShowroomFilters({ cl_category, showroom, filters }: SiteResults) {
  const order = [...STARTING_FILTERS, ...(filters?.filters_order ?? [])];
  const makes = { subcategory_name: showroom?.subcategory ?? '', options: filters?.filters_value?.makes ?? [] };
  yield* put(AdOptionsActions.addShowroomFilterOrders({ showroomFilterOrders: order }));
  yield* put(AdOptionsActions.addShowroomFilterValues({ vehicle_makes: { [cl_category ?? 0]: makes } }));
}

const newer = {
  *vehicles({ vehicles }: Clients, request: SearchRequest, page: number): SagaGenerator<Found<AdListItemRecord>> {
    // Without the name of its owner a showroom would show everybody's cars.
    if (request.user === '') return { items: [] };
    const { res } = yield* callServer(vehicles.getCarSearch, carQuery(request, page));
    return counted(transformCarAds(res.adsCar, true), res);
  },
  *properties({ properties }: Clients, request: SearchRequest, page: number): SagaGenerator<Found<AdListItemRecord>> {
    const category = Number(request.im_cl_category);
    // A link can be ahead of the categories, without which it would find every kind of property.
    if (!(yield* select((state: RootState) => state.categoryData.categories.length))) yield* loadCounts(false);
    const state: RootState = yield* select();
    const query = propertyQuery(request, page, (sub) => childIds(state, category, sub ? [sub] : []));
    const { res } = yield* callServer(properties.getPropertiesSearch, query);
    return counted(transformPropertyAds(category, res.ads, true, PROPERTY_IMAGE_STYLES.DETAIL_COVER), res);
  },
};

/** An answer that neither holds ads nor counts them is none. */
function counted(items: AdListItemRecord[], { meta }: { meta?: { totalResults?: number } }) {
  if (!items.length && !meta) throw new Error(somethingWentWrong());
  return { items, count: meta?.totalResults ?? items.length };
}

function* keepPage({ items, count = 0 }: Found, page: number, hasMore: boolean) {
  yield* put(SearchItemsActions.searchItemsSuccess(items, page, hasMore, count));
  yield* recordImpressions(items);
}

/** Without this answer the hearts stay as they came. */
function* markSaved(savedAmong: SagaGenerator<readonly number[]>) {
  try {
    yield* put(SearchItemsActions.markSearchItemFavorite(yield* savedAmong));
  } catch (error) {
    failureMessage(error);
  }
}

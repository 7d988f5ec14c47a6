import { beforeEach, expect, test, vi } from 'vitest';
import { SellerActiveAdActions } from '../sellerAds/slice';
import { type MockResponse, startTestApp, storeSession } from '../testHarness';
import { UserAdsListActions as list, UserActiveAdActions } from './slice';

beforeEach(() => storeSession('token', Date.now()));

const createCarsResponse = (firstId: number, count = 20) => ({
  body: { adsCar: Array.from({ length: count }, (_, index) => ({ adId: firstId + index })) },
});
const CARS_REQUEST = 'GET vehicles-api/dashboard/list?cur_page=';
const MY_ADS_QUERY = '&per_page=20&sort_by=updatedAt_desc&hide_sold_ads=true&status=6&status=1';

/** Starts the app with an empty request log. `requests` returns the requests sent since then, without analytics. */
async function startSignedIn(responses: Record<string, MockResponse> = {}) {
  const { store, sentRequests } = await startTestApp(responses);
  await vi.advanceTimersByTimeAsync(5000);
  sentRequests.length = 0;
  const requests = () =>
    sentRequests.map((request) => request.replace(/ Bearer .*/, '')).filter((request) => !/analytics/.test(request));
  return { store, requests };
}

const requestMyAds = (page: number, keyword = '') =>
  list.userAdListRequest(false, page, '', '', '', '', keyword, 'Cars', 'active');

test('after an ad is removed, the next page neither skips nor repeats ads', async () => {
  const { store, requests } = await startSignedIn({
    [`${CARS_REQUEST}1${MY_ADS_QUERY}`]: createCarsResponse(1),
    [`${CARS_REQUEST}2${MY_ADS_QUERY}`]: createCarsResponse(21, 5),
  });
  store.dispatch(requestMyAds(0));
  await vi.advanceTimersByTimeAsync(10);
  store.dispatch(list.updateAdListItem(3, 'vehicles'));
  store.dispatch(requestMyAds(1));
  await vi.advanceTimersByTimeAsync(10);
  expect(store.getState().userAdList).toMatchObject({ page: 1, removedCount: 0, hasMore: true });
  store.dispatch(requestMyAds(1));
  await vi.advanceTimersByTimeAsync(10);
  expect(requests()).toEqual([1, 1, 2].map((page) => `${CARS_REQUEST}${page}${MY_ADS_QUERY}`));
  const { items, hasMore } = store.getState().userAdList;
  expect(new Set(items.map((ad) => 'adId' in ad && ad.adId)).size).toBe(items.length);
  expect(hasMore).toBe(false);
});

test.each<[section: 'Properties' | 'Cars' | 'Other', listing: 'active' | 'favourite', seller: string, asks: string]>([
  ['Other', 'active', '', 'POST site/api/v4/profile-current-ads'],
  ['Other', 'active', '8', 'POST site/api/v4/profile-current-ads'],
  ['Other', 'favourite', '', 'POST site/api/v4/favourites'],
  ['Cars', 'active', '', `${CARS_REQUEST}1${MY_ADS_QUERY}`],
  ['Properties', 'favourite', '', 'GET properties-api/user-favorites/ads?cur_page=1&per_page=20'],
])(
  '%s, %s, seller "%s": a page without new ads ends the list, a single invalid ad doesn\'t',
  async (...[section, listing, seller, expectedRequest]) => {
    const responses: Record<string, MockResponse> = {};
    const page = (validCount: number) => {
      const ads = (id: string) =>
        Array.from({ length: 20 }, (_, index) => (index < validCount ? { [id]: index + 1 } : {}));
      return { body: { items: ads('id'), ads: ads('adId'), adsCar: ads('adId') } };
    };
    responses[expectedRequest] = page(19);
    const { store } = await startSignedIn(responses);
    const loadPage = async (pageNumber: number) => {
      store.dispatch(list.userAdListRequest(false, pageNumber, '', seller, '', '', '', section, listing));
      await vi.advanceTimersByTimeAsync(10);
      const { items, hasMore } = store.getState().userAdList;
      return [items.length, hasMore];
    };
    expect(await loadPage(0)).toEqual([19, true]);
    expect(await loadPage(1)).toEqual([19, false]);
    responses[expectedRequest] = page(0);
    expect(await loadPage(0)).toEqual([0, false]);
  },
);

test("returns no ads from a back end that doesn't know the seller", async () => {
  const { store, requests } = await startSignedIn();
  store.dispatch(SellerActiveAdActions.sellerActiveAdRequest(false, 7, 8, '', ''));
  store.dispatch(list.userAdListRequest(false, 0, 7, 8, '', '', '', 'Cars', 'active'));
  await vi.advanceTimersByTimeAsync(10);
  expect(requests()).toEqual([
    expect.stringMatching(/^GET properties-api\/properties\?.*userId=7/),
    'POST site/api/v4/profile-current-ads',
  ]);
  const noAds = { Properties: [], Cars: [], Other: [] };
  expect(store.getState()).toMatchObject({
    sellerActiveAds: { sellerAdItems: noAds },
    userAdList: { items: [], page: 1 },
  });
});

test('each back end only gets its own id of the seller', async () => {
  const { store, requests } = await startSignedIn();
  store.dispatch(SellerActiveAdActions.sellerActiveAdRequest(false, 7, '', '', ''));
  store.dispatch(list.userAdListRequest(false, 0, 7, '', '', '', '', 'Other', 'active'));
  await vi.advanceTimersByTimeAsync(10);
  expect(requests()).toEqual([expect.stringMatching(/^GET properties-api\/properties\?.*userId=7/)]);
  store.dispatch(SellerActiveAdActions.sellerActiveAdRequest(false, '', 8, '', ''));
  await vi.advanceTimersByTimeAsync(10);
  expect(requests().slice(1)).toEqual(['POST site/api/v4/profile-current-ads']);
});

test.each<[what: string, answer: MockResponse, error: string]>([
  ['fails', { status: 500, body: { message: 'Down' } }, 'Down'],
  ['sends an invalid response', { body: { items: 7 } }, 'Something went wrong!'],
])('one back end that %s keeps the ads of a tab and sets its error', async (_, response, error) => {
  const { store } = await startSignedIn({ 'POST site/api/v4/profile-current-ads': response });
  store.dispatch(UserActiveAdActions.userActiveAdSuccess({ Other: [{ id: 1 }] }));
  store.dispatch(UserActiveAdActions.initialListingLoading());
  await vi.advanceTimersByTimeAsync(10);
  const { userActiveAds, userDraftAds } = store.getState();
  expect(userActiveAds).toMatchObject({ fetching: false, error, userAdItems: { Other: [{ id: 1 }] } });
  expect(userDraftAds).toMatchObject({ fetching: false, error: '', userAdItems: { Cars: [] } });
});

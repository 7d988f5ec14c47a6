import { expect, it, vi } from 'vitest';
import { NEXT_STATUS_ACTIONS_IDS } from '@/config/VehiclesConstants';
import { IAdDetailActions } from '@/store/adDetail/slice';
import { type MockResponse, startTestApp, storeSession } from '@/store/testHarness';
import { offerEndpoints, refetchDashboardSummary } from './OffersApi';
import { type OfferCreateBody, offerQueries } from './offerQueries';

const page = (curPage: number, ...ids: number[]) => ({
  body: {
    offers: ids.map((offerId) => ({ offerId, title: `Offer ${offerId}` })),
    meta: { curPage, nextPage: curPage + 1 },
  },
});
const ownOffersRequest = 'GET rewards/dashboard/offers?curPage=1&perPage=20&status=1';

async function start(responses: Record<string, MockResponse>) {
  await storeSession('secret', Date.now() / 1000 + 1e7);
  const { store, sentRequests } = await startTestApp(responses);
  const run = async <Result>(request: PromiseLike<Result>) => {
    const done = Promise.resolve(request);
    await vi.advanceTimersByTimeAsync(10);
    return done;
  };
  return { store, run, sentRequests };
}
const getIds = (entry: { data?: { offers: readonly { id: number }[] } }) => entry.data?.offers.map(({ id }) => id);

it('caches the lists of merchants and searches separately, each without duplicates', async () => {
  const { store, run } = await start({
    'GET rewards/offers?curPage=1&agencyNames=A': page(1, 1, 2),
    // A new offer has moved the others down, so offer 2 is on both pages.
    'GET rewards/offers?curPage=2&agencyNames=A': page(2, 2, 3),
    'GET rewards/offers?curPage=1&agencyNames=B': page(1, 9),
    'GET rewards/offers?curPage=1&agencyNames=A&search=soup': page(1, 1),
  });
  const list = offerQueries.getSellerOfferListing;
  const loadOffers = (arg: Parameters<typeof list.initiate>[0]) => run(store.dispatch(list.initiate(arg)));
  await loadOffers({ curPage: 1, agencyNames: ['A'] });
  await loadOffers({ curPage: 1, agencyNames: ['B'] });
  await loadOffers({ curPage: 1, agencyNames: ['A'], search: 'soup' });
  await loadOffers({ curPage: 2, agencyNames: ['A'] });
  expect(getIds(list.select({ curPage: 1, agencyNames: ['A'] })(store.getState()))).toEqual([1, 2, 3]);
});

it('shows one small picture of each offer in a list, and up to three large ones in search results', async () => {
  const images = [1, 2, 3, 4].map((number) => ({ uri: `qa/soup/${number}.jpg` }));
  const offers = { body: { offers: [{ offerId: 1, images }] } };
  const { store, run } = await start({ [ownOffersRequest]: offers, 'GET rewards/offers?search=soup': offers });
  const own = await run(store.dispatch(offerQueries.getMerchantActiveOffers.initiate({ curPage: 1 })));
  const found = await run(store.dispatch(offerQueries.getOfferListing.initiate({ keyword: 'soup' })));
  expect([own, found].map(({ data }) => data?.offers[0]?.pictures)).toEqual([
    [expect.stringMatching(/1_280x175\.webp$/)],
    [1, 2, 3].map((number) => expect.stringMatching(`${number}_600x375\\.webp$`)),
  ]);
});

it('keeps the favourites up to date when offers are saved and removed', async () => {
  const toggled: MockResponse = { body: [8] };
  const { store, run } = await start({
    'GET rewards/favorite': { body: [7] },
    'GET rewards/favorite/offers?curPage=1': { body: { ...page(1, 7, 9).body, meta: { totalResults: 2 } } },
    'POST rewards/favorite': toggled,
  });
  const { getFavoriteStatus, getRewardFavoriteListing, toggleFavoriteAd } = offerEndpoints;
  await run(store.dispatch(getFavoriteStatus.initiate({})));
  await run(store.dispatch(getRewardFavoriteListing.initiate({ curPage: 1 })));
  const getFavourites = () => {
    const { offers = [], meta } = getRewardFavoriteListing.select({ curPage: 1 })(store.getState()).data ?? {};
    const savedIds = getFavoriteStatus.select({})(store.getState()).data;
    return [savedIds, offers.map(({ id }) => id), meta?.totalResults, store.getState().favouriteItems.count];
  };
  await run(store.dispatch(toggleFavoriteAd.initiate({ offerId: 8 })));
  await run(store.dispatch(toggleFavoriteAd.initiate({ offerId: 10 })));
  expect(getFavourites()).toEqual([[7, 8, 10], [7, 9], 2, 2]);
  toggled.body = [];
  await run(store.dispatch(toggleFavoriteAd.initiate({ offerId: '7' })));
  expect(getFavourites()).toEqual([[8, 10], [9], 1, 1]);
});

it('treats a response without an offer id as an error when creating an offer', async () => {
  const { store, run } = await start({ 'POST rewards/offers': { body: { message: 'Back at five' } } });
  const body = { title: 'Soup' } as OfferCreateBody;
  expect(await run(store.dispatch(offerQueries.createOffer.initiate(body)))).toMatchObject({
    error: { data: 'Back at five' },
  });
});

it('removes an unpublished offer from the full lists and their search results', async () => {
  const { store, run } = await start({
    [ownOffersRequest]: page(1, 1, 2),
    [`${ownOffersRequest}&title=soup`]: page(1, 1),
    'PATCH rewards/dashboard/offers/status?action=15': { body: { message: 'Done' } },
  });
  const list = offerQueries.getMerchantActiveOffers;
  await run(store.dispatch(list.initiate({ curPage: 1 })));
  await run(store.dispatch(list.initiate({ curPage: 1, title: 'soup' })));
  const action = NEXT_STATUS_ACTIONS_IDS.UNPUBLISH;
  await run(store.dispatch(offerQueries.updateOfferStatus.initiate({ offerIds: [1], action })));
  expect(getIds(list.select({ curPage: 1 })(store.getState()))).toEqual([2]);
  expect(getIds(list.select({ title: 'soup' })(store.getState()))).toEqual([]);
});

it.each([
  ['a customer without a plan', 422, undefined],
  ['a service that fails', 500, 4],
])('updates the stored plan after the response for %s', async (_, status, left) => {
  const summary: MockResponse = {
    body: { subscriptions: [{ subscriptionTypeId: 5 }, { subscriptionTypeId: 4, status: 1 }] },
  };
  const { store, run, sentRequests } = await start({ 'GET rewards/dashboard/summary': summary });
  await run(store.dispatch(offerEndpoints.getDashboardSummary.initiate({ authToken: 'renewed' })));
  expect(sentRequests).toContain('GET rewards/dashboard/summary Bearer renewed');
  expect(store.getState().auth.auth?.subscriptionTypeId).toBe(4);
  Object.assign(summary, { status, body: { message: 'No' } });
  // Having no plan isn't an error.
  expect(await run(refetchDashboardSummary())).toEqual({ error: status === 422 ? undefined : { status, data: 'No' } });
  expect(store.getState().auth.auth?.subscriptionTypeId).toBe(left);
  expect(JSON.stringify(store.getState().OffersApi)).not.toContain('renewed');
});

it.each([
  [404, 0],
  [500, 1],
])('after the status %d for an opened offer, %d offers are left in the recently viewed ads', async (status, left) => {
  const { store, run } = await start({
    'GET rewards/offers/details?offerId=7': { status, body: { message: 'No' } },
    'GET rewards/offers/details?offerId=8': { body: { offerId: 8 } },
  });
  store.dispatch(IAdDetailActions.addRewardOfferDetail({ offerId: 7, zelNextCategory: 'rewards' }));
  await run(store.dispatch(offerQueries.getOfferDetail.initiate({ offerId: 7 })));
  expect(store.getState().itemsDetail.itemsDetail).toHaveLength(left);
  await run(store.dispatch(offerQueries.getOfferDetail.initiate({ offerId: 8 })));
  expect(store.getState().itemsDetail.itemsDetail).toHaveLength(left + 1);
});

it('lists the offer types in the order that the service has set', async () => {
  const offerTypes = [3, 1, 2].map((id) => ({ id, name: `Type ${id}`, sortOrder: id }));
  const { store, run } = await start({ 'GET rewards/filters': { body: { offerTypes } } });
  const { data } = await run(store.dispatch(offerQueries.getFilters.initiate()));
  expect(data?.offerTypes.map(({ id }) => id)).toEqual([1, 2, 3]);
});

it('leaves out the last search filter, even if it is invalid', async () => {
  const order = [{ name: 'Location', type: 'select_list' }, { name: 'Status' }];
  const { store, run } = await start({ 'GET rewards/filters/order': { body: order } });
  const { data } = await run(store.dispatch(offerQueries.getRewardFilterOrder.initiate()));
  expect(data).toEqual(order.slice(0, 1));
});

it('accepts responses without the optional parts', async () => {
  const { store, run } = await start({
    [ownOffersRequest]: { status: 404 },
    'GET rewards/merchant-branches/3': { body: null },
    'GET rewards/filters': { body: { locations: { 5: 'Doha' } } },
  });
  const offers = await run(store.dispatch(offerQueries.getMerchantActiveOffers.initiate({ curPage: 1 })));
  const branches = await run(store.dispatch(offerQueries.getMerchantBranches.initiate(3)));
  const filters = await run(store.dispatch(offerQueries.getFilters.initiate()));
  expect([offers.data?.offers, branches.data, filters.data]).toEqual([
    [],
    [],
    { offerTypes: [], locations: { 5: 'Doha' }, Category: [expect.objectContaining({ name: 'Zellora Rewards' })] },
  ]);
});

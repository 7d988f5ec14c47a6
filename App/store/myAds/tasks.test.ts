import { beforeEach, expect, test, vi } from 'vitest';
import { type Answer, signInBefore, startApp } from '../harness';
import { SellerActiveAdActions } from '../sellerAds/slice';
import { UserAdsListActions as list, UserActiveAdActions } from './slice';

beforeEach(() => signInBefore('token', Date.now()));

const cars = (from: number, count = 20) => ({
  body: { adsCar: Array.from({ length: count }, (_, index) => ({ adId: from + index })) },
});
const CARS = 'GET vehicles-api/dashboard/list?cur_page=';
const OWN = '&per_page=20&sort_by=updatedAt_desc&hide_sold_ads=true&status=6&status=1';

/** What the store asks the back ends for, less the events. */
async function start(answers: Record<string, Answer> = {}) {
  const { store, asked } = await startApp(answers);
  await vi.advanceTimersByTimeAsync(5000);
  asked.length = 0;
  const requests = () => asked.map((one) => one.replace(/ Bearer .*/, '')).filter((one) => !/analytics/.test(one));
  return { store, requests };
}

const own = (page: number, keyword = '') =>
  list.userAdListRequest(false, page, '', '', '', '', keyword, 'Cars', 'active');

test('ads that have left a list make the next page begin earlier, and none is skipped or doubled', async () => {
  const { store, requests } = await start({ [`${CARS}1${OWN}`]: cars(1), [`${CARS}2${OWN}`]: cars(21, 5) });
  store.dispatch(own(0));
  await vi.advanceTimersByTimeAsync(10);
  store.dispatch(list.updateAdListItem(3, 'vehicles'));
  store.dispatch(own(1));
  await vi.advanceTimersByTimeAsync(10);
  expect(store.getState().userAdList).toMatchObject({ page: 1, gone: 0, hasMore: true });
  store.dispatch(own(1));
  await vi.advanceTimersByTimeAsync(10);
  expect(requests()).toEqual([1, 1, 2].map((page) => `${CARS}${page}${OWN}`));
  const { items, hasMore } = store.getState().userAdList;
  expect(new Set(items.map((ad) => 'adId' in ad && ad.adId)).size).toBe(items.length);
  expect(hasMore).toBe(false);
});

test.each<[section: 'Properties' | 'Cars' | 'Other', listing: 'active' | 'favourite', seller: string, asks: string]>([
  ['Other', 'active', '', 'POST site/api/v4/profile-current-ads'],
  ['Other', 'active', '8', 'POST site/api/v4/profile-current-ads'],
  ['Other', 'favourite', '', 'POST site/api/v4/favourites'],
  ['Cars', 'active', '', `${CARS}1${OWN}`],
  ['Properties', 'favourite', '', 'GET properties-api/user-favorites/ads?cur_page=1&per_page=20'],
])(
  '%s, %s, seller "%s": an odd ad does not end the list, a page that brings nothing new does',
  async (...[section, listing, seller, asks]) => {
    const answers: Record<string, Answer> = {};
    const page = (read: number) => {
      const ads = (id: string) => Array.from({ length: 20 }, (_, index) => (index < read ? { [id]: index + 1 } : {}));
      return { body: { items: ads('id'), ads: ads('adId'), adsCar: ads('adId') } };
    };
    answers[asks] = page(19);
    const { store } = await start(answers);
    const load = async (next: number) => {
      store.dispatch(list.userAdListRequest(false, next, '', seller, '', '', '', section, listing));
      await vi.advanceTimersByTimeAsync(10);
      const { items, hasMore } = store.getState().userAdList;
      return [items.length, hasMore];
    };
    expect(await load(0)).toEqual([19, true]);
    expect(await load(1)).toEqual([19, false]);
    answers[asks] = page(0);
    expect(await load(0)).toEqual([0, false]);
  },
);

test('a seller who is not known to a back end has nothing there', async () => {
  const { store, requests } = await start();
  store.dispatch(SellerActiveAdActions.sellerActiveAdRequest(false, 7, 8, '', ''));
  store.dispatch(list.userAdListRequest(false, 0, 7, 8, '', '', '', 'Cars', 'active'));
  await vi.advanceTimersByTimeAsync(10);
  expect(requests()).toEqual([
    expect.stringMatching(/^GET properties-api\/properties\?.*userId=7/),
    'POST site/api/v4/profile-current-ads',
  ]);
  const empty = { Properties: [], Cars: [], Other: [] };
  expect(store.getState()).toMatchObject({
    sellerActiveAds: { sellerAdItems: empty },
    userAdList: { items: [], page: 1 },
  });
});

test('each back end is asked for a seller by its own number alone', async () => {
  const { store, requests } = await start();
  store.dispatch(SellerActiveAdActions.sellerActiveAdRequest(false, 7, '', '', ''));
  store.dispatch(list.userAdListRequest(false, 0, 7, '', '', '', '', 'Other', 'active'));
  await vi.advanceTimersByTimeAsync(10);
  expect(requests()).toEqual([expect.stringMatching(/^GET properties-api\/properties\?.*userId=7/)]);
  store.dispatch(SellerActiveAdActions.sellerActiveAdRequest(false, '', 8, '', ''));
  await vi.advanceTimersByTimeAsync(10);
  expect(requests().slice(1)).toEqual(['POST site/api/v4/profile-current-ads']);
});

test.each<[what: string, answer: Answer, error: string]>([
  ['fails', { status: 500, body: { message: 'Down' } }, 'Down'],
  ['answers something else', { body: { items: 7 } }, 'Something went wrong!'],
])('one back end that %s leaves a tab as it was, and says why', async (_, answer, error) => {
  const { store } = await start({ 'POST site/api/v4/profile-current-ads': answer });
  store.dispatch(UserActiveAdActions.userActiveAdSuccess({ Other: [{ id: 1 }] }));
  store.dispatch(UserActiveAdActions.initialListingLoading());
  await vi.advanceTimersByTimeAsync(10);
  const { userActiveAds, userDraftAds } = store.getState();
  expect(userActiveAds).toMatchObject({ fetching: false, error, userAdItems: { Other: [{ id: 1 }] } });
  expect(userDraftAds).toMatchObject({ fetching: false, error: '', userAdItems: { Cars: [] } });
});

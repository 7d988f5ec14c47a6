import { afterEach, expect, it, vi } from 'vitest';
import { uploadHeaders } from '@/services/uploadFile';
import { makeBackend } from './backend';
import { oddOffers } from './data/rewards';

afterEach(() => void vi.useRealTimers());

async function signInAs(username: string) {
  const backend = makeBackend(new Date('2026-03-01T08:00:00Z'));
  const login = new URLSearchParams({ username, password: 'demo1234' });
  const { token } = await (await backend.request('/site/api/v4/login', { method: 'POST', body: login })).json();
  return async (request: string, body?: object) => {
    const [method = '', path = ''] = request.split(' ');
    const headers = { authorization: `Bearer ${token}`, 'content-type': 'application/json', ...uploadHeaders };
    const response = await backend.request(path, { method, headers, ...(body ? { body: JSON.stringify(body) } : {}) });
    const text = await response.text();
    return { status: response.status, body: /^[[{]/.test(text) ? JSON.parse(text) : text };
  };
}

it('lets customers claim an offer as often as their plan and the offer allow', async () => {
  const call = await signInAs('subscriber');
  const getRedemption = async (id: number) => (await call(`GET /rewards/offer-redemption/details/${id}`)).body;
  expect(await getRedemption(oddOffers.pending)).toMatchObject({ canClaim: false, lastRedeemOffer: { status: 1 } });
  expect(await getRedemption(oddOffers.usedUp)).toMatchObject({ canClaim: false, redeemBudget: 0, canReview: true });
  const offerId = oddOffers.claimable;
  expect(await getRedemption(offerId)).toMatchObject({ canClaim: true, redeemBudget: 3 });
  const { body: offer } = await call(`GET /rewards/offers/details?offerId=${offerId}`);
  const claim = { offerId, branchId: offer.offerBranches[0].id };
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  expect((await call('POST /rewards/offer-redemption', claim)).status).toBe(201);
  expect((await call('POST /rewards/offer-redemption', claim)).status).toBe(409);
  const { body: history } = await call('GET /rewards/offer-redemption/history?curPage=3&perPage=10');
  expect([history.data.length, history.meta.totalResults]).toEqual([6, 26]);
  expect(await getRedemption(offerId)).toMatchObject({ canClaim: false, canReview: false });
  vi.runAllTimers();
  expect(await getRedemption(offerId)).toMatchObject({ canClaim: true, canReview: true });
});

it('starts a plan after its payment, and a free trial at once', async () => {
  const call = await signInAs('demo');
  expect((await call('GET /rewards/dashboard/summary')).status).toBe(422);
  const pay = async (subscriptionId: number, subscriptionTypeId: number) => {
    const purchase = { vertical: 11, productType: 107, subscriptionId, subscriptionTypeId };
    return new URL((await call('POST /shared/pay', purchase)).body.result.checkout_url).pathname;
  };
  expect(await pay(1, 7)).toMatch('/web/rewards/en');
  const checkoutPath = await pay(2, 4);
  expect(await pay(2, 4)).toBe(checkoutPath);
  expect((await call(`GET ${checkoutPath}/failed`)).body).toContain('{"status":false,');
  const getSubscriptions = async () => (await call('GET /rewards/dashboard/summary')).body.subscriptions;
  expect(await getSubscriptions()).toMatchObject([{ subscriptionTypeId: 7 }]);
  expect((await call(`GET ${checkoutPath}/paid`)).body).toContain('{"status":true,');
  expect(await getSubscriptions()).toMatchObject([{ subscriptionTypeId: 4 }]);
});

it('lets merchants create, edit and delete offers, and shows customers only published ones', async () => {
  const call = await signInAs('merchant');
  const { subscription, user } = (await call('GET /rewards/offers/pre-create')).body;
  const { body: branches } = await call(`GET /rewards/merchant-branches/${user.agency.agencyId}`);
  const upload = async (path: string) => {
    const [{ signedUrl }] = (await call(`GET /rewards/images/generateSignedURL?fileType=1&path=${path}`)).body;
    await call(`PUT ${signedUrl}`, {});
  };
  for (const number of [1, 2, 3, 4, 5]) await upload(`soup/${number}.jpg`);
  const contacts = { contactMobile: '+97405550212', contactWhatsapp: '+97405550213' };
  const period = { startDate: '2026-03-01', endDate: '2026-04-01' };
  const body = { title: 'Soup', description: 'Hot', redemptionType: 2, redemptionLimit: 3, ...period, ...contacts };
  const prices = { categoryId: 201, subCategoryId: 211, offerTypeId: 1, price: 21, discountPercentage: 50 };
  const planAndBranches = { subscriptionTypeId: subscription[0].subscriptionTypeId, branchIds: [branches[0].id] };
  const images = [2, 1, 4, 3].map((sortOrder) => ({ uri: `qa/soup/${sortOrder}.jpg`, sortOrder }));
  const { offerId } = (await call('POST /rewards/offers', { ...body, ...prices, ...planAndBranches, images })).body;
  const offer = (await call(`GET /rewards/offers/${offerId}`)).body;
  const ownClaim = await call(`GET /rewards/offer-redemption/details/${offerId}`);
  expect(ownClaim.body).toMatchObject({ canClaim: false, statusCode: 0 });
  expect(offer).toMatchObject({
    discountPrice: 11,
    images: [1, 2, 3, 4].map((number) => ({ uri: `qa/soup/${number}.jpg` })),
  });

  const [first, second, ...otherImages] = offer.images;
  const edit = {
    ...body,
    title: 'Cold soup',
    removeImages: [first.offerImageId],
    addImages: [{ uri: 'qa/soup/5.jpg', sortOrder: 1 }],
    imageOrders: [
      { uri: 'qa/soup/5.jpg', sortOrder: 1 },
      ...[second, ...otherImages].map(({ offerImageId: id }, index) => ({ id, sortOrder: index + 2 })),
    ],
    branchIds: [branches[1].id],
    removeBranchIds: [offer.offerBranches[0].id],
  };
  // If the response is lost, the app sends the same changes again.
  for (const _attempt of [1, 2]) expect((await call(`PUT /rewards/offers/${offerId}`, edit)).status).toBe(200);
  const edited = (await call(`GET /rewards/offers/${offerId}`)).body;
  expect(edited).toMatchObject({ title: 'Cold soup', images: [{ uri: 'qa/soup/5.jpg' }, second, ...otherImages] });
  expect(edited.offerBranches.map(({ branch }: { branch: { id: number } }) => branch.id)).toEqual([branches[1].id]);

  const countSearchResults = async () => (await call('GET /rewards/offers?search=cold%20soup')).body.meta.totalResults;
  expect(await countSearchResults()).toBe(1);
  const unpublish = () => call('PATCH /rewards/dashboard/offers/status?action=15', { offerIds: [offerId] });
  expect([(await unpublish()).status, (await unpublish()).status]).toEqual([200, 200]);
  expect(await countSearchResults()).toBe(0);
  const unpublished = await call('GET /rewards/dashboard/offers?status=2&status=5&title=soup');
  expect(unpublished.body.offers.map((offer: { offerId: number }) => offer.offerId)).toEqual([offerId]);
  await call('DELETE /rewards/offers', { offerIds: [offerId] });
  expect((await call(`GET /rewards/offers/${offerId}`)).status).toBe(404);
});

it('makes an ended offer available again if it gets a new end date', async () => {
  const call = await signInAs('merchant');
  const [ended] = (await call('GET /rewards/dashboard/offers?status=5')).body.offers;
  const { body: offer } = await call(`GET /rewards/offers/${ended.offerId}`);
  const saveUntil = async (endDate: string) => {
    await call(`PUT /rewards/offers/${ended.offerId}`, { ...offer, images: [], endDate });
    return (await call(`GET /rewards/offers/${ended.offerId}`)).body.status;
  };
  expect([await saveUntil('2020-01-01'), await saveUntil('2099-01-01')]).toEqual([5, 1]);
});

it.each([
  ['incomplete', 412],
  ['demo', 422],
  ['spent', 200],
])('responds to the account "%s" with status %i when it starts to post an offer', async (username, status) => {
  expect((await (await signInAs(username))('GET /rewards/offers/pre-create')).status).toBe(status);
});

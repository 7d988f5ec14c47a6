import { REWARDS_SUBSCRIPTION_STATUS, REWARDS_SUBSCRIPTION_TYPE_ID } from '@rewards/config/RewardsConstants';
import { expect, it } from 'vitest';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { RootStackParams } from '../App/navigation/params';
import { makeBackend } from '../dev/backend/backend';
import { oddOffers } from '../dev/backend/data/rewards';
import { control } from './control';
import { startSignedIn } from './signedIn';

/** Opens a screen directly, for a user with this name. */
async function open<Name extends keyof RootStackParams>(username: string, screen: Name, params: RootStackParams[Name]) {
  const backend = makeBackend();
  const phone = await startSignedIn({ backend, username });
  await phone.sees('Vehicles');
  await phone.onBench((bench, [name, params]) => bench.navigate(name, params), [screen, params] as const);
  await phone.advance(600);
  return { phone, backend, ...control(backend) };
}

const getOfferParams = (id: number) => ({ id, categoryId: CATEGORIES_IDS.ZelloraRewards });
const openOffer = (username: string, id: number) => open(username, 'DetailedScreen', getOfferParams(id));
const reopenOffer = (phone: Awaited<ReturnType<typeof startSignedIn>>, id: number) =>
  phone.onBench((bench, params) => bench.navigate('DetailedScreen', params), getOfferParams(id));

it('claiming an offer at a branch sends one request, and the claim appears as pending', async () => {
  const { phone, asked } = await openOffer('subscriber', oddOffers.claimable);
  await phone.scrollTo('Claim Now');
  await phone.press('Claim Now');
  await phone.sees('Claim this offer?');
  await phone.press('Confirm');
  await phone.press('Choose Branch');
  await phone.press(/ - /);
  await phone.press('Confirm');
  await phone.sees('Claim Requested!');
  expect(await asked('/offer-redemption')).toHaveLength(1);
  await phone.press('View History');
  await phone.sees('Redeemed Offers');
  await phone.scrollTo('Pending');
  await phone.back();
  await phone.sees('Claim Pending');
  expect(phone.errors).toEqual([]);
});

it('an offer can be claimed again from the history', async () => {
  const { phone, fault } = await openOffer('subscriber', oddOffers.claimable);
  const claim = { redeemOfferId: 1, offer: { offerId: oddOffers.severalItems }, canClaim: true, claimsLeft: 2 };
  await fault({ match: 'GET /rewards/offer-redemption/history', status: 200, body: { data: [claim], meta: {} } });
  await phone.onBench((bench) => bench.navigate('RewardsHistoryScreen'), null);
  await phone.press('Claim Again');
  await phone.press('Claim Now');
  await phone.sees('Claim this offer?');
  expect(phone.errors).toEqual([]);
});

it('a rejected claim shows the reason and can be repeated', async () => {
  const { phone, fault, mend } = await openOffer('subscriber', oddOffers.claimable);
  const claim = async () => {
    await phone.press('Claim Now');
    await phone.press('Choose Branch');
    await phone.press(/ - /);
    await phone.press('Confirm');
  };
  await fault({ match: 'POST /rewards/offer-redemption', status: 409, body: { message: 'Sold out for today.' } });
  await claim();
  await phone.sees('Sold out for today.');
  await mend();
  await claim();
  await phone.sees('Claim Requested!');
  await phone.press('Cancel');

  await fault({ match: 'GET /rewards/offer-redemption/details', status: 503, body: { message: 'Back soon.' } });
  await phone.press('Gift Offer');
  await phone.sees('Back soon.');
  expect(phone.errors).toEqual([]);
});

it('a customer without a plan can subscribe and then claim the offer', async () => {
  const { phone } = await openOffer('demo', oddOffers.claimable);
  await phone.scrollTo('Claim Now');
  await phone.press('Claim Now');
  await phone.sees('You need a rewards plan to claim offers.');
  await phone.press('Subscribe');
  await phone.press('Two weeks free');
  await phone.press('Start Free Trial');
  await phone.sees('Your free trial has been successfully activated.');
  await phone.press('Claim Now');
  await phone.sees('Claim this offer?');
  expect(phone.errors).toEqual([]);
});

it('a customer whose first payment is still pending can subscribe again', async () => {
  const { phone } = await open('unpaid', 'RewardsHistoryScreen', undefined);
  await phone.sees('Renew');
  expect(phone.texts().join()).not.toMatch(/Expire/);
  await phone.press('Renew');
  await phone.press('Monthly');
  await phone.press('Pay Now');
  // Closing the payment page must not activate the plan.
  await phone.back();
  await phone.press('Pay Now');
  // Closing it just as the payment completes must only go back once.
  await phone.press('Pay', 50);
  await phone.back();
  await phone.sees('Your payment has been received.');
  await phone.sees(/Expires on/);
  expect(phone.errors).toEqual([]);
});

it('an expired plan is renewed, partly with points', async () => {
  const { phone, asked } = await open('lapsed', 'RewardsHistoryScreen', undefined);
  await phone.sees(/Expired on/);
  await phone.press('Renew');
  await phone.sees('12.5 pts');
  expect(phone.texts()).not.toContain('0 pts');
  await phone.scrollTo('Redeem points (Save 12 QAR)');
  await phone.press('Redeem points (Save 12 QAR)');
  // Tap again while the payment page is opening.
  await phone.press('Pay Now', 40);
  await phone.press('Pay Now');
  await phone.sees('Pay');
  expect(await asked('/shared/pay')).toHaveLength(1);
  await phone.back();
  await phone.press('Pay Now');
  await phone.press('Pay');
  await phone.sees('Your payment has been received.');
  await phone.sees(/Expires on/);
  await phone.sees('0.5');
  expect(phone.errors).toEqual([]);
});

const futurePlan = {
  status: REWARDS_SUBSCRIPTION_STATUS.PENDING_ACTIVATION,
  subscriptionTypeId: REWARDS_SUBSCRIPTION_TYPE_ID.BASIC,
  endDate: '2027-01-31',
};

it.each([
  ['is active', undefined],
  ['starts soon', { subscriptions: [futurePlan] }],
])('leaving the payment page early does not cause a second payment if the plan %s', async (_, body) => {
  const { phone, pay, fault, asked } = await open('lapsed', 'RewardsHistoryScreen', undefined);
  await phone.press('Renew');
  await phone.press('Purchase without reward points');
  await phone.press('Pay Now');
  await phone.sees('Pay');
  await pay();
  if (body) await fault({ match: 'GET /rewards/dashboard/summary', status: 200, body });
  await phone.connect(false);
  await phone.back();
  phone.services.late['dashboard/summary'] = 3000;
  await phone.connect(true);
  // The app must not start another payment before it knows the result of the first one.
  await phone.press('Pay Now');
  await phone.sees(/Expires on/);
  expect(await asked('/shared/pay')).toHaveLength(1);
  expect(phone.errors).toEqual([]);
});

it('a payment that completes below another screen continues when that screen is closed', async () => {
  const { phone } = await open('lapsed', 'RewardsHistoryScreen', undefined);
  await phone.press('Renew');
  await phone.press('Purchase without reward points');
  await phone.press('Pay Now');
  await phone.press('Pay', 30);
  await phone.openLink('zel://AdDetail/902506/900000001');
  await phone.sees('Your payment has been received.');
  await phone.sees('Job Details');
  await phone.back();
  await phone.sees(/Expires on/);
  expect(phone.errors).toEqual([]);
});

it('a list of plans closes if a plan was bought in another list above it', async () => {
  const { phone } = await open('lapsed', 'RewardsHistoryScreen', undefined);
  await phone.press('Renew');
  await phone.sees('12.5 pts');
  await phone.openLink(`zel://AdDetail/${oddOffers.claimable}/102977`);
  for (const label of ['Claim Now', 'Subscribe', 'Purchase without reward points', 'Pay Now', 'Pay'])
    await phone.press(label);
  await phone.sees('Claim Now');
  await phone.back();
  await phone.sees(/Expires on/);
  expect(phone.errors).toEqual([]);
});

it('a payment page does not open after the user has left the screen that requested it', async () => {
  const plans = { subscriptionTypeIdArray: [REWARDS_SUBSCRIPTION_TYPE_ID.BASIC] };
  const { phone } = await open('demo', 'SubscriptionScreen', plans);
  const { late } = phone.services;
  const steps = ['My Ads', 'Chevrolet Camaro SS 2026', 'More options', 'Promote', /1 week/, 'Make Payment'];
  late['/shared/pay'] = 3000;
  await phone.press('Monthly');
  await phone.press('Pay Now', 100);
  await phone.back();
  late['/vehicles-api/pay'] = 6000;
  for (const label of steps) await phone.press(label, 100);
  await phone.sees(/Promote an ad/);
  await phone.advance(1000);
  await phone.back();

  await phone.press('Make Payment', 100);
  late['/shared/pay'] = 9000;
  // If the user goes back before the payment page opens and tries again, the app gets the same page twice.
  for (const _ of ['first', 'second']) {
    await phone.back();
    await phone.onBench((bench, params) => bench.navigate('SubscriptionScreen', params), plans);
    await phone.press('Monthly');
    await phone.press('Pay Now', 100);
  }
  await phone.sees(/Monthly: /);
  expect(phone.errors).toEqual([]);
});

it('a payment that completes after its page was closed is not made again', async () => {
  const { phone, pay, asked, fault } = await open('lapsed', 'RewardsHistoryScreen', undefined);
  await phone.press('Renew');
  await phone.press('Purchase without reward points');
  await phone.press('Pay Now');
  await phone.sees('Pay');
  await phone.back();
  await phone.back();
  await phone.press('Renew');
  await phone.press('Purchase without reward points');
  await fault({ match: 'POST /shared/pay', status: 500, body: { message: 'Out of order' }, times: 1 });
  await phone.press('Pay Now');
  await phone.sees('Out of order');
  await pay();
  await phone.press('Pay Now');
  await phone.sees(/Expires on/);
  expect(await asked('/shared/pay')).toHaveLength(2);
  expect(phone.errors).toEqual([]);
});

it('a gift is only sent if its video could be uploaded', async () => {
  const { phone, asked, fault, mend } = await open('subscriber', 'GiftOfferForm', { offerId: oddOffers.claimable });
  await phone.press('Send');
  await phone.sees('Please enter full name');
  await phone.sees('Invalid phone number');
  await phone.type('Full Name', 'Fatima');
  await phone.type('Phone Number', '٥٥٥٠١٢٣٤');
  await phone.type('Message', 'Enjoy!');
  phone.services.picks = [new File([new Uint8Array(5000)], 'hello.mp4', { type: 'video/mp4' })];
  await phone.scrollTo('Gallery');
  await phone.press('Camera');
  await phone.press('Gallery');
  await phone.press('Send on WhatsApp');

  await fault({ match: 'GET /rewards/images/generateSignedURL', status: 200, body: [] });
  await phone.press('Send');
  await phone.sees('An Error occurred while uploading video.');
  expect(await asked('/gift-offer')).toHaveLength(0);
  await mend();
  phone.services.schemes.push('whatsapp');
  await phone.press('Send');
  await phone.advance(1000);
  expect(await asked('/gift-offer')).toHaveLength(1);
  expect(phone.services.opened).toEqual([
    expect.stringMatching(/^whatsapp:\/\/send\?phone=\+97455501234&text=Enjoy!%0Ahttp/),
  ]);
  await phone.sees('Vehicles');
  expect(phone.errors).toEqual([]);
});

it('leaving an offer cancels its claim dialog, and a gift whose response timed out is only sent once', async () => {
  const { phone, asked } = await openOffer('subscriber', oddOffers.claimable);
  phone.services.late['offer-redemption/details'] = 3000;
  await phone.press('Claim Now');
  await phone.back();
  await phone.advance(4000);
  expect(phone.texts()).not.toContain('Claim this offer?');

  delete phone.services.late['offer-redemption/details'];
  await reopenOffer(phone, oddOffers.claimable);
  await phone.press('Gift Offer');
  await phone.type('Full Name', 'Fatima');
  await phone.type('Phone Number', '55501234');
  await phone.type('Message', 'Enjoy!');
  phone.services.late['gift-offer'] = 70_000;
  await phone.press('Send');
  await phone.advance(61_000);
  await phone.sees('No Response From Server.');
  phone.services.late['offer-redemption/history'] = 3000;
  await phone.press('Send');
  await phone.back();
  await phone.back();
  await phone.sees('Offer successfully gifted');
  expect(await asked('/gift-offer')).toHaveLength(1);
  await phone.press('Close');
  await phone.sees('Vehicles');
  expect(phone.errors).toEqual([]);
});

it('a customer can write one review, which appears among the others', async () => {
  const { phone, asked } = await openOffer('subscriber', oddOffers.usedUp);
  await phone.scrollTo('Leave a Review');
  await phone.press('Leave a Review');
  await phone.press('2 / 5');
  await phone.type('Write your review', 'Too salty');
  await phone.press('Done');
  await phone.press('Close');
  await phone.scrollTo('Too salty');
  expect(phone.texts()).not.toContain('Leave a Review');
  expect(await asked('/reviews')).toHaveLength(1);
  expect(phone.errors).toEqual([]);
});

it.each([
  ['RewardReviewListScreen', { offerId: oddOffers.reviewed }, `/reviews/${oddOffers.reviewed}`, 'Sami Khoury'],
  ['RewardsHistoryScreen', undefined, '/offer-redemption/history', 'Three months of gym'],
] as const)('%s loads page by page, and retries a failed page', async (screen, params, path, lastItem) => {
  const { phone, asked, fault, mend } = await open('subscriber', screen, params);
  await phone.advance(1000);
  await fault({ match: `GET /rewards${path}`, status: 500, body: { message: 'Not now' } });
  const previousRequests = await asked(path);
  await phone.scroll(9000);
  await phone.advance(3000);
  expect(await asked(path)).toHaveLength(previousRequests.length + 1);
  await mend();
  await phone.scroll(0);
  await phone.scrollTo(lastItem);
  const pages = (await asked(path)).map(({ curPage }) => curPage);
  expect(pages).toHaveLength(4);
  expect([...new Set(pages)]).toEqual(['1', '2', '3']);
  expect(phone.errors).toEqual([]);
});

it('offers can be sorted, filtered and limited to à la carte', async () => {
  const { phone, asked } = await open('demo', 'SearchScreen', {
    searchValues: { im_cl_category: CATEGORIES_IDS.ZelloraRewards },
  });
  await phone.sees('Results 81');
  await phone.press('SORT BY');
  await phone.press('New Offers');
  await phone.advance(500);
  const searches = await asked('/rewards/offers');
  expect(searches.at(-1)).toEqual({ sortBy: 'New Offers', curPage: '1', perPage: '20' });
  await phone.press(/À la carte|À La Carte/i);
  await phone.advance(500);
  expect((await asked('/rewards/offers')).at(-1)).toMatchObject({ sortBy: 'New Offers', isDorarOnly: 'true' });
  await phone.press('Filter');
  await phone.press('Offer Type');
  await phone.press('Voucher');
  await phone.press('Done');
  await phone.press('Type');
  await phone.press('Food & Drink');
  await phone.press('Done');
  await phone.press('Offer Type');
  await phone.press('Voucher');
  await phone.press('Done');
  await phone.press('Apply');
  await phone.advance(500);
  expect((await asked('/rewards/offers')).at(-1)).toMatchObject({ categoryIds: '201', offerTypeIds: '3' });
  expect(phone.errors).toEqual([]);
});

it('a saved offer disappears from all favourites as soon as it is deleted', async () => {
  const { phone } = await open('demo', 'Home', { screen: 'More' });
  await phone.press('Favorite');
  await phone.press('See all Zellora Rewards');
  const offer = /Any two curries/;
  await phone.drag(offer, { x: -300 });
  await phone.press('Delete');
  await phone.advance(500);
  expect(phone.texts().join()).not.toMatch(offer);
  await phone.back();
  expect(phone.texts().join()).not.toMatch(offer);
  expect(phone.errors).toEqual([]);
});

it('an empty page does not cause further requests, even if the server announces more results', async () => {
  const { phone, asked, fault } = await open('demo', 'Home', { screen: 'More' });
  const body = { offers: [], meta: { curPage: 1, nextPage: 2, totalResults: 30 } };
  await fault({ match: 'GET /rewards/favorite/offers', status: 200, body });
  const saved = { sectionName: 'Zellora Rewards', listingName: 'favourite' };
  await phone.onBench((bench, params) => bench.navigate('MyAdsListScreen', params), saved);
  await phone.sees(/have any Favorite ads/);
  await phone.advance(2000);
  const pages = (await asked('/favorite/offers')).filter(({ perPage }) => perPage);
  expect(pages).toHaveLength(1);
  expect(phone.errors).toEqual([]);
});

it('the page of a merchant leads to all of its offers', async () => {
  const { phone, backend, asked } = await openOffer('demo', 70109);
  const response = await backend.request('/rewards/offers?agencyNames=Corner%20Kitchen&curPage=3&perPage=20');
  const { offers } = await response.json();
  await phone.scrollTo('Corner Kitchen');
  await phone.press('Corner Kitchen');
  await phone.press('See all Zellora Rewards');
  await phone.scrollTo(offers.at(-1).title);
  const pages = (await asked('/rewards/offers'))
    .slice(1)
    .map(({ curPage, agencyNames }) => `${agencyNames} ${curPage}`);
  expect([...new Set(pages)]).toEqual(['Corner Kitchen 1', 'Corner Kitchen 2', 'Corner Kitchen 3']);
  expect(phone.errors).toEqual([]);
});

it('an offer that was opened before can be read offline, and an expired one shows an error', async () => {
  const { phone, fault } = await openOffer('demo', oddOffers.claimable);
  await phone.sees('Claim Now');
  await phone.back();
  await phone.advance(100_000);
  phone.services.isOnline = false;
  await reopenOffer(phone, oddOffers.claimable);
  await phone.sees('Claim Now');
  await phone.back();
  phone.services.isOnline = true;
  await fault({ match: 'GET /rewards/offers/details', status: 404, body: { message: 'This offer has ended.' } });
  await reopenOffer(phone, oddOffers.claimable);
  await phone.sees('Try again');
  expect(phone.errors).toEqual([]);
});

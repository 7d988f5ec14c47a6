import { expect, it } from 'vitest';
import type { RootStackParams } from '../App/navigation/params';
import { makeBackend } from '../dev/backend/backend';
import { oddOffers } from '../dev/backend/data/rewards';
import { control } from './control';
import { startSignedIn } from './signedIn';

async function open<Name extends keyof RootStackParams>(username: string, screen: Name, params: RootStackParams[Name]) {
  const backend = makeBackend();
  const phone = await startSignedIn({ backend, username });
  await phone.sees('Vehicles');
  await phone.onBench((bench, [name, given]) => bench.navigate(name, given), [screen, params] as const);
  await phone.advance(600);
  return { phone, backend, ...control(backend) };
}
const openOffer = (username: string, id: number) => open(username, 'DetailedScreen', { id, categoryId: 102977 });

it('an offer is claimed once, at the branch that was chosen', async () => {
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

it('an offer is claimed again from the history', async () => {
  const { phone, fault } = await openOffer('subscriber', oddOffers.claimable);
  const claim = { redeemOfferId: 1, offer: { offerId: oddOffers.severalItems }, canClaim: true, claimsLeft: 2 };
  await fault({ match: 'GET /rewards/offer-redemption/history', status: 200, body: { data: [claim], meta: {} } });
  await phone.onBench((bench) => bench.navigate('RewardsHistoryScreen'), null);
  await phone.press('Claim Again');
  await phone.press('Claim Now');
  await phone.sees('Claim this offer?');
  expect(phone.errors).toEqual([]);
});

it('a claim that is refused says why, and can be made again', async () => {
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

it('a customer without a plan subscribes, and claims', async () => {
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

it('a customer whose payment is still pending can subscribe again', async () => {
  const { phone } = await open('unpaid', 'RewardsHistoryScreen', undefined);
  await phone.sees('Renew');
  expect(phone.texts().join()).not.toMatch(/Expire/);
  await phone.press('Renew');
  await phone.press('Monthly');
  await phone.press('Pay Now');
  // Closing the payment page buys nothing.
  await phone.back();
  await phone.press('Pay Now');
  // Nor does it lead further away than it should when it is closed as it ends.
  await phone.press('Pay', 50);
  await phone.back();
  await phone.sees('Your payment has been received.');
  await phone.sees(/Expires on/);
  expect(phone.errors).toEqual([]);
});

it('a plan that has ended is renewed with points, and paid', async () => {
  const { phone, asked } = await open('lapsed', 'RewardsHistoryScreen', undefined);
  await phone.sees(/Expired on/);
  await phone.press('Renew');
  await phone.sees('12.5 pts');
  expect(phone.texts()).not.toContain('0 pts');
  await phone.scrollTo('Redeem points (Save 12 QAR)');
  await phone.press('Redeem points (Save 12 QAR)');
  // The second tap comes while the payment page opens.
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

it.each([
  ['runs', undefined],
  ['is about to', { subscriptions: [{ status: 7, subscriptionTypeId: 4, endDate: '2027-01-31' }] }],
])('nobody is asked to pay again who left the payment page too early, and whose plan %s', async (_, body) => {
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
  // Until it is known what became of it, nothing else is paid for.
  await phone.press('Pay Now');
  await phone.sees(/Expires on/);
  expect(await asked('/shared/pay')).toHaveLength(1);
  expect(phone.errors).toEqual([]);
});

it('a plan that is paid while a link has opened another page leads on once that is left', async () => {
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

it('nobody is asked to pay again who has bought a plan from another list above', async () => {
  const { phone } = await open('lapsed', 'RewardsHistoryScreen', undefined);
  await phone.press('Renew');
  await phone.sees('12.5 pts');
  await phone.openLink(`zel://AdDetail/${oddOffers.claimable}/102977`);
  for (const words of ['Claim Now', 'Subscribe', 'Purchase without reward points', 'Pay Now', 'Pay'])
    await phone.press(words);
  await phone.sees('Claim Now');
  await phone.back();
  await phone.sees(/Expires on/);
  expect(phone.errors).toEqual([]);
});

it('a payment page opens for nobody but who has asked for it', async () => {
  const plans = { subscriptionTypeIdArray: [4] };
  const { phone } = await open('demo', 'SubscriptionScreen', plans);
  const { late } = phone.services;
  const way = ['My Ads', 'Chevrolet Camaro SS 2026', 'More options', 'Promote', /1 week/, 'Make Payment'];
  late['/shared/pay'] = 3000;
  await phone.press('Monthly');
  await phone.press('Pay Now', 100);
  await phone.back();
  late['/vehicles-api/pay'] = 6000;
  for (const words of way) await phone.press(words, 100);
  await phone.sees(/Promote an ad/);
  await phone.advance(1000);
  await phone.back();

  await phone.press('Make Payment', 100);
  late['/shared/pay'] = 9000;
  // Who goes back while the bank is slow, and asks again, is given the same page twice.
  for (const _ of ['first', 'second']) {
    await phone.back();
    await phone.onBench((bench, given) => bench.navigate('SubscriptionScreen', given), plans);
    await phone.press('Monthly');
    await phone.press('Pay Now', 100);
  }
  await phone.sees(/Monthly: /);
  expect(phone.errors).toEqual([]);
});

it('a payment that is booked after its page was closed is not made twice', async () => {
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

it('a gift goes out with its video, or not at all', async () => {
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

it('whoever leaves an offer is not called back, and learns that his gift went out, once', async () => {
  const { phone, asked } = await openOffer('subscriber', oddOffers.claimable);
  phone.services.late['offer-redemption/details'] = 3000;
  await phone.press('Claim Now');
  await phone.back();
  await phone.advance(4000);
  expect(phone.texts()).not.toContain('Claim this offer?');

  delete phone.services.late['offer-redemption/details'];
  await phone.onBench((bench, id) => bench.navigate('DetailedScreen', { id, categoryId: 102977 }), oddOffers.claimable);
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

it('a review is written once, and read with all others', async () => {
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
] as const)('%s comes page by page, and a page that failed comes again', async (screen, params, path, last) => {
  const { phone, asked, fault, mend } = await open('subscriber', screen, params);
  await phone.advance(1000);
  await fault({ match: `GET /rewards${path}`, status: 500, body: { message: 'Not now' } });
  const before = await asked(path);
  await phone.scroll(9000);
  await phone.advance(3000);
  expect(await asked(path)).toHaveLength(before.length + 1);
  await mend();
  await phone.scroll(0);
  await phone.scrollTo(last);
  const pages = (await asked(path)).map(({ curPage }) => curPage);
  expect(pages).toHaveLength(4);
  expect([...new Set(pages)]).toEqual(['1', '2', '3']);
  expect(phone.errors).toEqual([]);
});

it('offers are searched, sorted and kept to those that are à la carte', async () => {
  const { phone, asked } = await open('demo', 'SearchScreen', { searchValues: { im_cl_category: 102977 } });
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

it('saved offers stand among the favourites, and leave them at once', async () => {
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

it('a list is not asked for again when its answer promises more than it has', async () => {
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

it("a merchant's page has the offers, and all of them one tap away", async () => {
  const { phone, backend, asked } = await openOffer('demo', 70109);
  const reply = await backend.request('/rewards/offers?agencyNames=Corner%20Kitchen&curPage=3&perPage=20');
  const { offers } = await reply.json();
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

it('an offer that was seen before shows without a network, and one that has ended says so', async () => {
  const { phone, fault } = await openOffer('demo', oddOffers.claimable);
  await phone.sees('Claim Now');
  await phone.back();
  await phone.advance(100_000);
  phone.services.isOnline = false;
  await phone.onBench((bench, id) => bench.navigate('DetailedScreen', { id, categoryId: 102977 }), oddOffers.claimable);
  await phone.sees('Claim Now');
  await phone.back();
  phone.services.isOnline = true;
  await fault({ match: 'GET /rewards/offers/details', status: 404, body: { message: 'This offer has ended.' } });
  await phone.onBench((bench, id) => bench.navigate('DetailedScreen', { id, categoryId: 102977 }), oddOffers.claimable);
  await phone.sees('Try again');
  expect(phone.errors).toEqual([]);
});

import {
  REDEEM_OFFER_STATUS,
  REWARDS_SUBSCRIPTION_STATUS,
  REWARDS_SUBSCRIPTION_TYPE_ID,
  RedemptionType,
} from '@rewards/config/RewardsConstants';
import { expect, it } from 'vitest';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { RootStackParams } from '../App/navigation/params';
import { makeBackend } from '../dev/backend/backend';
import { oddOffers } from '../dev/backend/data/rewards';
import { control, sentTo } from './control';
import { type Phone, startPhone } from './phone';
import { Services } from './services';
import { startSignedIn } from './signedIn';

/** Opens a screen directly, for a user with this name or for a visitor, in a build that records analytics events. */
async function open<Name extends keyof RootStackParams>(username: string, screen: Name, params: RootStackParams[Name]) {
  const backend = makeBackend();
  const services = Services.withFirebase();
  // Collect the addresses of all pictures that the app shows.
  const pictures = new Set<string>();
  services.isBroken = (address) => {
    pictures.add(address);
    return false;
  };
  const phone = await (username ? startSignedIn({ backend, services, username }) : startPhone({ backend, services }));
  await phone.sees('Vehicles');
  await phone.onBench((bench, [name, params]) => bench.navigate(name, params), [screen, params] as const);
  await phone.advance(600);
  return { phone, backend, pictures, ...control(backend) };
}

const getOfferParams = (id: number) => ({ id, categoryId: CATEGORIES_IDS.ZelloraRewards });
const openOffer = (username: string, id: number) => open(username, 'DetailedScreen', getOfferParams(id));
const reopenOffer = (phone: Phone, id: number) =>
  phone.onBench((bench, params) => bench.navigate('DetailedScreen', params), getOfferParams(id));

it('a customer reads an offer, contacts its merchant, and shares or reports it', async () => {
  const { phone, backend, pictures, asked, sent, statistics } = await openOffer('subscriber', oddOffers.claimable);
  await phone.scrollTo('Posted By');
  expect(phone.texts()).toEqual([
    ...['Zellora Rewards', 'Restaurants', 'Featured', '20% Discount', 'Salad bowl of your choice', '34 QAR', '42 QAR'],
    'Green Plate - Umm Qarn, Green Plate - Nuaija, Green Plate - Al Gharrafa',
    ...['Offer Details', 'Redemptions Per User', '3', 'Offer Expiry Date', 'Jan 05', 'Claim Now', 'Gift Offer'],
    ...['Description', 'Made to order from fresh ingredients.', 'Terms & Conditions'],
    'Show the claim in the app before you pay. One claim for each visit, and none on public holidays.',
    ...['Reviews', 'No reviews available', 'Posted By', 'Green Plate', 'SMS', 'Call', 'WhatsApp'],
  ]);
  const offerPictures = [...pictures].filter((address) => /salad.*_600x375|logo-herb/.test(address));
  expect(offerPictures).toHaveLength(3);
  for (const address of offerPictures) expect((await backend.request(address)).status, address).toBe(200);
  const { schemes, opened, shared, events } = phone.services;
  schemes.push('whatsapp');
  await phone.press('Call');
  await phone.press('WhatsApp');
  expect(opened).toEqual(['tel:+97405550405', expect.stringContaining('97405550605')]);
  expect(events.at(-1)).toMatchObject({
    ...{ name: 'ad_contact_medium', contactMedium: 'Whatsapp', adId: String(oddOffers.claimable) },
    ...{ categoryName: 'Zellora Rewards', subCategoryName: 'Food & Drink' },
  });
  expect(await statistics(oddOffers.claimable)).toEqual([
    'view DetailedScreen',
    'call_click DetailedScreen +97405550405',
    'whatsapp_click DetailedScreen +97405550605',
  ]);
  expect((await asked('/shared/analytics')).at(-1)).toMatchObject({ vertical: '11' });

  await phone.scroll(0);
  await phone.press('Picture 1');
  expect(phone.pictures().at(-1)).toMatch(/green-salad%2F1-1\.webp/);
  await phone.press('Close');
  await phone.press('Share');
  expect(shared).toEqual([expect.stringMatching(/\/offers\/70019$/)]);
  await phone.press('More options');
  await phone.press('Report Ad');
  await phone.sees('Thank you. We will look at this ad.');
  expect(await sent(/\/shared\/report$/)).toEqual([{ entity_id: oddOffers.claimable }]);
});

it('a claimed offer appears in the history, and can only be claimed again after the merchant has confirmed it', async () => {
  const { phone, sent, fault } = await openOffer('subscriber', oddOffers.claimable);
  await phone.press('Claim Now');
  await phone.sees('Claim this offer?');
  await phone.press('Confirm');
  await phone.press('Choose Branch');
  await phone.press('Green Plate - Al Gharrafa');
  await phone.press('Confirm');
  await phone.sees('Claim Requested!');
  expect(phone.texts().join()).toContain('with:,Green Plate,Order ID: 8001');
  expect(await sent(/\/offer-redemption$/)).toHaveLength(1);
  await phone.press('View History');
  await phone.sees('Redeemed Offers');
  await phone.scrollTo('Claim Again');
  const history = phone.texts();
  expect(history.slice(history.indexOf('Offer Name:'), history.indexOf('Claim Again'))).toEqual([
    ...['Offer Name:', 'Salad bowl of your choice', 'Status:', 'Pending', 'Merchant Name:', 'Green Plate'],
    ...['Branch:', 'Green Plate - Al Gharrafa', 'Claim Type:', 'Claimed'],
    ...['Redemption Date:', 'Dec 27,2026', 'Confirmation Date:', '-', 'Claims Left:', '2'],
  ]);
  // The button is disabled until the merchant has confirmed the claim.
  await phone.press('Claim Again');
  const claim = { redeemOfferId: 8001, status: REDEEM_OFFER_STATUS.APPROVED, confirmationOn: '28/12/2026' };
  await fault({ match: 'GET /rewards/offer-redemption/history', status: 200, body: { data: [claim], meta: {} } });
  await phone.scroll(0);
  await phone.drag('Redeemed Offers', { y: 300 });
  await phone.scrollTo('Approved');
  await phone.sees('Dec 28,2026');
  expect(phone.texts().filter((text) => text === 'Status:')).toHaveLength(1);
  await phone.back();
  // The buttons are disabled while a claim is pending, and if all claims of an offer are used up.
  await phone.press('Claim Pending');
  expect(phone.texts().join()).not.toContain('not confirmed');
  await reopenOffer(phone, oddOffers.usedUp);
  await phone.press('Claim Now');
  await phone.press('Gift Offer');
  expect(phone.texts().join()).not.toContain('as often as you can');
});

it('an offer can be claimed again from the history', async () => {
  const { phone, fault } = await openOffer('subscriber', oddOffers.claimable);
  const claim = { redeemOfferId: 1, offer: { offerId: oddOffers.severalItems }, canClaim: true, claimsLeft: 2 };
  const { APPROVED, REJECTED, CANCELED } = REDEEM_OFFER_STATUS;
  const data = [
    { ...claim, status: APPROVED, giftOffer: { name: 'Fatima' } },
    { ...claim, redeemOfferId: 2, status: REJECTED, offer: { redemptionType: RedemptionType.UNLIMITED } },
    { ...claim, redeemOfferId: 3, status: CANCELED, claimsLeft: 0 },
  ];
  await fault({ match: 'GET /rewards/offer-redemption/history', status: 200, body: { data, meta: {} } });
  await phone.onBench((bench) => bench.navigate('RewardsHistoryScreen'), null);
  await phone.scrollTo('Gifted\nFatima');
  await phone.scrollTo('Expired');
  const laterClaims = phone
    .texts()
    .filter((text) => /^(Declined|Cancelled|Unlimited|0|Claim Again|Expired)$/.test(text));
  expect(laterClaims).toEqual(['Declined', 'Unlimited', 'Claim Again', 'Cancelled', '0', 'Expired']);
  await phone.scroll(0);
  await phone.scrollTo('Claim Again');
  phone.services.screenReader = true;
  await phone.press('Claim Again');
  await phone.sees('Any burger with fries and a drink');
  await phone.sees('Multiple Items');
  expect(phone.services.readFirst.at(-1)).toBe('Any burger with fries and a drink');
  phone.services.screenReader = false;
  await phone.press('Claim Now');
  await phone.sees('Claim this offer?');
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
  for (const [button, message, redeemBudget] of [
    ['Gift Offer', 'This is your own offer.'],
    ['Claim Now', 'This offer starts tomorrow.'],
    ['Gift Offer', 'You have no gifts left.', 0],
  ] as const) {
    await mend();
    const refusal = { canClaim: false, message, redeemBudget, statusCode: 0 };
    await fault({ match: 'GET /rewards/offer-redemption/details', status: 200, body: refusal });
    await phone.press(button);
    await phone.sees(message);
  }
});

it('a visitor can sign in, subscribe to a plan and then claim the offer', async () => {
  const { phone, sent } = await openOffer('', oddOffers.claimable);
  Object.assign(phone.services, { thinking: 3000, answers: { POST_NOTIFICATIONS: 'denied' } });
  phone.services.granted.clear();
  await phone.press('Gift Offer');
  await phone.type('Username or Email', 'demo');
  await phone.type('Password', 'demo1234\n');
  await phone.sees('You need a rewards plan to claim offers.');
  // The alert about blocked notifications doesn't replace it.
  await phone.advance(5000);
  await phone.sees('You need a rewards plan to claim offers.');
  await phone.press('Cancel');
  await phone.press('Claim Now');
  await phone.sees('You need a rewards plan to claim offers.');
  await phone.press('Subscribe');
  await phone.press('Two weeks free');
  await phone.press('Start Free Trial');
  await phone.sees('Your free trial has been successfully activated.');
  expect(await sent(/\/pay$/)).toEqual([
    { vertical: 11, productType: 107, subscriptionId: 1, subscriptionTypeId: REWARDS_SUBSCRIPTION_TYPE_ID.TRIAL },
  ]);
  await phone.press('Claim Now');
  await phone.sees('Claim this offer?');
});

it('a customer whose first payment is still pending can subscribe again', async () => {
  const { phone, fault } = await open('unpaid', 'RewardsHistoryScreen', undefined);
  await phone.sees('Renew');
  expect(phone.texts().join()).not.toMatch(/Expire/);
  await fault({ match: 'GET /rewards/offer-redemption/history', status: 500, times: 1 });
  await phone.drag('Redeemed Offer', { y: 300 });
  await phone.press('Try again');
  await phone.sees('Discover and claim rewards to build your history');
  await fault({ match: 'GET /rewards/dashboard/summary', status: 500, body: { message: 'Not now' }, times: 1 });
  await phone.press('Renew');
  await phone.sees('Not now');
  await fault({ match: 'GET /shared/subscriptions', status: 500, times: 1 });
  await phone.press('Renew');
  await phone.press('Try again');
  await phone.press('Yearly');
  await phone.press('Pay Now');
  await phone.sees('Yearly: 200 QAR');
  // Closing the payment page must not activate the plan.
  await phone.back();
  await phone.press('Pay Now');
  // Closing it just as the payment completes must only go back once.
  await phone.press('Pay', 50);
  await phone.back();
  await phone.sees('Your payment has been received.');
  await phone.sees('Expires on  Dec 27, 2027');
});

it.each([
  ['subscriber', 'Expires on  Jul 15, 2027 | Renew | Zellora Rewards Points | 40 | Redeemed Offers | 14', 'Offers:'],
  ['tester', 'Expires on  Jan 02, 2027 | Upgrade | Zellora Rewards Point | 0 | Redeemed Offer | 0', 'Pay Now'],
])('only customers without a paid plan can buy one: %s', async (username, texts, textAfterPress) => {
  const { phone } = await open(username, 'RewardsHistoryScreen', undefined);
  await phone.sees(/Expires on/);
  expect(phone.texts().join(' | ')).toContain(texts);
  await phone.press(/^(Renew|Upgrade)$/);
  await phone.sees(textAfterPress);
});

it('an expired plan is renewed, partly with points', async () => {
  const { phone, sent } = await open('lapsed', 'RewardsHistoryScreen', undefined);
  await phone.sees(/Expired on/);
  await phone.press('Renew');
  await phone.sees('12.5 pts');
  const points = ['Reward Points:', '12.5 pts', 'Redeem points (Save 12 QAR)'];
  expect(phone.texts().slice(2)).toEqual([
    ...['Monthly', '25 QAR', 'All offers, renewed each month. Stop whenever you like.'],
    ...[...points, '13 QAR', 'Purchase without reward points', '25 QAR'],
    ...['Yearly', '200 QAR', 'All offers for a year at the price of eight months.'],
    ...[...points, '188 QAR', 'Purchase without reward points', '200 QAR', 'Pay Now'],
  ]);
  await phone.press('188 QAR');
  expect(phone.checked()).toEqual([expect.stringContaining('188 QAR')]);
  // Tap again while the payment page is opening.
  await phone.press('Pay Now', 40);
  await phone.press('Pay Now');
  await phone.sees('Pay');
  await phone.sees('Yearly: 188 QAR');
  expect(await sent(/\/pay$/)).toEqual([
    {
      vertical: 11,
      productType: 107,
      subscriptionId: 3,
      subscriptionTypeId: REWARDS_SUBSCRIPTION_TYPE_ID.BASIC,
      usePoints: true,
    },
  ]);
  await phone.back();
  await phone.press('Pay Now');
  await phone.press('Pay');
  await phone.sees('Your payment has been received.');
  await phone.sees(/Expires on/);
  await phone.sees('0.5');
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
});

it('"Renew" shows a plan that has started meanwhile', async () => {
  const { phone, fault } = await open('lapsed', 'RewardsHistoryScreen', undefined);
  await phone.sees(/Expired on/);
  const body = { subscriptions: [futurePlan] };
  await fault({ match: 'GET /rewards/dashboard/summary', status: 200, body, times: 1 });
  await phone.press('Renew');
  await phone.sees('Expires on  Jan 31, 2027');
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
});

it('a list of plans closes if a plan was bought in another list above it', async () => {
  const { phone, asked } = await open('lapsed', 'RewardsHistoryScreen', undefined);
  await phone.press('Renew');
  await phone.sees('12.5 pts');
  await phone.openLink(`zel://AdDetail/${oddOffers.claimable}/102977`);
  for (const label of ['Claim Now', 'Subscribe', 'Purchase without reward points', 'Pay Now', 'Pay'])
    await phone.press(label);
  await phone.sees('Claim Now');
  // After an expired plan, the free trial is only offered in the history.
  const { BASIC, TRIAL } = REWARDS_SUBSCRIPTION_TYPE_ID;
  const types = (await asked('/shared/subscriptions')).map(({ subscriptionType }) => subscriptionType);
  expect(types).toEqual([[String(BASIC), String(TRIAL)], String(BASIC)]);
  await phone.back();
  await phone.sees(/Expires on/);
});

interface Purchase {
  name: string;
  /** Requests the payment page, without waiting for it. */
  requestPage: (phone: Phone) => Promise<void>;
  path: string;
  pageTitle: RegExp;
}

const planPurchase: Purchase = {
  name: 'plan',
  async requestPage(phone) {
    const params = { subscriptionTypeIdArray: [REWARDS_SUBSCRIPTION_TYPE_ID.BASIC] };
    await phone.onBench((bench, plans) => bench.navigate('SubscriptionScreen', plans), params);
    await phone.press('Monthly');
    await phone.press('Pay Now', 100);
  },
  path: '/shared/pay',
  pageTitle: /^Monthly: /,
};

const carPromotion: Purchase = {
  name: 'promotion',
  async requestPage(phone) {
    await phone.openLink('zel://AdDetail/310302/5/%22vehicles%22');
    for (const label of ['More options', 'Promote', /1 week/]) await phone.press(label);
    await phone.press('Make Payment', 100);
  },
  path: '/vehicles-api/pay',
  pageTitle: /^Promote an ad: /,
};

it.each([
  { abandoned: planPurchase, current: carPromotion },
  { abandoned: carPromotion, current: planPurchase },
])(
  'a payment page does not open after the user has gone on to another payment: $abandoned.name, then $current.name',
  async ({ abandoned, current }) => {
    const phone = await startSignedIn();
    await phone.sees('Vehicles');
    // The page of the abandoned purchase arrives while the user is waiting for the current one.
    Object.assign(phone.services.late, { [abandoned.path]: 5000, [current.path]: 8000 });
    await abandoned.requestPage(phone);
    await phone.back();
    await current.requestPage(phone);
    await phone.sees(current.pageTitle);
  },
);

it('a user who goes back before the payment page opens can request the same page again', async () => {
  const phone = await startSignedIn();
  await phone.sees('Vehicles');
  phone.services.late[planPurchase.path] = 3000;
  await planPurchase.requestPage(phone);
  await phone.back();
  // Both requests get the same address.
  await planPurchase.requestPage(phone);
  await phone.sees(planPurchase.pageTitle);
});

it('a payment that completes after its page was closed is not made again', async () => {
  const { phone, pay, asked, fault } = await open('lapsed', 'RewardsHistoryScreen', undefined);
  // If there is only one plan, it is already selected, without using reward points.
  const plan = { id: 2, name: 'monthly', title: 'Monthly', fee: 25_000, subscriptionTypeId: 4 };
  await fault({ match: 'GET /shared/subscriptions', status: 200, body: [plan] });
  await phone.press('Renew');
  await phone.press('Pay Now');
  await phone.sees('Monthly: 25 QAR');
  await phone.back();
  await phone.back();
  await phone.press('Renew');
  for (const [status, message] of [
    [500, 'Out of order'],
    [200, 'Your points are locked.'],
  ]) {
    await fault({ match: 'POST /shared/pay', status, body: { status: 'ERROR', message }, times: 1 });
    await phone.press('Pay Now');
    await phone.sees(String(message));
  }
  await pay();
  await phone.press('Pay Now');
  await phone.sees(/Expires on/);
  expect(await asked('/shared/pay')).toHaveLength(3);
});

it('a gift is only sent if its video could be uploaded', async () => {
  const { phone, sent, asked, fault, mend } = await open('subscriber', 'GiftOfferForm', {
    offerId: oddOffers.claimable,
  });
  await phone.press('Send');
  await phone.sees('Please enter full name');
  await phone.sees('Invalid phone number');
  await phone.type('Full Name', 'Fatima');
  await phone.type('Contact Email', 'fatima@example.com ');
  await phone.type('Phone Number', '+974٥٥٥٠١٢٣٤');
  await phone.type('Message', 'Enjoy!');
  await phone.scrollTo('Gallery');
  // The user closes the gallery without a video.
  await phone.press('Gallery');
  phone.services.picks = [new File([new Uint8Array(5000)], 'hello.mp4', { type: 'video/mp4' })];
  phone.services.pickSize = { width: 600, height: 800, duration: 21_000 };
  await phone.press('Camera');
  await phone.sees('Video duration must not exceed 20 seconds.');
  phone.services.pickSize.duration = 12_000;
  await phone.press('Camera');
  await phone.press('Send a video');
  await phone.press('Close');
  await phone.press('Remove Picture');
  expect(phone.spoken()).not.toContain('Remove Picture');
  await phone.press('Gallery');
  // Watch the video.
  await phone.press('Send a video');
  expect(phone.texts()).toEqual([]);
  await phone.press('Close');
  await phone.press('Send on WhatsApp');

  await fault({ match: 'GET /rewards/images/generateSignedURL', status: 200, body: [] });
  await phone.press('Send');
  await phone.sees('An Error occurred while uploading video.');
  expect(await sent(/\/gift-offer$/)).toEqual([]);
  await mend();
  phone.services.schemes.push('whatsapp');
  await phone.press('Send');
  await phone.advance(1000);
  expect((await asked('/generateSignedURL')).at(-1)).toMatchObject({ fileType: '2' });
  expect(await sent(/\/gift-offer$/)).toEqual([
    {
      ...{ offerId: oddOffers.claimable, name: 'Fatima', phone: '+97455501234', email: 'fatima@example.com' },
      ...{ message: 'Enjoy!', isWhatsapp: true, videoUri: expect.stringMatching(/\.mp4$/) },
    },
  ]);
  expect(phone.services.opened).toEqual([
    expect.stringMatching(/^whatsapp:\/\/send\?phone=\+97455501234&text=Enjoy!%0Ahttp/),
  ]);
  await phone.sees('Vehicles');
});

it('the claim dialog does not open after the user has left the offer', async () => {
  const { phone, asked } = await openOffer('subscriber', oddOffers.claimable);
  phone.services.late['offer-redemption/details'] = 3000;
  await phone.press('Claim Now');
  expect(phone.spoken()).toContain('Loading');
  await phone.back();
  await phone.advance(4000);
  expect(phone.texts()).not.toContain('Claim this offer?');

  // The offer may have changed, and each visit counts in the statistics.
  await reopenOffer(phone, oddOffers.claimable);
  expect(await asked('/offers/details')).toHaveLength(2);
});

it('a gift whose response timed out is only sent once', async () => {
  // This offer can be claimed and gifted without a limit.
  const { phone, sent } = await openOffer('subscriber', oddOffers.severalItems);
  await phone.press('Gift Offer');
  // Keyboards add a blank after a suggested word.
  await phone.type('Full Name', 'Fatima ');
  await phone.type('Phone Number', '55501234');
  await phone.type('Message', 'Enjoy!');
  phone.services.late['gift-offer'] = 70_000;
  await phone.press('Send');
  await phone.advance(61_000);
  await phone.sees('No Response From Server.');
  // At the next attempt, the app finds the gift in the history. Meanwhile, the user leaves the form and the offer.
  phone.services.late['offer-redemption/history'] = 3000;
  await phone.press('Send');
  await phone.back();
  await phone.back();
  await phone.sees('Offer successfully gifted');
  expect(await sent(/\/gift-offer$/)).toEqual([
    expect.objectContaining({ offerId: oddOffers.severalItems, name: 'Fatima', isWhatsapp: false, videoUri: '' }),
  ]);
  await phone.press('Close');
  await phone.sees('Vehicles');
});

it('a customer can write one review, which appears among the others', async () => {
  const { phone, sent, fault } = await openOffer('subscriber', oddOffers.claimable);
  await fault({ match: 'GET /rewards/reviews', status: 500, times: 1 });
  await reopenOffer(phone, oddOffers.reviewed);
  await phone.scrollTo('Try again');
  await phone.press('Try again');
  await phone.scrollTo('Leave a Review');
  await phone.press('Leave a Review');
  expect(phone.checked()).toEqual(['5 / 5']);
  await phone.press('2 / 5');
  await phone.type('Write your review', 'Too salty');
  await phone.press('Done');
  await phone.press('Close');
  expect(await sent(/\/reviews$/)).toEqual([{ offerId: oddOffers.reviewed, rating: 2, review: 'Too salty' }]);
  await phone.scrollTo('Read More');
  const page = phone.spoken();
  expect(page.slice(page.indexOf('Reviews'), page.indexOf('Read More'))).toEqual([
    'Reviews',
    ...['Subscriber Demo', '(1 Rating . 1 Review)', '2 / 5', 'December 27, 2026', 'Too salty'],
    ...['Khalid Al Kaabi', '(2 Ratings . 1 Review)', '5 / 5', 'December 26, 2026'],
    'Just as described, and the staff were kind.',
    ...['Fatima Hassan', '(1 Rating . 1 Review)', '4 / 5', 'December 24, 2026', 'Good value. We will come again.'],
  ]);
  await phone.press('Read More');
  await phone.sees('Priya Nair');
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
});

it('browsing leads to the featured offers and to the sorted list of a sub-category', async () => {
  const backend = makeBackend();
  const { asked, sent, fault } = control(backend);
  const services = Services.withFirebase();
  const phone = await startSignedIn({ backend, services });
  await phone.press('Browse');
  // Other categories must not request offers.
  await phone.press('Properties');
  await phone.back();
  await phone.scrollTo('Zellora Rewards');
  await phone.press('Zellora Rewards');
  await phone.press('Food & Drink');
  await phone.sees('Restaurants');
  for (const text of ['Featured Zellora Rewards', 'Two burgers, fries and drinks', '69 QAR', '180 QAR'])
    await phone.sees(text);
  // The user has saved two of the featured offers.
  expect(phone.checked()).toEqual(['Favorite', 'Favorite', 'Browse']);
  await phone.drag('Featured Zellora Rewards', { y: 300 });
  await fault({ match: 'GET /rewards/offers', status: 500, body: { message: 'Not now' }, times: 1 });
  await phone.press('Restaurants');
  await phone.sees('Not now');
  await phone.sees('Featured Zellora Rewards');
  await phone.press('Restaurants');
  await phone.sees(/Results [1-9]/);
  expect(phone.checked()).toEqual(['Favorite', 'Favorite', 'Browse']);
  await phone.press('SORT BY');
  await phone.press('Expiry Date');
  await phone.sees('Salad bowl at lunch');
  const featured = { isFeatured: 'true', categoryIds: '201' };
  const list = { categoryIds: '201', subCategoryIds: '211', perPage: '20', curPage: '1' };
  // The featured offers were loaded again when the user pulled them down, and the list after its first attempt failed.
  expect(await asked('/rewards/offers')).toEqual([
    ...[{ isFeatured: 'true' }, featured, featured],
    ...[list, list, { ...list, sortBy: 'Expiry Date' }],
  ]);
  const impressions = (await sent(/\/shared\/analytics$/)).map(({ url, impressions: ids }) => [url, ids.length]);
  const featuredOffers = await (await backend.request('/rewards/offers?isFeatured=true&categoryIds=201')).json();
  expect(impressions.slice(-3)).toEqual([
    ['SubCategoryScreen', featuredOffers.meta.totalResults],
    ['SearchScreen', 20],
    ['SearchScreen', 20],
  ]);
  expect((await asked('/shared/analytics')).at(-1)).toEqual({ vertical: '11', type: '7' });
  expect(services.events.at(-1)).toMatchObject({
    ...{ name: 'applied_sorting', categoryId: '102977', categoryName: 'Zellora Rewards' },
    ...{ subCategoryId: '211', subCategoryName: 'Restaurants', isGlobalSearch: 'false' },
  });
});

it('offers can be sorted, filtered and limited to à la carte', async () => {
  const { phone, asked, fault } = await open('demo', 'SearchScreen', {
    searchValues: { im_cl_category: CATEGORIES_IDS.ZelloraRewards },
  });
  await phone.sees(/Results [1-9]/);
  await phone.press('SORT BY');
  await phone.press('New Offers');
  await phone.advance(500);
  const searches = await asked('/rewards/offers');
  expect(searches.at(-1)).toEqual({ sortBy: 'New Offers', curPage: '1', perPage: '20' });
  await phone.press(/À la carte|À La Carte/i);
  await phone.advance(500);
  expect((await asked('/rewards/offers')).at(-1)).toMatchObject({ sortBy: 'New Offers', isDorarOnly: 'true' });
  await phone.press('SORT BY');
  await phone.press('Default');
  await phone.advance(500);
  expect((await asked('/rewards/offers')).at(-1)).toEqual({ isDorarOnly: 'true', curPage: '1', perPage: '20' });
  // Neither the order nor the options of the filters can be loaded.
  await fault({ match: 'GET /rewards/filters', status: 500, times: 2 });
  await phone.press('Filter');
  await phone.press('Try again');
  await phone.sees('Offer Type');
  expect(phone.texts().join()).toContain('Category,Zellora Rewards,Type,Offer Type,Location,Apply');
  await phone.press('Offer Type');
  await phone.press('Voucher');
  await phone.press('Done');
  await phone.press('Type');
  await phone.press('Food & Drink');
  await phone.press('Done');
  await phone.press('Offer Type');
  await phone.press('Voucher');
  await phone.press('Done');
  await phone.press('Location');
  await phone.press('Al Sadd');
  await phone.press('Done');
  await phone.press('Apply');
  await phone.advance(500);
  expect((await asked('/rewards/offers')).at(-1)).toEqual({
    ...{ categoryIds: '201', offerTypeIds: '3', locationIds: '103', isDorarOnly: 'true', curPage: '1', perPage: '20' },
  });
  const event = { name: 'applied_filters', isGlobalSearch: 'false', subCategoryName: 'Food & Drink' };
  expect(phone.services.events.at(-1)).toMatchObject(event);
  // No offer matches all filters.
  await phone.sees('Results 0');
  await phone.sees('select category');
  await phone.press(/À la carte/i);
  await phone.sees('Salad bowl as a voucher');
  await phone.type('Search', 'bowl\n');
  await phone.sees('Salad bowl as a voucher');
  expect((await asked('/rewards/offers')).at(-1)).toMatchObject({ search: 'bowl', offerTypeIds: '3' });
});

it('a saved offer disappears from all favourites as soon as it is deleted, and returns when it is saved again', async () => {
  const { phone } = await open('demo', 'Home', { screen: 'More' });
  await phone.sees('11');
  await phone.press('Favorite');
  await phone.press('See all Zellora Rewards');
  const offer = /Any two curries/;
  await phone.sees(offer);
  expect(phone.checked()).toEqual(['Favorite', 'Favorite']);
  await phone.drag(offer, { x: -300 });
  await phone.press('Delete');
  await phone.advance(500);
  expect(phone.texts().join()).not.toMatch(offer);
  await phone.back();
  expect(phone.texts().join()).not.toMatch(offer);
  await phone.back();
  // The number of favourites.
  await phone.sees('10');

  await reopenOffer(phone, 70004);
  await phone.advance(600);
  await phone.press('Favorite');
  await phone.back();
  await phone.sees('11');
  await phone.press('Favorite');
  await phone.sees(offer);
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
});

it('the page of a merchant leads to all of its offers', async () => {
  const { phone, backend, asked, fault } = await openOffer('demo', 70199);
  await phone.sees('29 QAR');
  const response = await backend.request('/rewards/offers?agencyNames=Corner%20Kitchen&perPage=100');
  const { offers } = await response.json();
  await phone.scrollTo('Corner Kitchen');
  await fault({ match: 'GET /rewards/offers', status: 500, times: 1 });
  await phone.press('Corner Kitchen');
  await phone.press('Try again');
  await phone.sees('See all Zellora Rewards');
  await phone.sees('Member Since Nov 2025');
  await phone.sees(offers[0].title);
  // The merchant's ids on the newer back ends and on the main site.
  expect((await asked('/properties-api/properties')).at(-1)).toHaveProperty('userId', '5113');
  expect(await sentTo(backend, '/profile-current-ads')).toHaveProperty('user_id', '1113');
  await phone.press('Contact');
  await phone.sees('merchant@example.com');
  await phone.press('Call Now');
  expect(phone.services.opened).toEqual(['tel:+97405550212']);
  await phone.back();
  await phone.press('See all Zellora Rewards');
  await phone.scrollTo(offers.at(-1).title);
  const pages = (await asked('/rewards/offers'))
    .slice(1)
    .map(({ curPage, agencyNames }) => `${agencyNames} ${curPage}`);
  expect([...new Set(pages)]).toEqual(['Corner Kitchen 1', 'Corner Kitchen 2', 'Corner Kitchen 3']);
});

it('an offer that was opened before can be read offline, and an expired one shows an error', async () => {
  const { phone, sent, fault, mend } = await openOffer('demo', oddOffers.pending);
  await phone.sees('Claim Now');
  expect(phone.checked()).toEqual(['Favorite']);
  const favouriteEvents = async () => (await sent(/\/shared\/analytics$/)).filter(({ lead }) => lead);
  await phone.press('Favorite');
  expect(phone.checked()).toEqual([]);
  expect(await favouriteEvents()).toEqual([]);
  await phone.press('Favorite');
  expect(await favouriteEvents()).toMatchObject([{ lead: 'favorite_click', adId: oddOffers.pending }]);
  await phone.back();
  await phone.advance(100_000);
  phone.services.isOnline = false;
  await reopenOffer(phone, oddOffers.pending);
  await phone.sees('Claim Now');
  await phone.back();
  phone.services.isOnline = true;
  await fault({ match: 'GET /rewards/offers/details', status: 404, body: { message: 'This offer has ended.' } });
  await reopenOffer(phone, oddOffers.pending);
  await phone.sees('Try again');
  await mend();
  await phone.press('Try again');
  await phone.sees('Claim Now');
});

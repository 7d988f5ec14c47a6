import { runSaga } from 'redux-saga';
import type { SagaGenerator } from 'typed-redux-saga';
import { beforeAll, expect, test, vi } from 'vitest';
import { PROPERTIES_PROMOTE_PACKAGES } from '@/config/PropertiesConstants';
import { NEXT_PROMOTE_PACKAGES } from '@/config/VehiclesConstants';
import { updateConnectionStatus } from '@/utils/connection';
import { apiClients } from '../apiClients';
import { PackagesActions } from '../packages/slice';
import { mainSiteBackEnd as mainSite } from './mainSite';
import { propertiesBackEnd as properties } from './properties';
import { vehiclesBackEnd as vehicles } from './vehicles';

beforeAll(async () => {
  await Promise.resolve();
  updateConnectionStatus(true);
});

/** A valid response for every request, without any ads. */
const EMPTY_RESPONSE = { status: true, items: [], ads: [], adsCar: [], packages: [] };

/**
 * Runs a method of a back end. Returns its result, and the requests that it has sent: the method, the path with the
 * query, and the form in the body.
 */
async function run<Result>(saga: SagaGenerator<Result>, response: object = EMPTY_RESPONSE) {
  const requests: string[] = [];
  vi.stubGlobal('fetch', async (address: string, { method, body }: RequestInit) => {
    const request = `${method} ${address.replace('http://localhost:4000/', '')} ${body ?? ''}`;
    requests.push(decodeURIComponent(request.trim()));
    return new Response(JSON.stringify(response));
  });
  const categories = [
    { id: 7213, isDrupal8: 1 },
    { id: 100561, subCategories: [{ id: 3, purposeId: 2 }] },
  ];
  const state = { auth: { authToken: '', auth: { uid: 1, zelnext_user_id: 5 } }, categoryData: { categories } };
  const result = await runSaga({ getState: () => state, dispatch: vi.fn() }, () => saga).toPromise();
  return { result: result as Result, requests };
}

const clients = apiClients;
const secondPage = { page: 2, keyword: 'sea' };
/** My Ads shows the first ads of each list. */
const preview = { page: 1, size: 10 };
const seller = { user_id: 71, userDrupalId: 72, username: 'Noor', companyUserId: '' };
const featuredRequest = { category: 7214, top_category: 7213, promoted: 1, number_of_ads: 8 };
const agentsAd = { nid: 7, adUserId: 9 };
const subscription = { subscriptionTypeId: 3, userSubscriptionId: 4 };
const raffleFormValues = { name: 'Noor', phone: '55501234', vertical: 1 };
const packagesRequest = PackagesActions.packagesRequest({
  packageName: 'classified',
  transaction_type: 'pin',
  category_id: 7213,
  subcategory_id: 7214,
});
const purchase = { packageName: 'classified', transaction_type: 'pin', nid: 7, raffleFormValues };
const [, twoWeeks] = NEXT_PROMOTE_PACKAGES;
const [, , oneMonth] = PROPERTIES_PROMOTE_PACKAGES;

test.each<[what: string, saga: SagaGenerator<unknown>, request: string]>([
  [
    "the user's active cars",
    vehicles.myAds(clients, 'active', preview),
    'GET vehicles-api/dashboard/list?cur_page=1&per_page=10&sort_by=updatedAt_desc&hide_sold_ads=true&status=6&status=1',
  ],
  [
    'unpublished cars',
    vehicles.myAds(clients, 'draft', secondPage),
    'GET vehicles-api/dashboard/list?cur_page=2&per_page=20&keyword=sea&sort_by=updatedAt_desc&hide_sold_ads=true&status=0&status=8&status=3&status=5',
  ],
  [
    'all archived cars',
    vehicles.myAds(clients, 'archive', secondPage),
    'GET vehicles-api/dashboard/list?cur_page=2&per_page=20&keyword=sea&sort_by=updatedAt_desc&hide_sold_ads=false&status=2&status=7',
  ],
  [
    'the first archived cars',
    vehicles.myAds(clients, 'archive', preview),
    'GET vehicles-api/dashboard/list?cur_page=1&per_page=10&hide_sold_ads=false&status=2&status=7',
  ],
  [
    "the user's properties",
    properties.myAds(clients, 'active', secondPage),
    'GET properties-api/dashboard?cur_page=2&per_page=20&keyword=sea&sort_by=modifiedDate_desc&hide_sold_ads=true&status=6&status=1',
  ],
  [
    'active ads of the main site',
    mainSite.myAds(clients, 'active', secondPage),
    'POST site/api/v4/profile-current-ads keyword=sea&page=2',
  ],
  [
    'drafts of the main site',
    mainSite.myAds(clients, 'draft', preview),
    'POST site/api/v4/profile-unpublished-ads page=1&number_of_ads=10',
  ],
  [
    'archived ads of the main site',
    mainSite.myAds(clients, 'archive', preview),
    'POST site/api/v4/profile-history-ads page=1&number_of_ads=10',
  ],
  [
    'the cars of a seller',
    vehicles.sellerAds(clients, seller, secondPage),
    'GET vehicles-api/vehicles?cur_page=2&per_page=20&sort_by=updatedAt_desc&hide_sold_ads=true&status=1&keyword=sea&user=Noor',
  ],
  [
    'the properties of a seller',
    properties.sellerAds(clients, seller, secondPage),
    'GET properties-api/properties?cur_page=2&per_page=20&sort_by=modifiedDate_desc&hide_sold_ads=true&status=1&keywords=sea&category=1&category=2&category=3&category=4&category=5&userId=71',
  ],
  [
    'the properties of an agency',
    properties.sellerAds(clients, { ...seller, companyUserId: 73 }, preview),
    'GET properties-api/properties?cur_page=1&per_page=10&sort_by=modifiedDate_desc&hide_sold_ads=true&status=1&category=1&category=2&category=3&category=4&category=5&companyUserId=73',
  ],
  [
    'the other ads of a seller',
    mainSite.sellerAds(clients, seller, { ...secondPage, size: 10 }),
    'POST site/api/v4/profile-current-ads keyword=sea&page=2&number_of_ads=10&user_id=72',
  ],
  [
    'favourite cars',
    vehicles.favourites(clients, { page: 2 }),
    'GET vehicles-api/favorite/ads?cur_page=2&per_page=20&sort_by=created_desc',
  ],
  [
    'favourite properties',
    properties.favourites(clients, { page: 2 }),
    'GET properties-api/user-favorites/ads?cur_page=2&per_page=20',
  ],
  [
    'other favourites',
    mainSite.favourites(clients, { page: 2 }),
    'POST site/api/v4/favourites page=2&number_of_ads=20',
  ],
  [
    'featured cars',
    vehicles.featured(clients, featuredRequest),
    'GET vehicles-api/vehicles?priceMin=200000&sort_by=createdDate_desc&per_page=20',
  ],
  [
    'featured ads of the main site',
    mainSite.featured(clients, featuredRequest),
    'POST site/api/v4/featured-ads category=7214&number_of_ads=8&promoted=1&top_category=7213',
  ],

  ['an ad', mainSite.load(clients, 7, {}), 'POST site/api/v4/detail-ads id=7'],
  [
    'an unpublished ad',
    mainSite.load(clients, 7, { unpublished: true }),
    'POST site/api/v4/detail-ads id=7&unpublished=1',
  ],
  ['a draft', mainSite.load(clients, 7, { isDraft: true, type: 'job' }), 'POST site/api/v4/detail-drafts id=7'],
  ['a job', mainSite.load(clients, 7, { type: 'job' }), 'POST site/api/v4/detail-job entity_id=7'],
  ['a job seeker', mainSite.load(clients, 7, { type: 'jobseeker' }), 'POST site/api/v4/detail-jobseeker entity_id=7'],
  [
    'a property',
    properties.load(clients, 7, { propertyCategoryId: 3 }),
    'GET properties-api/properties/id?id=7&categoryId=3',
  ],
  [
    "an agent's property",
    properties.load(clients, 7, { asOwner: true, user: { id: 9 } }),
    'GET properties-api/dashboard/7/preview?userId=9',
  ],

  ['a report about a car', vehicles.report(clients, 7), 'POST vehicles-api/vehicles/report?ad_id=7'],
  ['a report about a property', properties.report(clients, 7), 'POST site/api/v4/report entity_id=7'],
  ['a liked car', vehicles.setFavourite(clients, 7, true), 'POST vehicles-api/favorite/mark adId=7'],
  ['a disliked car', vehicles.setFavourite(clients, 7, false), 'POST vehicles-api/favorite/un-mark adId=7'],
  ['a liked property', properties.setFavourite(clients, 7, true), 'POST properties-api/user-favorites/mark adId=7'],
  ['a liked ad', mainSite.setFavourite(clients, 7, true), 'POST site/api/v4/update-favourite entity_id=7&action=1'],
  ['a disliked ad', mainSite.setFavourite(clients, 7, false), 'POST site/api/v4/update-favourite entity_id=7&action=0'],

  ['a deleted ad', mainSite.remove(clients, { nid: 7 }), 'POST site/api/v4/delete-ad nid=7'],
  ['a refreshed ad', mainSite.refresh(clients, { nid: 7, user_id: 1 }), 'POST site/api/v4/refresh-ad nid=7&user_id=1'],
  ['a refreshed car', vehicles.refresh(clients, { nid: 7, user_id: 1 }), 'POST vehicles-api/dashboard/refresh?id=7'],
  [
    'a property refreshed for an agent',
    properties.refresh(clients, { ...agentsAd, ...subscription, user_id: 1 }),
    'GET properties-api/properties/refresh?adsIds=7&userId=9&subscriptionTypeId=3&userSubscriptionId=4',
  ],
  [
    'an ad that is sold',
    mainSite.runOwnerAction(clients, { nid: 7, action: 'Sold', actionId: 1 }),
    'POST site/api/v4/ad-actions nid=7&action=Sold',
  ],
  [
    'a car that is available again',
    vehicles.runOwnerAction(clients, { nid: 7, action: 'Available', actionId: 2 }),
    'POST vehicles-api/dashboard/sold?id=7&markSold=false',
  ],
  [
    'a published car',
    vehicles.publish(clients, { nid: 7, publish: true }),
    'POST vehicles-api/dashboard/publish?id=7&publish=true',
  ],
  [
    'a car that is promoted no more',
    vehicles.promote(clients, { nid: 7, promote: false }),
    'POST vehicles-api/dashboard/promote?id=7&promote=false',
  ],
  [
    'a published property',
    properties.publish(clients, { nid: 7, publish: true }),
    'POST properties-api/properties/publish?adIds=7&publish=true&userId=5',
  ],
  [
    'a promoted property',
    properties.promote(clients, { ...agentsAd, ...subscription, promote: true }),
    'PATCH properties-api/properties/feature?adId=7&userId=9&userSubscriptionId=4',
  ],
  [
    'a property that is promoted no more',
    properties.promote(clients, { nid: 7, ...subscription, promote: false }),
    'POST properties-api/properties/unfeature?adId=7&userId=5',
  ],

  [
    'the permission to post an ad',
    mainSite.checkPostingPermission(clients, 7213, [7214, 7217]),
    'POST site/api/v4/access/classified/create subcategoryId=7217&is_drupal8=1',
  ],
  [
    'the permission to post a job',
    mainSite.checkPostingPermission(clients, 900000001, [12]),
    'POST site/api/v4/access/job/create subcategoryId=12',
  ],
  [
    'the permission to post a job seeker',
    mainSite.checkPostingPermission(clients, 900000002, [12]),
    'POST site/api/v4/access/jobseeker/create subcategoryId=12',
  ],

  [
    'packages',
    mainSite.packages(clients, packagesRequest),
    'POST site/api/v4/packages-list transaction_type=pin&type=classified&category_id=7213&subcategory_id=7214',
  ],
  [
    'a payment for an ad',
    mainSite.pay(clients, PackagesActions.packagesBuyRequest({ ...purchase, package: 'Weekly' })),
    'POST site/api/v4/packages-buy package=Weekly&name=Noor&phone=55501234&vertical=1&type=classified&nid=7&transaction_type=pin',
  ],
  [
    'a payment for a car',
    vehicles.pay(clients, PackagesActions.packagesBuyRequest({ ...purchase, package: twoWeeks })),
    'POST vehicles-api/pay amount=300&productType=2&adId=7&name=Noor&phone=55501234&vertical=1',
  ],
  [
    'a payment for a property',
    properties.pay(clients, PackagesActions.packagesBuyRequest({ ...purchase, package: oneMonth })),
    'POST properties-api/pay adId=7&productType=103&name=Noor&phone=55501234&vertical=1',
  ],
])('the request for %s', async (_, saga, expectedRequest) => {
  expect((await run(saga)).requests).toEqual([expectedRequest]);
});

test('looks for similar properties by type, bedrooms and location', async () => {
  const response = {
    adId: 7,
    purpose: { id: 2 },
    category: { id: 4 },
    propertyType: { id: 11, name: 'Office' },
    bedroom: { id: 2, name: '3' },
    location: {
      area: { id: 8, name: 'The Pearl' },
      city: { id: 1, name: 'Doha' },
      zone: { id: 66, name: '66' },
      country: { id: 5, name: 'Qatar' },
    },
  };
  const { result } = await run(properties.load(clients, 7, { category_id: 100561, propertyCategoryId: 3 }), response);
  expect(result?.ad).toMatchObject({ category_id: 102976, propertyCategoryId: 4 });
  const related = await run(result!.loadRelated!(), { ads: [{ adId: 8 }] });
  expect(related).toEqual({
    result: [expect.objectContaining({ adId: 8, categoryId: 102976 })],
    requests: [
      'GET properties-api/properties?category=4&propertyTypes=Office&bedrooms=3&areaNames=The Pearl&cityNames=Doha&zoneNames=66&countryNames=Qatar&excludeAdIds=7&per_page=4',
    ],
  });
});

test('favourites are marked as such and counted', async () => {
  const response = { ads: [{ adId: 7 }], meta: { totalResults: 23 }, count: 23 };
  expect((await run(properties.favourites(clients, { page: 1 }), response)).result).toMatchObject({
    items: [{ adId: 7, isFavorite: true }],
    receivedCount: 1,
    count: 23,
  });
  for (const backEnd of [properties, vehicles, mainSite])
    expect((await run(backEnd.favouriteCount(clients), response)).result).toBe(23);
});

test.each([
  ['publish', ['59'], ['299']],
  ['pin', ['200', '300', '500'], ['400', '700', '1000']],
])('the packages to %s cars and properties', async (transaction_type, carPrices, propertyPrices) => {
  const request = PackagesActions.packagesRequest({ transaction_type, subcategory_id: 11 });
  const getPrices = async (backEnd: typeof vehicles) =>
    (await run(backEnd.packages(clients, request))).result.map(({ price }) => price);
  expect([await getPrices(vehicles), await getPrices(properties)]).toEqual([carPrices, propertyPrices]);
});

const images = [{ id: '9', url: 'https://media.test/9.jpg' }];
const ad = { title: 'Sofa', categoryId: 7213, categoryName: 'Items', subcategoryId: 7217, isJob: false, images };
const flat = { title: 'Flat', categoryId: 3, readyToMove: false, images };

test.each<[what: string, saga: SagaGenerator<unknown>, response: object, request: string, result: object]>([
  [
    'a new ad of the main site',
    mainSite.post(clients, ad, 7213),
    { nid: 5, publish_status: 1, link: '/5', message: 'Thanks' },
    'POST site/api/v4/create-ad title=Sofa&subcategoryId=7217&with_details=1&device_type=android&images[0][fid]=9&images[0][height]=&images[0][width]=&images[0][order]=1&is_drupal8=1',
    { nid: 5, publish_status: 1, link: '/5', message: 'Thanks' },
  ],
  [
    'an edited job',
    mainSite.post(clients, { ...ad, nid: 5, isJob: true, categoryId: 900000001 }, 900000001),
    { nid: 5, draft: true },
    'POST site/api/v4/update-job title=Sofa&subcategoryId=7217&nid=5&with_details=1&device_type=android&company_logo[fid]=9&company_logo[height]=&company_logo[width]=&company_logo[order]=1',
    { nid: 5, is_draft: true },
  ],
  [
    'an edited property',
    properties.post(clients, { ...flat, nid: 7 }, 100561),
    { adId: 7, status: 1, userId: 5 },
    `POST properties-api/properties/7 ${JSON.stringify({
      title: 'Flat',
      categoryId: 3,
      imageOrders: [{ sortOrder: 1, id: 9, uri: 'https://media.test/9.jpg' }],
      purposeId: 2,
      readyToMove: true,
    })}`,
    { nid: '7', publish_status: 1, userId: 5 },
  ],
  [
    'a new car',
    vehicles.post(clients, { title: 'Kia', categoryId: 100556, subcategoryId: 11234, carFeatures: [1] }, 100556),
    { adId: 8, status: 3 },
    `POST vehicles-api/vehicles ${JSON.stringify({ title: 'Kia', carFeatures: [1] })}`,
    { nid: 8, publish_status: 3 },
  ],
])('posting %s sends its fields without those that only the app needs', async (...args) => {
  const [, saga, response, expectedRequest, expectedResult] = args;
  expect(await run(saga, response)).toEqual({ requests: [expectedRequest], result: expectedResult });
});

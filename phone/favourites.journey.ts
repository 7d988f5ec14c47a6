import { expect, it } from 'vitest';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { makeBackend } from '../dev/backend/backend';
import { control, sentTo } from './control';
import { startPhone } from './phone';
import { Services } from './services';
import { startSignedIn } from './signedIn';

const startDate = new Date('2026-03-01T08:00:00Z');

async function openSignedIn(language?: 'ar') {
  const backend = makeBackend(startDate);
  return { backend, phone: await startSignedIn({ backend, language }), ...control(backend) };
}

it('marked ads appear among the favourites, and have a filled heart in all lists and on their pages', async () => {
  const { phone, backend, statistics } = await openSignedIn();
  await phone.press('See all Vehicles');
  await phone.press('Browse');
  await phone.press('Properties');
  const propertyTitle = /3 bedroom with sea view in Al Dafna/;
  await phone.sees(propertyTitle);
  await phone.press('Favorite');
  await phone.press(propertyTitle);
  // The pages are shown completely, with the related ads.
  await phone.resize(5000);
  await phone.sees('Related Ads');
  expect(phone.checked()).toEqual(['Favorite']);
  // On the page of this related ad, the marked ad is a related one.
  await phone.press(/West Bay, instalments/);
  await phone.sees(propertyTitle);
  expect(phone.checked()).toEqual(['Favorite']);
  await phone.press('Favorite');
  await phone.back();
  expect(phone.checked()).toEqual(['Favorite', 'Favorite']);
  await phone.back();
  await phone.press('More');
  // The number of favourites, with the two new ones.
  await phone.sees('13');
  await phone.press('Favorite');
  await phone.sees(propertyTitle);
  expect(await statistics(900491)).toEqual(['impression Favorite_Screen classified 1002 1001']);
  // The featured ads of other back ends stay as they were.
  await phone.press('Home');
  await phone.sees('Featured Vehicles');
  expect(phone.checked()).toEqual(['Home']);

  const nextPhone = await startSignedIn({ backend, services: phone.services });
  await nextPhone.press('Browse');
  await nextPhone.press('Properties');
  await nextPhone.sees(propertyTitle);
  expect(nextPhone.checked()).toEqual(['Favorite', 'Browse']);
  const search = { im_cl_category: CATEGORIES_IDS.MobileDevices, keyword: 'iPhone 13 128 GB, no scratches' };
  await nextPhone.openLink(`zel://SearchScreen/${encodeURIComponent(JSON.stringify(search))}`);
  await nextPhone.sees(/^Results/);
  expect(nextPhone.checked()).toEqual(['Favorite', 'Home']);
});

it.each([undefined, 'ar'] as const)('swiping a favourite reveals a button that deletes it: %s', async (language) => {
  const { phone, backend, fault } = await openSignedIn(language);
  const [more, favourite, seeAll, remove] = language
    ? ['المزيد', 'المفضلة', 'عرض الكل: Cars', 'حذف']
    : ['More', 'Favorite', 'See all Cars', 'Delete'];
  await phone.press(more);
  await phone.press(favourite);
  await phone.scrollTo(seeAll);
  await phone.press(seeAll);
  await fault({ match: 'POST /vehicles-api/favorite/un-mark', status: 400, body: { message: 'Closed' }, times: 1 });
  await phone.drag(/BMW X5/, { x: language ? 300 : -300 });
  await phone.press(remove);
  await phone.sees('Closed');
  await phone.press(remove);
  await phone.sees(/GMC Sierra/);
  expect(phone.texts().join()).not.toContain('BMW X5');
  expect(await sentTo(backend, '/favorite/un-mark')).toHaveProperty('adId');
  await phone.back();
  await phone.sees(/GMC Sierra/);
  expect(phone.texts().join()).not.toContain('BMW X5');
});

it('a row of favourites loads more ads after its first ones have been removed', async () => {
  const { phone, backend } = await openSignedIn();
  // Add more favourites than the row loads at first.
  const headers = { Authorization: `Bearer ${phone.services.credentials.TOKEN?.password}` };
  const { items } = await (await backend.request('/site/api/v4/search?im_cl_category=100566', { headers })).json();
  for (const { id } of items.slice(0, 12)) {
    const body = new URLSearchParams({ entity_id: String(id), action: '1' });
    await backend.request('/site/api/v4/update-favourite', { method: 'POST', body, headers });
  }
  await phone.press('More');
  await phone.press('Favorite');
  await phone.scrollTo('See all Others');
  await phone.press('See all Others');
  for (let removed = 0; removed < 10; removed += 1) await phone.press('Favorite');
  await phone.back();
  await phone.scrollTo('See all Others');
});

it('after a failed request, the favourite button works again at once', async () => {
  const { phone, backend, fault } = await openSignedIn();
  await phone.press('Browse');
  await phone.press('Items');
  await fault({ match: 'POST /site/api/v4/update-favourite', status: 500, times: 1 });
  await phone.press('Favorite');
  expect(phone.checked()).toEqual(['Browse']);
  phone.services.late['update-favourite'] = 3000;
  await phone.press('Favorite');
  // The button already shows the new state while the request is in flight, so the next press removes the favourite.
  await phone.press('Favorite');
  await phone.advance(5000);
  expect(await sentTo(backend, '/update-favourite')).toHaveProperty('action', '0');
});

it('a favourite that a visitor marks is saved after signing in', async () => {
  const backend = makeBackend(startDate);
  const phone = await startPhone({ backend });
  await phone.press('Browse');
  await phone.press('Items');
  await phone.press('Favorite');
  await phone.type('Username or Email', 'demo');
  await phone.type('Password', 'demo1234\n');
  await phone.sees('Featured Items');
  await phone.advance(1000);
  expect(await sentTo(backend, '/update-favourite')).toEqual({ entity_id: '901349', action: '1' });
  expect(phone.checked()).toEqual(['Favorite', 'Browse']);
});

it('favourites that failed to load can be reloaded, and stay visible if a later reload fails', async () => {
  const { phone, fault, mend } = await openSignedIn();
  await fault({ match: 'GET /vehicles-api/favorite/ads', status: 500 });
  await phone.press('More');
  await phone.press('Favorite');
  await phone.sees('See all Zellora Rewards');
  await phone.sees('Try again');
  await mend();
  await phone.press('Try again');
  await phone.sees('See all Properties');
  await phone.back();
  await fault({ match: 'GET /vehicles-api/favorite/ads', status: 500 });
  await phone.press('Favorite');
  await phone.sees('See all Properties');
});

/** Opens a seller's page from an ad, on a screen that is tall enough to show all of the page. */
async function openSellerPage(backend: ReturnType<typeof makeBackend>) {
  const phone = await startSignedIn({ backend, services: Services.withFirebase() });
  await phone.press('Browse');
  await phone.press('Properties');
  await phone.press(/3 bedroom with sea/);
  await phone.scrollTo('Posted By');
  await phone.press('Posted By');
  await phone.resize(5000);
  await phone.sees('See all Properties');
  return phone;
}

it('a seller can be reported, blocked and called', async () => {
  const backend = makeBackend(startDate);
  const phone = await openSellerPage(backend);
  const { events, opened } = phone.services;
  const ads = ['Nissan X-Trail S 2025', 'Watch Series 10, box and charger'];
  expect(phone.texts()).toEqual(expect.arrayContaining(['Sophie Turner', 'Member Since Sep 2023', ...ads]));
  expect(events).toContainEqual(
    expect.objectContaining({ name: 'ad_actions', actionType: 'Seller Profile', adId: '528287', userId: '1001' }),
  );
  const { sent, statistics } = control(backend);
  const impressions = await sent(/shared\/analytics$/);
  for (const ids of [
    { adId: 528287, impressions: [528199, 528144, 528001, 528056], url: 'DetailedScreen' },
    { impressions: [310491, 310239, 310974, 310897, 310862], url: 'SellerDetailScreen' },
  ])
    expect(impressions).toContainEqual(ids);
  expect(await statistics(900933)).toEqual(['impression Profile_Screen classified 1013 1001']);

  await phone.press('More options');
  await phone.press('Report User');
  // The main site's user id. On the properties back end, this seller has the id 5013.
  expect(await sentTo(backend, '/report-user')).toEqual({ user_id: '1013' });
  await phone.press('More options');
  await phone.press('Block User');
  expect(await sentTo(backend, '/block-user')).toEqual({ user_id: '1013' });
  await phone.press('Contact');
  for (const contact of ['Call Now', 'Text', 'Email', 'Read More']) await phone.press(contact);
  expect(opened).toEqual([
    'tel:+97405550112',
    expect.stringMatching(/^sms:\+97405550112/),
    'mailto:sophie.turner@example.com',
    expect.stringMatching(/guidelines\/avoidingscams$/),
  ]);
  expect(events.filter(({ name }) => name === 'seller_actions')).toEqual(
    ['Report', 'Block', 'Call', 'Sms', 'Email'].map((actionType) =>
      expect.objectContaining({ actionType, sellerId: '5013', userId: '1001' }),
    ),
  );
  expect((await statistics(528287)).slice(-3)).toEqual([
    'call SellerContact_Screen 5013 1001',
    'sms SellerContact_Screen 5013 1001',
    'email SellerContact_Screen 5013 1001',
  ]);
});

it('the page of a seller keeps its ads while the page of another seller is open above it', async () => {
  const backend = makeBackend(startDate);
  const phone = await openSellerPage(backend);
  await phone.press(/2 bedroom with sea/);
  await control(backend).fault({ match: 'GET /properties-api/properties', status: 500, times: 1 });
  await phone.onBench((bench) => {
    const sellerDetails = { name: 'Seven Palms Properties', uid: '5036', drupalUid: '1036' };
    bench.navigate('SellerDetailScreen', { sellerDetails, itemId: '1', zelNextCategory: 'properties' });
  });
  await phone.press('Try again');
  await phone.sees('Seven Palms Properties');
  await phone.sees('See all Properties');
  expect(phone.texts().join()).not.toMatch(/2 bedroom with sea/);
  await phone.back();
  await phone.back();
  await phone.sees('Sophie Turner');
  await phone.sees(/2 bedroom with sea/);
});

import { expect, it } from 'vitest';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { STATUS_ACTIONS_IDS } from '@/config/OwnerActionConstants';
import { COLORS } from '@/theme/colors';
import { makeBackend } from '../dev/backend/backend';
import { isIPhone } from './bundle';
import { control, sentTo } from './control';
import type { Phone } from './phone';
import { Services } from './services';
import { startSignedIn } from './signedIn';

/** Opens My Ads in a build with Firebase, which records the analytics events. */
async function openMyAds(backend = makeBackend()) {
  const services = Services.withFirebase();
  const phone = await startSignedIn({ backend, services });
  await phone.sees('Vehicles');
  await phone.press('My Ads');
  await phone.sees('See all Properties');
  return phone;
}

/** Scrolls to each of these labels, and presses it. */
async function press(phone: Phone, ...labels: (string | RegExp)[]) {
  for (const label of labels) {
    await phone.scrollTo(label);
    await phone.press(label);
  }
}

/** Returns the analytics events with this name, without the fields that all events have. */
const getEvents = (phone: Phone, wantedName: string) =>
  phone.services.events
    .filter(({ name }) => name === wantedName)
    .map(({ name: _name, version: _version, date: _date, ...event }: Record<string, unknown>) => event);

it('after the owner has changed the state of a car, all lists are up to date', async () => {
  const phone = await openMyAds();
  const getCarTitles = () => phone.texts().filter((text) => /Camaro|Elantra/.test(text));
  const selectFromMenu = async (...steps: string[]) => {
    await phone.press('More options');
    for (const step of steps) await phone.press(step);
  };
  await phone.scrollTo('See all Cars');
  await phone.press('See all Cars');
  await phone.sees('My Cars');
  await selectFromMenu('Refresh');
  await phone.sees('Your ad has been refreshed.');
  expect(getCarTitles()).toHaveLength(2);
  const [sold] = getCarTitles();
  await selectFromMenu('Mark as sold');
  await phone.sees('Your car is marked as sold.');
  expect(getCarTitles()).toHaveLength(1);
  await selectFromMenu('Unpublish');
  await phone.sees('Your car is not public any more.');
  await phone.sees('You don’t have any Active ads.');
  await phone.back();
  expect(getCarTitles()).toEqual([]);

  await phone.press('Archive');
  await phone.sees(sold!);
  await phone.scrollTo('See all Cars');
  await phone.press('See all Cars');
  await phone.sees('My Cars');
  await selectFromMenu('Mark as available');
  await phone.sees('Your car is for sale again.');
  await phone.sees('See all Properties');
  expect(getCarTitles()).toEqual([sold]);

  await press(phone, 'Draft', 'See all Cars', 'More options', 'Publish');
  await phone.sees('Your car is published.');
  await phone.back();
  expect(getCarTitles()).toEqual([]);
  await phone.press('Active');
  expect(getCarTitles()).toHaveLength(2);
  const actions = getEvents(phone, 'ad_actions').map(({ actionType }) => actionType);
  expect(actions).toEqual(['Refresh', 'Mark as sold', 'Unpublish', 'Mark as available', 'Publish']);
});

it('the owner promotes a property for no longer than it is published, unpublishes and deletes it', async () => {
  const backend = makeBackend();
  const phone = await openMyAds(backend);
  await press(phone, 'See all Properties', 'More options', 'Stop promoting');
  await phone.sees('Your property is not promoted any more.');
  await press(phone, 'More options', 'Promote', /2 week/);
  expect(phone.texts().filter((text) => text.endsWith('QAR'))).toEqual(['400 QAR', '700 QAR']);
  await phone.press('Make Payment');
  await phone.sees('Promote an ad: 700 QAR');
  await phone.press('Pay');
  await phone.sees('Your payment has been received.');
  await phone.sees('See all Properties');
  await phone.sees('Promoted');

  const property = {
    actionSource: 'Listing',
    userId: '5001',
    adId: '520100',
    categoryId: '100561',
    categoryName: 'Residential Properties',
    subCategoryId: '3',
    subCategoryName: '-',
  };
  expect(getEvents(phone, 'ad_actions')).toEqual([
    { actionType: 'Unpromote', ...property },
    { actionType: 'Promote', ...property },
  ]);
  expect(getEvents(phone, 'paid_to_promote')).toEqual([{ success: true, ...property }]);

  await press(phone, 'See all Properties', 'More options', 'Unpublish');
  await phone.sees('Your property is not public any more.');
  await phone.back();
  await press(phone, 'Draft', 'See all Properties', 'More options', 'Delete', 'Remove');
  await phone.sees('Your ad has been deleted.');
  expect(phone.texts().filter((text) => text.includes('QAR'))).toEqual(['21,500 QAR/Month']);
  const { asked } = control(backend);
  const { userId, adId } = property;
  expect(await asked(`/properties/${adId}/unpublish`)).toEqual([{ userId }]);
  expect(await asked('/properties/remove')).toEqual([{ userId, adsIds: adId }]);
});

it('ads of the main site are offered the packages of their category', async () => {
  const backend = makeBackend();
  const phone = await openMyAds(backend);
  await press(phone, 'See all Others');
  for (const [title, expectedRequest] of [
    ['Yamaha R6 2019, 11,000 km', { type: 'classified', category_id: '100556', subcategory_id: '103001' }],
    ['Accountant - join now', { type: 'job', category_id: '', subcategory_id: '' }],
    ['Auditor looking for a new role', { type: 'jobseeker', category_id: '', subcategory_id: '' }],
  ] as const) {
    await press(phone, title);
    await press(phone, 'More options', 'Promote', 'Month');
    expect(phone.texts().filter((text) => text.endsWith(' QAR'))).toEqual(['20 QAR', '100 QAR', '300 QAR']);
    expect(await sentTo(backend, '/packages-list')).toEqual({ transaction_type: 'pin', ...expectedRequest });
    await phone.press('Back');
    await phone.back();
  }
  await phone.back();
  await press(phone, 'Draft', 'See all Others');
  await phone.type('Search', 'Nanny\n');
  await phone.advance(1000);
  await press(phone, 'More options', 'Publish', 'Month', 'Make Payment');
  const job = { type: 'job', transaction_type: 'publish' };
  expect(await sentTo(backend, '/packages-list')).toEqual({ ...job, category_id: '', subcategory_id: '' });
  expect(await sentTo(backend, '/packages-buy')).toMatchObject(job);
  // The event is logged after the transition.
  await phone.advance(1000);
  expect(getEvents(phone, 'drop_promoted').map(({ adId }) => adId)).toEqual(['900101', '902493', '903078']);
});

it('after all loaded ads are deleted, the next ones are loaded', async () => {
  const backend = makeBackend();
  const phone = await openMyAds(backend);
  // The first page contains a single valid ad, and the next one fails to load.
  const car = {
    adId: 310302,
    year: { yearName: '2026' },
    actions: [{ id: STATUS_ACTIONS_IDS.REMOVE, name: 'Delete' }],
  };
  const body = { adsCar: [car], meta: { totalResults: 21 } };
  const match = 'GET /vehicles-api/dashboard/list';
  await control(backend).fault({ match, body, times: 1 });
  await control(backend).fault({ match, status: 503, times: 1 });
  await press(phone, 'See all Cars', 'More options', 'Delete', 'Remove');
  await phone.sees('Your ad has been deleted.');
  await phone.sees(/Hyundai Elantra/);
  await phone.back();
  expect(phone.texts().join()).not.toContain('Chevrolet Camaro');
});

it('changes from another device appear when a list is opened again or pulled down', async () => {
  const backend = makeBackend();
  const phone = await openMyAds(backend);
  const [sold, unsold] = ['Chevrolet Camaro SS 2026', 'Hyundai Elantra Smart 2023'];
  const getCarTitles = () => phone.texts().filter((text) => text === sold || text === unsold);
  await press(phone, 'See all Cars');
  await phone.back();
  const headers = { Authorization: `Bearer ${phone.services.credentials.TOKEN?.password}` };
  await backend.request('/vehicles-api/dashboard/sold?id=310302&markSold=true', { method: 'POST', headers });
  await press(phone, 'See all Cars');
  await phone.sees(unsold);
  expect(getCarTitles()).toEqual([unsold]);
  await phone.back();
  expect(getCarTitles()).toEqual([sold, unsold]);
  await phone.scroll(0);
  await phone.drag('Cars', { y: 250 });
  expect(getCarTitles()).toEqual([unsold]);
});

it.each([
  ['a user', {}, { userId: '5025' }],
  ['an agency', { companyUserId: '5025' }, { companyUserId: '5025' }],
])('the ads of %s can be searched and reloaded', async (_, company, expectedSeller) => {
  const backend = makeBackend();
  const phone = await openMyAds(backend);
  const sellerDetails = { name: 'Pearl Coast Real Estate', uid: '5025', drupalUid: '1025', ...company };
  const params = { sellerDetails, itemId: '1', zelNextCategory: 'properties' };
  await phone.onBench((bench, seller) => bench.navigate('SellerDetailScreen', seller), params);
  // Only the seller's page must be left: My Ads, below it, can be pulled down, too.
  await phone.advance(1000);
  await phone.drag('Properties', { y: 250 });
  await press(phone, 'See all Properties');
  await phone.sees("Pearl Coast Real Estate's Properties");
  await phone.type('Search', 'nuaija\n');
  await phone.drag(/Corner shop in Nuaija/, { y: 250 });
  expect(phone.texts().filter((text) => text.endsWith('QAR/Month'))).toEqual(['19,600 QAR/Month']);
  const requests = await control(backend).asked('/properties-api/properties');
  const getSearch = ({ userId, companyUserId, keywords }: (typeof requests)[number]) => ({
    userId,
    companyUserId,
    keywords,
  });
  const keywords = 'nuaija';
  expect(requests.map(getSearch)).toEqual([
    expectedSeller,
    expectedSeller,
    expectedSeller,
    { ...expectedSeller, keywords },
    { ...expectedSeller, keywords },
  ]);
  // The list of cars was loaded when the page opened, and again when it was pulled down.
  const carSellers = (await control(backend).asked('/vehicles-api/vehicles')).map(({ user }) => user);
  expect(carSellers).toEqual([sellerDetails.name, sellerDetails.name]);
  const shownProperties = await control(backend).sent(/\/shared\/analytics$/);
  expect(shownProperties.at(-1)).toEqual({ impressions: [524177], url: 'SellerDetailScreen' });
  await phone.back();
  await press(phone, 'See all Others');
  await phone.sees("Pearl Coast Real Estate's Others");
  expect(await sentTo(backend, '/profile-current-ads')).toEqual({ page: '1', user_id: '1025' });

  // The statistics distinguish the ads of the user from those of others.
  const records: { document: Record<string, string> }[] = await (await backend.request('/dev/analytics')).json();
  const getRecord = (id: string) => records.find(({ document }) => document.entity_id === id)?.document;
  const common = { entity_type: 'node', url: 'Profile_Screen', uid: '1001' };
  expect(getRecord('900322')).toMatchObject({ ...common, bundle: 'classified', entity_uid: '1001' });
  expect(getRecord('902753')).toMatchObject({ ...common, bundle: 'job', entity_uid: '1025' });
});

it('users with an unverified account can edit cars, but no ads of the main site', async () => {
  const backend = makeBackend();
  const ad = {
    id: 5,
    title: 'Green sofa',
    type: 'classified',
    actions: [{ id: STATUS_ACTIONS_IDS.EDIT, name: 'Edit' }],
  };
  const body = { items: [ad] };
  const { fault } = control(backend);
  await fault({ match: 'POST /site/api/v4/profile-current-ads', body });
  const phone = await startSignedIn({ backend, username: 'unverified' });
  await press(phone, 'My Ads', 'See all Others', 'More options', 'Edit');
  await phone.sees('You cannot edit this ad, you need an active account to edit it');
});

it.each<{ language: 'en' | 'ar'; myAds: string; tabs: string[] }>([
  { language: 'en', myAds: 'My Ads', tabs: ['Archive', 'Draft', 'Active'] },
  { language: 'ar', myAds: 'إعلاناتي', tabs: ['الأرشيف', 'المسودات', 'النشطة'] },
])('only the selected tab is highlighted: $language', async ({ language, myAds, tabs }) => {
  const phone = await startSignedIn({ language });
  await phone.press(myAds);
  for (const selectedTab of tabs) {
    await phone.press(selectedTab);
    const highlighted = phone.textsIn(COLORS.primaryOrange);
    expect(highlighted.filter((text) => tabs.includes(text))).toEqual([selectedTab]);
  }
});

it('deleting an ad needs a confirmation, and removes it from the list', async () => {
  const backend = makeBackend();
  const phone = await openMyAds(backend);
  await phone.press('Draft');
  await phone.sees('See all Cars');
  await phone.scrollTo('See all Others');
  await phone.press('See all Others');
  await phone.sees('My Others');
  const titles = phone.texts();
  await phone.press('More options');
  await phone.press('Delete');
  await phone.sees('Do you really want to remove this ad?');
  await phone.press('Cancel');
  expect(phone.texts()).toEqual(titles);
  const fault = { match: 'POST /site/api/v4/delete-ad', status: 200, body: {}, times: 1 };
  await control(backend).fault(fault);
  for (const answer of ['Something went wrong!', 'Your ad has been deleted.']) {
    await phone.press('More options');
    await phone.press('Delete');
    await phone.press('Remove');
    await phone.sees(answer);
  }
  expect(phone.texts().length).toBeLessThan(titles.length);
  const { uid } = JSON.parse(phone.services.stored['primary:auth'] ?? '').auth;
  const deletion = { name: 'ad_actions', actionType: 'Delete', userId: String(uid) };
  expect(phone.services.events).toContainEqual(expect.objectContaining(deletion));
});

it('ads that failed to load can be reloaded while the rewards service is still busy', async () => {
  const backend = makeBackend();
  const phone = await startSignedIn({ backend });
  await control(backend).fault({ match: 'GET /vehicles-api/dashboard/list', status: 503 });
  phone.services.late['/dashboard/offers'] = 15_000;
  await phone.press('My Ads');
  await phone.sees('Try again');
  await control(backend).mend();
  await phone.press('Try again');
  await phone.sees('See all Cars');
});

it('an open ad stays open when the deletion of another one finishes', async () => {
  const phone = await openMyAds();
  await phone.scrollTo('See all Cars');
  await phone.press('See all Cars');
  await phone.sees('My Cars');
  phone.services.late['dashboard/remove'] = 3000;
  await phone.press('More options');
  await phone.press('Delete');
  await phone.press('Remove');
  await phone.back();
  await phone.press('Hyundai Elantra Smart 2023');
  await phone.sees('Your ad has been deleted.');
  await phone.advance(1000);
  await phone.sees('Cars Details');
});

it('the owner can search all ads of a section, and retry a failed search or refresh', async () => {
  const backend = makeBackend();
  const phone = await openMyAds(backend);
  await phone.scrollTo('See all Cars');
  await phone.press('See all Cars');
  await phone.sees('My Cars');
  const fault = { match: 'GET /vehicles-api/dashboard/list', status: 503, times: 1 };
  await control(backend).fault(fault);
  await phone.type('Search', 'elantra\n');
  await phone.press('Try again');
  await phone.sees(/Elantra/);
  expect(phone.texts().filter((text) => text.includes('Camaro'))).toEqual([]);
  await phone.type('Search', 'sofa\n');
  await phone.sees('No results found.');
  await phone.press('Clear');
  await phone.sees(/Camaro/);

  await control(backend).fault(fault);
  await phone.drag(/Camaro/, { y: 250 });
  await phone.press('Try again');
  expect(phone.texts()).not.toContain('Try again');
  const requestedPages = (await control(backend).asked('/vehicles-api/dashboard/list')).map(({ cur_page }) => cur_page);
  expect(new Set(requestedPages)).toEqual(new Set(['1']));
});

it.each([
  ['Pay', 'Your payment has been received.', false],
  ['Let it fail', 'The payment was declined.', true],
])(
  'a draft is published after the payment, and stays a draft if that fails: %s',
  async (paymentButton, message, isDraft) => {
    const backend = makeBackend();
    const soldOut = { status: 'error', message: 'This package is sold out. Please choose another.' };
    await control(backend).fault({ match: 'POST /site/api/v4/packages-buy', body: soldOut, times: 1 });
    const phone = await openMyAds(backend);
    await phone.press('Draft');
    await phone.sees('See all Cars');
    await phone.scrollTo('See all Others');
    await phone.press('See all Others');
    await phone.sees('My Others');
    await phone.press('More options');
    await phone.press('Publish');
    await phone.press(/month/i);
    await phone.press('Make Payment');
    await phone.sees(soldOut.message);
    await phone.press(/week/i);
    await phone.press('Make Payment');
    await phone.sees('Publish an ad: 50 QAR');
    await phone.press(paymentButton);
    await phone.sees(message);
    await phone.sees('See all Properties');
    await phone.press('Draft');
    await phone.sees('See all Cars');
    await phone.scrollTo('See all Others');
    await phone.press('See all Others');
    await phone.sees('My Others');
    expect(phone.texts().filter((text) => text.endsWith('QAR'))).toHaveLength(isDraft ? 1 : 0);
    expect(getEvents(phone, 'paid_to_publish')).toMatchObject([{ success: !isDraft, adId: '901193' }]);
  },
);

const PUBLISH = ['Draft', 'See all Others', 'More options', 'Publish', /day/i];
const PUBLISH_FROM_PAGE = ['Draft', /^Sony/, 'More options', 'Publish', /day/i];
const PUBLISH_PROPERTY = ['Draft', 'See all Properties', 'More options', 'Publish', 'Pay to Publish'];
const PROMOTE = ['Chevrolet Camaro SS 2026', 'More options', 'Promote', /1 week/];
const PROMOTE_FROM_LIST = ['See all Cars', 'More options', 'Promote', /1 week/];

/** `waitsOn` is a text on the screen to which the user goes back, and `result` one that appears there or on My Ads. */
it.each([
  { steps: PUBLISH, path: 'packages-buy', waitsOn: 'Select a Package', result: 'See all Properties' },
  { steps: PUBLISH, path: 'packages-buy', waitsOn: 'My Others', result: 'My Others' },
  { steps: PUBLISH_FROM_PAGE, path: 'packages-buy', waitsOn: 'Description', result: 'See all Properties' },
  {
    steps: PUBLISH_PROPERTY,
    path: '/properties-api/pay',
    waitsOn: 'My Properties',
    result: 'You don’t have any Draft ads.',
  },
  { steps: PROMOTE, path: '/vehicles-api/pay', waitsOn: 'Cars Details', result: 'See all Properties' },
  { steps: PROMOTE_FROM_LIST, path: '/vehicles-api/pay', waitsOn: 'My Cars', result: 'Promoted' },
])(
  'a double tap starts one payment, and its success is noticed after its page was closed: $path, $waitsOn',
  async ({ steps, path, waitsOn, result }) => {
    const backend = makeBackend();
    const phone = await openMyAds(backend);
    await press(phone, ...steps);
    const { asked, pay } = control(backend);
    // Tap again while the payment page is opening.
    await phone.press('Make Payment', 40);
    await phone.press('Make Payment');
    await phone.sees('Pay');
    expect(await asked(path)).toHaveLength(1);

    // The user closes the payment page without paying, and opens it again.
    await phone.back();
    await phone.sees('Make Payment');
    await phone.press('Make Payment');
    await phone.sees('Pay');
    expect(await asked(path)).toHaveLength(2);

    // The app is offline when the page closes again, so it can only find out later that the payment was successful.
    await pay();
    await phone.connect(false);
    await phone.back();
    if (waitsOn !== 'Select a Package') await phone.back();
    await phone.sees(waitsOn);
    await phone.connect(true);
    await phone.sees('Operation performed successfully.');
    await phone.sees(result);
    // The screens below disappear when the transition ends. The published draft must not be in the list any more.
    await phone.advance(1000);
    expect(phone.texts()).not.toContain('Sony noise-cancelling headphones');
  },
);

it('a payment that completes after its page was closed is not made again', async () => {
  const backend = makeBackend();
  const phone = await openMyAds(backend);
  for (const label of [...PROMOTE, 'Make Payment']) await phone.press(label);
  await phone.sees('Pay');
  await phone.back();
  await phone.advance(1000);
  await control(backend).pay();
  await phone.press('Make Payment');
  await phone.sees('Operation performed successfully.');
  await phone.sees('Promoted');
});

it('a payment that is confirmed late does not close the current screen, and updates the ad below it', async () => {
  const backend = makeBackend();
  const phone = await openMyAds(backend);
  const { fault, pay } = control(backend);
  for (const label of [...PROMOTE, 'Make Payment']) await phone.press(label);
  await phone.sees('Pay');
  await pay();
  await phone.connect(false);
  await phone.back();
  await phone.back();
  await phone.sees('Cars Details');
  // An ad and an offer can have the same id, as each back end assigns its own.
  const { adId } = await sentTo(backend, '/vehicles-api/pay');
  await fault({ match: 'GET /rewards/offers/details', status: 200, body: { offerId: adId, title: 'Two curries' } });
  const offerParams = { id: adId, categoryId: CATEGORIES_IDS.ZelloraRewards };
  await phone.onBench((bench, params) => {
    bench.navigate('RewardsHistoryScreen');
    bench.navigate('DetailedScreen', params);
  }, offerParams);
  await phone.connect(true);
  await phone.sees('Operation performed successfully.');
  await phone.sees('Two curries');
  await phone.back();
  await phone.back();
  await phone.sees('Promoted');
});

it.each([
  [/^Family villa in Al Waab/, 'Draft', '3', 'Active'],
  [/^Chevrolet Camaro/, 'Active', '5', 'Draft'],
  // The owner can publish these without paying.
  [/^Ford Explorer/, 'Draft', '0', 'Draft'],
  [/^Hyundai Elantra/, 'Active', '0', 'Draft'],
  [/^Family villa in Al Waab/, 'Draft', '0', 'Draft'],
])('an edited ad is either in the active list or among the drafts: %s', async (title, from, state, to) => {
  const backend = makeBackend();
  const phone = await openMyAds(backend);
  await phone.press('Draft');
  await phone.sees('See all Cars');
  await phone.press(from);
  await phone.press(title);
  await phone.press('Edit Ad');
  await phone.sees('Next');
  // The back end gives the saved ad this state.
  await backend.request('/dev/next-ads', { method: 'POST', body: JSON.stringify({ states: [state] }) });
  for (const _ of ['details', 'pictures', 'seller']) await phone.press('Next');
  await phone.press('Update Ad');
  if (state === '3') {
    await phone.sees('Select a Package');
    await phone.press(/QAR/);
    await phone.press('Make Payment');
    await phone.press('Pay');
  }
  for (const tab of ['Active', 'Draft']) {
    await phone.press(tab);
    await phone.sees('See all Cars');
    expect(phone.texts().some((text) => title.test(text))).toBe(tab === to);
  }
});

it('after an edit, owners can only buy a promotion that their property needs and can use up', async () => {
  const backend = makeBackend();
  const phone = await openMyAds(backend);
  await press(phone, 'See all Properties');
  const edit = async () => {
    await backend.request('/dev/next-ads', { method: 'POST', body: JSON.stringify({ states: ['1'] }) });
    await press(phone, 'More options', 'Edit', 'Next', 'Next', 'Next', 'Update Ad');
  };
  await edit();
  await phone.sees('Congratulations! Your ad has been updated.');
  await press(phone, 'See all Properties', 'More options', 'Stop promoting');
  await phone.sees('Your property is not promoted any more.');
  await edit();
  await press(phone, 'Yes', 'Promote for 2 week');
  expect(phone.texts()).not.toContain('Promote for 1 month');
});

it('after an edit, owners are not asked to promote a property that ends soon', async () => {
  // The demo's property has then been published for 24 of 30 days.
  const backend = makeBackend(new Date(Date.now() - 19 * 24 * 60 * 60 * 1000));
  const phone = await openMyAds(backend);
  await press(phone, 'See all Properties', 'More options', 'Stop promoting');
  await phone.sees('Your property is not promoted any more.');
  await backend.request('/dev/next-ads', { method: 'POST', body: JSON.stringify({ states: ['1'] }) });
  await press(phone, 'More options', 'Edit', 'Next', 'Next', 'Next', 'Update Ad');
  await phone.sees('Congratulations! Your ad has been updated.');
});

it('the owner can promote and unpublish an ad from its page', async () => {
  const phone = await openMyAds();
  const camaro = 'Chevrolet Camaro SS 2026';
  await phone.press(camaro);
  await phone.sees('Description');
  await phone.press('More options');
  await phone.press('Promote');
  await phone.sees('Select a Package');
  await phone.back();
  await phone.press('More options');
  await phone.press('Unpublish');
  await phone.sees('Your car is not public any more.');
  await phone.sees('See all Properties');
  expect(phone.texts()).not.toContain(camaro);
  await phone.press('Draft');
  await phone.sees(camaro);
});

it('an ad edited from its page is updated there and in the list', async () => {
  const phone = await openMyAds();
  const [oldTitle, newTitle] = ['Accountant - join now', 'Accountant, part time'];
  await phone.scrollTo('See all Others');
  await phone.press('See all Others');
  await phone.press(oldTitle);
  await phone.press('Edit Ad');
  await phone.type(oldTitle, newTitle);
  await phone.press('Step 4 of 4');
  await phone.press('Update Ad');
  await phone.sees('Congratulations! Your ad has been updated.');
  await phone.sees('Edit Ad');
  await phone.sees(newTitle);
  await phone.back();
  await phone.sees(newTitle);
  expect(phone.texts()).not.toContain(oldTitle);
});

it('a property that its owner opens from My Ads has no related ads, even if they are cached', async () => {
  const phone = await openMyAds();
  const title = 'شقة فندقية في بن محمود مع خدمة التنظيف';
  await phone.press(title);
  await phone.sees('Edit Ad');
  await phone.back();
  await phone.press('Home');
  await press(phone, title);
  await phone.scrollTo('Related Ads');
  await phone.back();
  await phone.press('My Ads');
  await phone.press(title);
  await phone.scrollTo('Posted By');
  expect(phone.spoken()).not.toContain('Related Ads');
});

it('a payment page that failed offline can be reloaded and used', async () => {
  const phone = await openMyAds();
  await phone.press('Chevrolet Camaro SS 2026');
  await phone.press('More options');
  await phone.press('Promote');
  await phone.press(/1 week/);
  await phone.press('Make Payment');
  await phone.sees('Pay');
  phone.connect(false);
  await phone.press('Pay');
  await phone.sees('Try again');
  phone.connect(true);
  // On iOS, reloading opens the previous page instead of the one that failed.
  if (isIPhone) await phone.press('Pay');
  await phone.sees('Your payment has been received.');
});

it('promoting an ad enters the user into the raffle of its category', async () => {
  const backend = makeBackend();
  const toggle = [{ name: 'raffle_toggle', value: { 100556: 'https://media.test/car.jpg' } }];
  const fault = { match: 'GET /shared/config/settings', status: 200, body: toggle };
  await control(backend).fault(fault);
  const phone = await openMyAds(backend);
  await phone.scrollTo('See all Cars');
  await phone.press('See all Cars');
  await phone.sees('My Cars');
  await phone.press('More options');
  await phone.press('Promote');
  expect(phone.texts().join()).toContain(
    'Promote for 1 week,200 QAR,Promote for 2 week,300 QAR,Promote for 1 month,500 QAR',
  );
  await phone.press(/2 week/);
  const fields = { 'Full Name*': 'Noor', 'Email address*': 'noor@example.com', 'Phone Number*': '٥٥٥٠١٢٣٤' };
  await phone.scrollTo('Full Name*');
  await phone.type('Full Name*', ' ');
  await phone.sees('Please enter your name.');
  for (const [field, text] of Object.entries(fields)) {
    await phone.scrollTo(field);
    await phone.type(field, text);
  }
  await phone.type('Email address*', 'noor@example');
  await phone.sees('Please enter valid email.');
  await phone.type('Email address*', 'noor@example.com ');
  await phone.type('Phone Number*', '15501234');
  await phone.sees('Invalid Phone number');
  await phone.type('Phone Number*', '٥٥٥٠١٢٣٤');
  await phone.press('Make Payment');
  await press(phone, 'Terms and Conditions', 'I accept the', 'Make Payment');
  expect(phone.services.opened).toEqual([expect.stringMatching(/\/promotion\/raffle\/terms-and-conditions$/)]);
  await phone.press('Pay');
  await phone.sees('Your payment has been received.');
  const log: { path: string; body: string }[] = await (await backend.request('/dev/log')).json();
  const purchases = log.filter(({ path }) => path.endsWith('/pay'));
  expect(purchases.map(({ body }) => Object.fromEntries(new URLSearchParams(body)))).toEqual([
    {
      adId: expect.any(String),
      amount: '300',
      productType: '2',
      name: 'Noor',
      email: 'noor@example.com',
      phone: '+97455501234',
      vertical: '1',
    },
  ]);
});

it.each([
  ['my ads', 'GET /rewards/dashboard/offers', ['My Ads'], 'See all Zellora Rewards'],
  ['favourites', 'POST /site/api/v4/favourites', ['More', 'Favorite'], 'No data found.'],
])('an invalid response shows an error instead of an empty list: %s', async (_, match, steps, shown) => {
  const backend = makeBackend();
  const { fault, mend } = control(backend);
  const phone = await startSignedIn({ backend, username: 'merchant' });
  await fault({ match, status: 200, body: { items: 7, offers: 7 } });
  for (const step of steps) await phone.press(step);
  await phone.sees('Try again');
  await mend();
  await phone.press('Try again');
  await phone.sees(shown);
});

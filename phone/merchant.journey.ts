import { expect, it } from 'vitest';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { makeBackend } from '../dev/backend/backend';
import { control } from './control';
import { Services } from './services';
import { startSignedIn } from './signedIn';

/** Opens a merchant's list of offers. `selectFromMenu` opens the menu of the first one. */
async function openOffers(backend = makeBackend()) {
  const services = Services.withFirebase();
  const phone = await startSignedIn({ backend, services, username: 'merchant' });
  await phone.sees('Vehicles');
  await phone.press('My Ads');
  await phone.press('See all Zellora Rewards');
  await phone.sees('My Zellora Rewards');
  const selectFromMenu = async (...steps: string[]) => {
    await phone.press('More options');
    for (const step of steps) await phone.press(step);
  };
  return { phone, selectFromMenu };
}

/** Returns the titles of the merchant's published offers, in the order of the list. */
async function fetchPublishedTitles(backend: ReturnType<typeof makeBackend>): Promise<string[]> {
  const body = new URLSearchParams({ username: 'merchant', password: 'demo1234' });
  const { token } = await (await backend.request('/site/api/v4/login', { method: 'POST', body })).json();
  const headers = { Authorization: `Bearer ${token}` };
  const response = await backend.request('/rewards/dashboard/offers?status=1&perPage=100', { headers });
  return (await response.json()).offers.map(({ title }: { title: string }) => title);
}

it('the list of offers stays complete while offers are deleted and unpublished', async () => {
  const backend = makeBackend();
  const publishedTitles = await fetchPublishedTitles(backend);
  const { phone, selectFromMenu } = await openOffers(backend);
  const refusal = { status: 409, body: { message: 'A customer has just claimed this offer.' } };
  await control(backend).fault({ match: 'DELETE /rewards/offers', ...refusal, times: 1 });
  await selectFromMenu('Delete', 'Remove');
  await phone.sees(refusal.body.message);
  await selectFromMenu('Delete', 'Remove');
  await phone.sees('Ad deleted successfully');
  await selectFromMenu('Unpublish');
  await phone.sees('Your offer has been changed.');
  expect(phone.texts()).not.toContain(publishedTitles[0]);
  // These offers have moved from the second page to the first.
  await phone.scrollTo(publishedTitles[20]!);
  await phone.scrollTo(publishedTitles[21]!);
  await phone.scrollTo(publishedTitles.at(-1)!);

  // The packages must not open after the user has left the list.
  phone.services.late['check-featured'] = 3000;
  await selectFromMenu('Promote');
  await phone.back();
  await phone.sees(publishedTitles[2]!);
  const removedTitles = publishedTitles.slice(0, 2);
  expect(phone.texts().filter((text) => removedTitles.includes(text))).toEqual([]);
  await phone.press('Archive');
  await phone.advance(3000);
  await phone.press('See all Zellora Rewards');
  await phone.sees(publishedTitles[1]!);
  await selectFromMenu('Publish');
  await phone.sees('Your offer has been changed.');
  expect(phone.texts()).not.toContain(publishedTitles[1]);
  expect(phone.services.events.filter(({ name }) => name === 'ad_actions')).toMatchObject([
    { actionType: 'Delete' },
    { actionType: 'Delete' },
    { actionType: 'Unpublish' },
    { actionType: 'Publish' },
  ]);
});

it('a deleted offer does not return with a list that was still loading', async () => {
  const backend = makeBackend();
  const [firstTitle] = await fetchPublishedTitles(backend);
  const { phone, selectFromMenu } = await openOffers(backend);
  await phone.back();
  phone.services.late['dashboard/offers'] = 5000;
  await phone.press('See all Zellora Rewards');
  await selectFromMenu('Delete', 'Remove');
  await phone.sees('Ad deleted successfully');
  await phone.advance(8000);
  expect(phone.texts()).not.toContain(firstTitle);
});

it('an offer that was published again stays in a list that was still loading', async () => {
  const backend = makeBackend();
  const [firstTitle] = await fetchPublishedTitles(backend);
  const { phone, selectFromMenu } = await openOffers(backend);
  phone.services.late['dashboard/offers'] = 10_000;
  await phone.drag(firstTitle!, { y: 300 }, { ms: 100 });
  delete phone.services.late['dashboard/offers'];
  await selectFromMenu('Unpublish');
  await phone.back();
  await phone.press('Archive');
  await phone.press('See all Zellora Rewards');
  await phone.sees(firstTitle!);
  await selectFromMenu('Publish');
  await phone.back();
  await phone.press('Active');
  await phone.press('See all Zellora Rewards');
  await phone.advance(10_000);
  expect(phone.texts()).toContain(firstTitle);
});

it('a merchant can change an offer that was opened like a customer does', async () => {
  const backend = makeBackend();
  const { phone, selectFromMenu } = await openOffers(backend);
  const link = 'zel://AdDetail/70220/102977/%22rewards%22';
  await phone.openLink(link);
  await phone.sees('Offer Details');
  await selectFromMenu('Unpublish');
  await phone.sees('Your offer has been changed.');
  await phone.advance(5000);
  await selectFromMenu('Publish');
  await phone.advance(5000);
  await phone.back();
  // The page is loading again, and arrives as it was before the change.
  phone.services.late['offers/details'] = 5000;
  await phone.openLink(link);
  await selectFromMenu('Unpublish');
  await phone.advance(10_000);
  // If the menu can't be updated, the merchant still reads that the change has succeeded.
  await control(backend).fault({ match: 'GET /rewards/offers/70220', status: 500 });
  await selectFromMenu('Publish');
  await phone.advance(1000);
  await phone.sees('Your offer has been changed.');
  await phone.back();
  await phone.openLink(link);
  await phone.advance(10_000);
  await selectFromMenu('Unpublish');
});

it('a merchant whose offers are still loading does not read that he has none', async () => {
  const services = new Services();
  services.late['dashboard/offers'] = 5000;
  const phone = await startSignedIn({ services, username: 'merchant' });
  await phone.press('My Ads', 3000);
  expect(phone.texts()).not.toContain('No data found.');
  await phone.sees('See all Zellora Rewards');
});

it('a tap on My Ads loads the offers again, also after an error', async () => {
  const backend = makeBackend();
  const phone = await startSignedIn({ backend, username: 'merchant' });
  await control(backend).fault({ match: 'GET /rewards/dashboard/offers', status: 503 });
  await phone.press('My Ads');
  await phone.sees('Try again');
  await control(backend).mend();
  await phone.press('Home');
  await phone.advance(10_000);
  await phone.press('My Ads');
  await phone.sees('See all Zellora Rewards');
});

it('users without offers see no error of the rewards service when they open My Ads again', async () => {
  const backend = makeBackend();
  const phone = await startSignedIn({ backend, username: 'newcomer' });
  await phone.press('My Ads');
  await phone.sees('No data found.');
  const texts = phone.texts();
  const { length: requestCount } = await control(backend).asked('/dashboard/offers');
  await control(backend).fault({ match: 'GET /rewards/', status: 503 });
  await phone.press('Home');
  await phone.advance(10_000);
  await phone.press('My Ads');
  expect((await control(backend).asked('/dashboard/offers')).length).toBeGreaterThan(requestCount);
  expect(phone.texts()).toEqual(texts);
});

it('merchants can search their offers by title, and retry a failed search', async () => {
  const backend = makeBackend();
  const { phone } = await openOffers(backend);
  const fault = { match: 'GET /rewards/dashboard/offers', status: 503, times: 1 };
  await control(backend).fault(fault);
  await phone.type('Search', 'pizza\n');
  await phone.press('Try again');
  await phone.sees(/^Pizza/);
  expect(phone.texts().filter((text) => /^(Burger|Sushi)/.test(text))).toEqual([]);
  await phone.type('Search', '');
  await phone.sees(/^Croissants/);
  await phone.type('Search', 'unicorn\n');
  await phone.sees('No results found.');
  await phone.press('Clear');
  await phone.sees(/^Croissants/);
  const { length: requestCount } = await control(backend).asked('/dashboard/offers');
  await phone.drag(/^Croissants/, { y: 300 });
  expect(await control(backend).asked('/dashboard/offers')).toHaveLength(requestCount + 1);
  const titles = await fetchPublishedTitles(backend);
  await phone.scrollTo(titles.at(-1)!);
});

/** What the analytics events about the first offer contain. */
const firstOfferParameters = {
  ...{ actionSource: 'Listing', userId: '5113', adId: '70220' },
  ...{ categoryName: 'Zellora Rewards', subCategoryId: '201', subCategoryName: 'Food & Drink' },
};

it('a merchant can pay to feature one offer at a time', async () => {
  const backend = makeBackend();
  const { phone, selectFromMenu } = await openOffers(backend);
  const { fault, sent } = control(backend);
  // As long as another offer is featured, this one can't be.
  await fault({ match: 'GET /rewards/offers/check-featured', status: 200, body: { statusCode: 0 }, times: 1 });
  await selectFromMenu('Promote');
  await phone.sees('Offer cannot be featured');
  await phone.press('OK');

  await selectFromMenu('Promote', 'Pay to Feature', 'Make Payment');
  await phone.press('Pay');
  await phone.sees('Your payment has been received.');
  // My Ads opens, and has loaded the offer again.
  await phone.sees('See all Zellora Rewards');
  await phone.sees('Featured');
  expect(await sent(/\/pay$/)).toEqual([{ vertical: 11, adId: 70220, productType: 101 }]);
  // Now that this offer is featured, the second one can't be.
  await phone.press('See all Zellora Rewards');
  await phone.press('Croissants at lunch');
  await selectFromMenu('Promote', 'OK');
  await phone.sees('Offer Details');
  await phone.back();

  await selectFromMenu('Stop promoting');
  await phone.sees('Your offer has been changed.');
  await selectFromMenu();
  await phone.sees('Promote');
  expect(phone.services.events.filter(({ name }) => /promote|action/.test(name))).toMatchObject([
    { ...firstOfferParameters, name: 'paid_to_promote', success: true },
    { ...firstOfferParameters, name: 'ad_actions', actionType: 'Unpromote' },
  ]);
});

it('the full list and My Ads show that an offer is featured, even if the payment page was closed too early', async () => {
  const backend = makeBackend();
  const { phone, selectFromMenu } = await openOffers(backend);
  // If the user goes back before the payment page opens and tries again, the app gets the same page twice.
  phone.services.late['/shared/pay'] = 3000;
  const requestPaymentPage = async () => {
    await selectFromMenu('Promote', 'Pay to Feature');
    await phone.press('Make Payment', 100);
  };
  await requestPaymentPage();
  await phone.back();
  await requestPaymentPage();
  await phone.sees('Pay');

  // Offline, the app can't find out yet that the payment was successful.
  await control(backend).pay();
  await phone.connect(false);
  await phone.back();
  await phone.back();
  await phone.sees('My Zellora Rewards');
  await phone.connect(true);
  await phone.sees('Operation performed successfully.');
  await phone.sees('Featured');
  await phone.back();
  await phone.sees('See all Zellora Rewards');
  await phone.sees('Featured');

  await phone.press('See all Zellora Rewards');
  await selectFromMenu('Stop promoting');
  await phone.sees('Your offer has been changed.');
  // The app doesn't see the result of a payment whose page was closed.
  expect(phone.services.events.map(({ name }) => name)).not.toContain('paid_to_promote');
});

it('customers can search the offers of a merchant and save one', async () => {
  const backend = makeBackend();
  const phone = await startSignedIn({ backend });
  await phone.sees('Vehicles');
  const offerPage = { id: 70109, categoryId: CATEGORIES_IDS.ZelloraRewards };
  await phone.onBench((bench, params) => bench.navigate('DetailedScreen', params), offerPage);
  await phone.scrollTo('Corner Kitchen');
  await phone.press('Corner Kitchen');
  await phone.press('See all Zellora Rewards');
  await phone.type('Search', 'pizza\n');
  await phone.sees('Pizza for two');
  expect(phone.pictures().filter((address) => !address.includes('pizza'))).toEqual([]);
  await phone.press('Favorite');
  await phone.back();
  await phone.press('See all Zellora Rewards');
  await phone.type('Search', 'pizza\n');
  await phone.sees('Pizza for two');
  expect(phone.checked()).toEqual(['Favorite']);
  await phone.press('Favorite');
  await phone.back();
  await phone.press('See all Zellora Rewards');
  await phone.type('Search', 'pizza\n');
  await phone.sees('Pizza for two');
  expect(phone.checked()).toEqual([]);
});

it('signing out while offers are loading shows no error', async () => {
  const phone = await startSignedIn({ username: 'merchant' });
  await phone.sees('Vehicles');
  phone.services.late['dashboard/offers'] = 3000;
  await phone.press('My Ads', 100);
  await phone.press('More');
  await phone.press('Logout');
  await phone.sees('Sign In');
  expect(phone.texts().join()).not.toMatch(/went wrong/);
});

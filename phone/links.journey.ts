import { expect, it } from 'vitest';
import { CATEGORIES_IDS, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import { makeBackend } from '../dev/backend/backend';
import { isIPhone } from './bundle';
import { control } from './control';
import { type Phone, startPhone } from './phone';
import { startSignedIn } from './signedIn';

const carLink = 'zel://AdDetail/310302/5/%22vehicles%22';
const motorcycleLink = 'zel://AdDetail/900101/100556';
const phoneLink = 'zel://AdDetail/900322/7236';
const jobLink = 'zel://AdDetail/902506/900000001';

type Steps = (string | RegExp | [field: string, text: string])[];

it.each<[what: string, steps: Steps, last: string, next: string | RegExp]>([
  ['a new number', ['More', 'My Account', 'Edit', ['Phone*', '55509876']], 'Update', /^Resend OTP/],
  ['the type of a new ad', ['Create Ad', 'Items'], 'Living Room', 'Title*'],
  ['a payment', ['My Ads', 'Chevrolet Camaro SS 2026', 'More options', 'Promote', /1 week/], 'Make Payment', 'Pay'],
  [
    'the result of a payment',
    ['My Ads', 'Chevrolet Camaro SS 2026', 'More options', 'Promote', /1 week/, 'Make Payment'],
    'Pay',
    'See all Properties',
  ],
  ['a car', ['My Ads', 'Chevrolet Camaro SS 2026', 'Edit Ad', 'Step 4 of 4'], 'Update Ad', 'See all Properties'],
])(
  'an ad opened by a link stays open while %s is being processed below it',
  async (_, steps, lastStep, expectedText) => {
    const phone = await startSignedIn();
    await phone.sees('Vehicles');
    for (const step of steps) await (Array.isArray(step) ? phone.type(...step) : phone.press(step));
    // Every URL contains the empty string, so this delays all responses.
    phone.services.late[''] = 2000;
    await phone.press(lastStep, 100);
    await phone.openLink(jobLink);
    await phone.advance(15_000);
    expect(phone.texts()).toContain('Job Details');
    phone.services.late[''] = 1;
    await phone.back();
    await phone.sees(expectedText);
  },
);

/** Opens an ad by a link, and then the packages with which it can be promoted. */
async function openPackages(phone: Phone, adLink: string) {
  await phone.openLink(adLink);
  await phone.press('More options');
  await phone.press('Promote', 500);
}

/** Closes the open screens, the upper one first. Each is named by a text on it. */
async function close(phone: Phone, ...screens: string[]) {
  for (const text of screens) {
    await phone.sees(text);
    await phone.back();
  }
}

it('packages that load late are not shown for another ad, whose packages can still be bought', async () => {
  const backend = makeBackend();
  const phone = await startSignedIn({ backend });
  await phone.sees('Vehicles');
  await openPackages(phone, carLink);
  phone.services.late['packages-list'] = 5000;
  await openPackages(phone, motorcycleLink);
  await close(phone, 'Select a Package', 'Motorcycles Details');
  // Now the motorcycle's packages arrive, but those of the car are open.
  await phone.advance(5000);
  await control(backend).fault({ match: 'POST /vehicles-api/pay', status: 503, body: { message: 'Back soon.' } });
  for (const label of ['Promote for 1 week', 'Make Payment']) await phone.press(label);
  await phone.sees('Back soon.');
});

it('packages, and the name typed below them, stay as they are during a payment for another ad', async () => {
  const backend = makeBackend();
  const phone = await startSignedIn({ backend });
  await phone.sees('Vehicles');
  await openPackages(phone, phoneLink);
  await phone.type('Full Name*', 'Noor');

  await openPackages(phone, carLink);
  for (const label of ['Promote for 1 week', 'Make Payment']) await phone.press(label);
  await phone.sees('Pay');
  await control(backend).pay();
  // Offline, the app can't find out whether the car has been paid for.
  await phone.connect(false);
  await close(phone, 'Pay to Promote', 'Select a Package', 'Cars Details');
  await phone.sees('Day');
  await phone.sees('Noor');
  // The result of the payment is still shown.
  await phone.connect(true);
  await phone.sees('Operation performed successfully.');
});

it('an ad cannot be paid for again until the result of its first payment is known', async () => {
  const backend = makeBackend();
  const { fault, pay, asked } = control(backend);
  const phone = await startSignedIn({ backend });
  await phone.sees('Vehicles');
  // The packages of the car are open twice: below those of the motorcycle, which fail to load, and above them.
  await openPackages(phone, carLink);
  await phone.press('Promote for 1 week');
  await fault({ match: 'POST /site/api/v4/packages-list', status: 503, times: 1 });
  await openPackages(phone, motorcycleLink);
  await openPackages(phone, carLink);
  for (const label of ['Promote for 1 week', 'Make Payment']) await phone.press(label);
  await phone.sees('Pay');
  await pay();

  // After the payment page was closed, it takes long to find out that the payment was successful.
  phone.services.late['/vehicles/id'] = 10_000;
  await close(phone, 'Pay to Promote', 'Select a Package', 'Cars Details', 'Select a Package', 'Motorcycles Details');
  await expect(phone.press('Make Payment')).rejects.toThrow('on top');
  await phone.sees('Operation performed successfully.');
  expect(await asked('/vehicles-api/pay')).toHaveLength(1);
});

it('an ad is not paid for twice, even if another ad is paid for in between', async () => {
  const backend = makeBackend();
  const { fault, mend, pay, asked } = control(backend);
  const phone = await startSignedIn({ backend });
  await phone.sees('Vehicles');
  // The packages of the car are open twice: below those of the motorcycle, which fail to load, and above them.
  await openPackages(phone, carLink);
  await phone.press('Promote for 1 week');
  await fault({ match: 'POST /site/api/v4/packages-list', status: 503 });
  await openPackages(phone, motorcycleLink);
  await openPackages(phone, carLink);

  // The payment for the car only completes after its page was closed, so the app doesn't know about it.
  for (const label of ['Promote for 1 week', 'Make Payment']) await phone.press(label);
  await phone.sees('Pay');
  await close(phone, 'Pay to Promote', 'Select a Package', 'Cars Details');
  await phone.sees('Try again');
  await pay();

  // The user loads the motorcycle's packages, and opens and closes the payment page for one.
  await mend();
  for (const label of ['Try again', 'Day', 'Make Payment']) await phone.press(label);
  await phone.sees('Pay');
  await close(phone, 'Pay to Promote');
  await phone.advance(1000);
  await close(phone, 'Select a Package', 'Motorcycles Details');

  // Instead of paying for the car again, the app notices that the first payment was successful.
  await phone.press('Make Payment');
  await phone.sees('Operation performed successfully.');
  expect(await asked('/vehicles-api/pay')).toHaveLength(1);
});

it('a filter keeps the models of its make while a car is edited above it', async () => {
  const phone = await startSignedIn();
  await phone.sees('Vehicles');
  const searchValues = { im_cl_category: CATEGORIES_IDS.Vehicles, cl_category: [SUB_CATEGORIES_IDS.Cars] };
  const search = { screen: 'SearchScreen', params: { searchValues, openKeyboard: false } };
  await phone.onBench(({ navigate }, params) => navigate('SearchStack', params), search);
  for (const label of ['Filter', 'Make', 'Toyota', 'Done']) await phone.press(label);
  await phone.openLink(carLink);
  await phone.press('Edit Ad');
  await phone.sees('Title*');
  await phone.back();
  await phone.press('Yes');
  await phone.back();
  await phone.press('Model');
  await phone.sees('Corolla');
});

it('the keyboard never moves a web page up, even if the screen below also prevents that', async () => {
  const phone = await startSignedIn();
  await phone.sees('Vehicles');
  // The second time, the screen opens faster: its code has already been loaded.
  for (const title of ['Help', 'Terms']) {
    await phone.onBench(({ navigate }, name) => navigate('WebScreen', { title: name }), title);
    await phone.sees(title);
    await phone.advance(1000);
    expect(phone.services.avoidsKeyboard).toBe(false);
    await phone.back();
  }
  await phone.press('More');
  expect(phone.services.avoidsKeyboard).toBe(true);
});

it.each([
  ['My Ads', 'zel://MyAdsScreen/Archive', 'ArchiveAdScreen'],
  ['the rewards history', 'zel://RewardsHistory/RewardsHistoryScreen', 'RewardsHistoryScreen'],
])('a link to %s asks visitors to sign in first', async (_, link, screenName) => {
  const phone = await startPhone();
  await phone.sees('Vehicles');
  const getScreenName = () => phone.onBench(({ screen }) => screen()?.name);
  await phone.press('Browse');
  await phone.openLink(link);
  await phone.press('Skip');
  expect(await getScreenName()).toBe('BrowseCategoryScreen');
  await phone.openLink(link);
  await phone.type('Username or Email', 'demo');
  await phone.type('Password', 'demo1234\n');
  expect(await getScreenName()).toBe(screenName);
  await phone.openLink('zel://HomeScreen');
  expect(await getScreenName()).toBe('HomeScreen');
  await phone.openLink(link);
  expect(await getScreenName()).toBe(screenName);
});

it('links open a search and the categories', async () => {
  const phone = await startPhone();
  await phone.sees('Vehicles');
  await phone.openLink(`zel://SearchScreen/${encodeURIComponent('{"keyword":"sofa"}')}`);
  await phone.sees('Grey corner sofa, 3 years old');
  expect(phone.texts()).toContain('sofa');
  await phone.openLink('zel://BrowseCategoryScreen');
  await phone.sees(/^\d+ ADS$/);
});

it('links in our web pages open inside the app, and those to other sites in the browser', async () => {
  const links = '<a href="/web/faq">Questions</a> <a href="https://a.example/">Partner</a>';
  const backend = makeBackend();
  const fetch = (request: Request) =>
    request.url.endsWith('/web/help') ? new Response(links) : backend.fetch(request);
  const phone = await startPhone({ backend: { fetch } });
  await phone.sees('Vehicles');
  await phone.openLink(`zel://Website/${encodeURIComponent('"http://phone.test/web/help"')}/%22Help%22`);
  await phone.press('Partner');
  expect(phone.services.opened).toEqual(['https://a.example/']);
  await phone.press('Questions');
  await phone.sees('faq');
  // On Android, "back" returns to the previous page first.
  if (!isIPhone) {
    await phone.back();
    await phone.sees('Questions');
  }
  await phone.back();
  await phone.sees('Vehicles');
});

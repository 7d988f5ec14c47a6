import { expect, it } from 'vitest';
import { makeBackend } from '../dev/backend/backend';
import { control, sentTo } from './control';
import { CACHE_FOLDER } from './files';
import type { Phone } from './phone';
import type { Services } from './services';
import { startSignedIn } from './signedIn';
import { addPhotos, choose, chooseHomeOptions, choosePlace, fill, startForm, writeFlat, writeSofa } from './writeAd';

const RESTORED_MESSAGE = 'What you had written is here again.';
const SUB_CATEGORY_EVENTS = 103041;

it('an unfinished ad is restored after the system has ended the app', async () => {
  const backend = makeBackend();
  const firstStart = await startSignedIn({ backend });
  const { services } = firstStart;
  await writeSofa(firstStart);
  await firstStart.end();
  // The system may also clear the app's cache.
  for (const uri of services.files.keys()) if (uri.startsWith(CACHE_FOLDER)) services.files.delete(uri);

  const phone = await startSignedIn({ backend, services });
  // The form of another type is empty.
  await startForm(phone, 'Items', 'Bedroom');
  expect(phone.texts()).not.toContain(RESTORED_MESSAGE);
  await phone.back();
  await phone.press('Yes');
  await phone.press('Living Room');
  await phone.sees(RESTORED_MESSAGE);
  await phone.press('OK');
  expect(phone.texts()).toEqual(expect.arrayContaining(['Green sofa', 'Hardly used', '1,200', 'West Bay, Doha']));
  // Changing the type keeps the text and the pictures.
  await phone.press('Type*');
  await phone.press('Bedroom');
  await phone.press('Done');
  await choosePlace(phone, 'West Bay, Doha');
  await phone.press('Next');
  await phone.press('Next');
  await phone.press('Publish Ad');
  await phone.press('No');
  await phone.sees('See all Properties');
  await phone.scrollTo('Green sofa');

  // Publishing the ad has deleted the stored form and its pictures.
  await phone.press('Home');
  await startForm(phone, 'Items', 'Living Room');
  expect(phone.texts()).not.toContain(RESTORED_MESSAGE);
  expect([...services.files.keys()]).toEqual([]);
});

it('changing the type of an ad does not restore an older form of that type', async () => {
  const backend = makeBackend();
  const firstStart = await startSignedIn({ backend });
  await startForm(firstStart, 'Items', 'Bedroom');
  await fill(firstStart, { 'Title*': 'Old bed', 'Price*': '300' });
  await firstStart.end();

  const phone = await startSignedIn({ backend, services: firstStart.services });
  await startForm(phone, 'Items', 'Living Room');
  await fill(phone, { 'Title*': 'Green sofa' });
  await choose(phone, { 'Type*': 'Bedroom' });
  await phone.sees('Green sofa');
  expect(phone.texts()).not.toContain('300');
  expect(phone.texts()).not.toContain(RESTORED_MESSAGE);
});

it('selected options are kept when the type changes, but give way to an older form of that type', async () => {
  const backend = makeBackend();
  const firstStart = await startSignedIn({ backend });
  await startForm(firstStart, 'Items', 'Bedroom');
  await fill(firstStart, { 'Title*': 'Old bed' });
  await firstStart.end();

  const phone = await startSignedIn({ backend, services: firstStart.services });
  await startForm(phone, 'Items', 'Living Room');
  await choose(phone, { 'Ad Type*': 'I look for', 'Type*': 'Kitchen & Dining' });
  await phone.sees('I look for');
  await choose(phone, { 'Type*': 'Bedroom' });
  await phone.sees(RESTORED_MESSAGE);
  await phone.press('OK');
  expect(phone.texts()).toEqual(expect.arrayContaining(['Old bed', 'I offer']));
});

it.each([
  { path: ['Properties', 'Villa'], row: 'Type 2*', otherType: 'Apartment', meaning: 'Per Year' },
  { path: ['Services', 'Interior Design'], row: 'Type*', otherType: 'Events & Weddings', meaning: 'Price on Request' },
])('a price keeps its meaning when the type changes: $meaning', async ({ path, row, otherType, meaning }) => {
  const phone = await startSignedIn();
  await startForm(phone, ...path);
  await fill(phone, { 'Price*': '90,000' });
  await phone.press(meaning);
  await choose(phone, { [row]: otherType });
  await phone.sees('90,000');
  expect(phone.checked()).toContain(meaning);
});

it.each([
  { meaning: 'Per hour', otherType: 'Events & Weddings' },
  { meaning: 'Price on Request', otherType: 'Cleaning' },
])('a price is asked for again if it would lose its meaning: $meaning', async ({ meaning, otherType }) => {
  const backend = makeBackend();
  const categories = await (await backend.request('/shared/category-count')).json();
  for (const { priceType } of categories) delete priceType?.[SUB_CATEGORY_EVENTS];
  await control(backend).fault({ match: 'GET /shared/category-count', status: 200, body: categories });
  const phone = await startSignedIn({ backend });
  await startForm(phone, 'Services', 'Interior Design');
  await fill(phone, { 'Title*': 'Wall painting', 'Description*': 'Neat work', 'Price*': '150' });
  await phone.press(meaning);
  await choose(phone, { 'Type*': otherType });
  await phone.sees('Wall painting');
  expect(phone.texts()).not.toContain('150');
  await fill(phone, { 'Price*': '200' });
  await choosePlace(phone, 'West Bay, Doha');
  await phone.press('Next');
  await addPhotos(phone, 1);
  await phone.press('Publish Ad');
  const sent = await sentTo(backend, '/create-ad');
  expect(sent.price).toBe('200');
  // The type "Events & Weddings" has no units.
  expect('price_type' in sent).toBe(otherType === 'Cleaning');
});

it('a property keeps its agent when its type changes', async () => {
  const backend = makeBackend();
  const phone = await startSignedIn({ username: 'agency', backend });
  await writeFlat(phone);
  await choose(phone, { 'Agent*': 'Emma Clarke' });
  await phone.press('Step 1 of 4');
  await choose(phone, { 'Type 1*': 'Sale' });
  await choose(phone, { 'Type 1*': 'Rent', 'Type 2*': 'Villa' });
  await fill(phone, { 'Price*': '9,000' });
  await chooseHomeOptions(phone);
  await phone.press('Next');
  await phone.sees('emma.clarke@example.com');
  await phone.press('Publish Ad');
  await phone.sees(/Congratulations/);
  expect(await control(backend).sent(/-api\/properties$/)).toMatchObject([{ contactEmail: 'emma.clarke@example.com' }]);
});

it('an unfinished ad keeps its pictures while another ad is edited above it', async () => {
  const phone = await startSignedIn();
  await writeSofa(phone);
  await phone.openLink('zel://AdDetail/900322/7236');
  await phone.press('Edit Ad');
  await phone.press('Step 3 of 3');
  await phone.press('Update Ad');
  await phone.sees(/Your ad has been updated/);
  await phone.back();
  await phone.press('Publish Ad');
  await phone.press('No');
  await phone.sees('See all Properties');
  await phone.scrollTo('Green sofa');
});

it('an unfinished ad is restored after another ad was edited and My Ads opened', async () => {
  const phone = await startSignedIn();
  await writeSofa(phone);
  await phone.openLink('zel://AdDetail/310302/100556/%22vehicles%22');
  await phone.sees('Edit Ad');
  await phone.press('Edit Ad');
  await phone.press('Step 4 of 4');
  await phone.press('Update Ad');
  await phone.sees('See all Properties');
  await phone.press('Home');
  await startForm(phone, 'Items', 'Living Room');
  await phone.sees(RESTORED_MESSAGE);
});

it('a draft that is cleared but not saved keeps its content', async () => {
  const phone = await startSignedIn();
  await startForm(phone, 'Items', 'Living Room');
  await fill(phone, { 'Title*': 'Green sofa' });
  await phone.back();
  await phone.press('Save as Draft');
  await phone.sees('Your draft is saved!');
  await phone.advance(1000);
  await phone.scrollTo('Green sofa');
  await phone.press('Green sofa');
  await phone.press('Edit Ad');
  await phone.press('Clear All');
  // The default ad type is selected again. It counts as a change, so the form asks whether to discard it.
  await phone.sees('I offer');
  await phone.back();
  await phone.press('Yes');
  await phone.press('Edit Ad');
  await phone.sees('Green sofa');
  expect(phone.texts()).not.toContain(RESTORED_MESSAGE);
});

it('a form that was cleared is not restored, even if the system ends the app right away', async () => {
  const backend = makeBackend();
  const open = async (services?: Services) => {
    const phone = await startSignedIn({ backend, services });
    await startForm(phone, 'Jobs', 'Accounting & Finance');
    return phone;
  };
  const firstStart = await open();
  await fill(firstStart, { 'Job Title*': 'Book keeper' });
  await firstStart.end();
  const phone = await open(firstStart.services);
  await phone.press('OK');
  await phone.advance(1000);
  await phone.press('Clear All', 50);
  await phone.back();
  await phone.end();
  expect((await open(firstStart.services)).texts()).not.toContain(RESTORED_MESSAGE);
});

it.each<[what: string, write: (phone: Phone) => Promise<void>, seen: string]>([
  ['the price is filled in', (phone) => fill(phone, { 'Price*': '7500' }), '7,500'],
  ['the deposit is selected', (phone) => choose(phone, { Deposit: 'One month' }), 'One month'],
])('leaving a property form asks for confirmation when only %s', async (_, fillForm, expectedText) => {
  const phone = await startSignedIn();
  await startForm(phone, 'Properties', 'Apartment');
  await phone.back();
  await phone.press('Apartment');
  await fillForm(phone);
  await phone.back();
  await phone.press('No');
  await phone.sees(expectedText);
});

it('a form that became empty by a change from rent to sale closes without a question', async () => {
  const phone = await startSignedIn();
  await startForm(phone, 'Properties', 'Apartment');
  await fill(phone, { 'Price*': '7500' });
  await choose(phone, { 'Type 1*': 'Sale' });
  await phone.back();
  await phone.press('Apartment');
  await phone.sees('Rental Period*');
});

it('an ad is not posted twice if the response timed out and the app was restarted', async () => {
  const backend = makeBackend();
  const firstStart = await startSignedIn({ backend });
  const { services } = firstStart;
  await writeSofa(firstStart);
  services.late['create-ad'] = 70_000;
  await firstStart.press('Publish Ad');
  await firstStart.advance(61_000);
  await firstStart.sees('No Response From Server.');
  delete services.late['create-ad'];
  await firstStart.end();

  const phone = await startSignedIn({ backend, services });
  await startForm(phone, 'Items', 'Living Room');
  await phone.press('OK');
  await phone.press('Next');
  await phone.press('Next');
  await phone.press('Publish Ad');
  await phone.press('No');
  await phone.sees('See all Properties');
  expect(await control(backend).asked('/create-ad')).toHaveLength(1);
});

it('an unfinished ad survives the end of the session, but not a sign-out or "Discard Changes"', async () => {
  const backend = makeBackend();
  const { services } = await startSignedIn({ backend });
  const open = async (username?: string) => {
    const phone = await startSignedIn({ backend, services, username });
    await startForm(phone, 'Items', 'Living Room');
    return phone;
  };
  const fillForm = async () => {
    const phone = await open();
    expect(phone.texts()).not.toContain(RESTORED_MESSAGE);
    await fill(phone, { 'Title*': 'Green sofa' });
    return phone;
  };

  // Another user doesn't get the form.
  await (await fillForm()).end();
  expect((await open('agent')).texts()).not.toContain(RESTORED_MESSAGE);
  // "Discard Changes" in the message about the restored form.
  let phone = await open();
  await phone.press('Discard Changes');
  expect(phone.texts()).toContain('Title*');
  expect(phone.texts()).not.toContain('Green sofa');
  await phone.end();

  // "Discard Changes" when leaving the form.
  await (await fillForm()).end();
  phone = await open();
  await phone.press('OK');
  await phone.back();
  await phone.press('Discard Changes');

  // The session ends while the form is open.
  phone = await fillForm();
  await backend.request('/dev/accounts/demo', { method: 'POST', body: '{"signOut":true}' });
  await phone.back();
  await phone.press('Save as Draft');
  await phone.sees('Vehicles');
  phone = await open();
  await phone.press('OK');
  await phone.sees('Green sofa');
  await phone.end();

  // Signing out deletes the form.
  phone = await startSignedIn({ backend, services });
  await phone.sees('Vehicles');
  await phone.press('More');
  await phone.press('Logout');
  await phone.end();
  await fillForm();
});

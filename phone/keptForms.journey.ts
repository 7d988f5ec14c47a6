import { expect, it } from 'vitest';
import { makeBackend } from '../dev/backend/backend';
import { control } from './control';
import { CACHE } from './files';
import type { Services } from './services';
import { startSignedIn } from './signedIn';
import { choose, choosePlace, fill, startForm, writeSofa } from './writeAd';

type Phone = Awaited<ReturnType<typeof startSignedIn>>;

const BACK_AGAIN = 'What you had written is here again.';

it('what was written is there again after the phone has ended the app', async () => {
  const backend = makeBackend();
  const first = await startSignedIn({ backend });
  const { services } = first;
  await writeSofa(first);
  await first.end();
  for (const uri of services.files.keys()) if (uri.startsWith(CACHE)) services.files.delete(uri);

  const phone = await startSignedIn({ backend, services });
  await startForm(phone, 'Items', 'Bedroom');
  expect(phone.texts()).not.toContain(BACK_AGAIN);
  await phone.back();
  await phone.press('Yes');
  await phone.press('Living Room');
  await phone.sees(BACK_AGAIN);
  await phone.press('OK');
  expect(phone.texts()).toEqual(expect.arrayContaining(['Green sofa', 'Hardly used', '1,200', 'West Bay, Doha']));
  // Another type takes over what was typed, and the pictures.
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

  await phone.press('Home');
  await startForm(phone, 'Items', 'Living Room');
  expect(phone.texts()).not.toContain(BACK_AGAIN);
  expect([...services.files.keys()]).toEqual([]);
  expect(phone.errors).toEqual([]);
});

it('an ad that changes its type is not mixed with an older one of that type', async () => {
  const backend = makeBackend();
  const first = await startSignedIn({ backend });
  await startForm(first, 'Items', 'Bedroom');
  await fill(first, { 'Title*': 'Old bed', 'Price*': '300' });
  await first.end();

  const phone = await startSignedIn({ backend, services: first.services });
  await startForm(phone, 'Items', 'Living Room');
  await fill(phone, { 'Title*': 'Green sofa' });
  await choose(phone, { 'Type*': 'Bedroom' });
  await phone.sees('Green sofa');
  expect(phone.texts()).not.toContain('300');
  expect(phone.texts()).not.toContain(BACK_AGAIN);
  expect(phone.errors).toEqual([]);
});

it('a half-written ad waits below another one that is changed, and keeps its pictures', async () => {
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
  expect(phone.errors).toEqual([]);
});

it('a half-written ad is there again after another one was changed that leads to My Ads', async () => {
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
  await phone.sees(BACK_AGAIN);
  expect(phone.errors).toEqual([]);
});

it('a draft that is cleared and left opens again as it is', async () => {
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
  await phone.back();
  await phone.press('Edit Ad');
  await phone.sees('Green sofa');
  expect(phone.texts()).not.toContain(BACK_AGAIN);
  expect(phone.errors).toEqual([]);
});

it('a form that is cleared and left stays away, even when the phone ends the app at once', async () => {
  const backend = makeBackend();
  const open = async (services?: Services) => {
    const phone = await startSignedIn({ backend, services });
    await startForm(phone, 'Jobs', 'Accounting & Finance');
    return phone;
  };
  const first = await open();
  await fill(first, { 'Job Title*': 'Book keeper' });
  await first.end();
  const phone = await open(first.services);
  await phone.press('OK');
  await phone.advance(1000);
  await phone.press('Clear All', 50);
  await phone.back();
  await phone.end();
  expect((await open(first.services)).texts()).not.toContain(BACK_AGAIN);
  expect(phone.errors).toEqual([]);
});

it.each<[what: string, write: (phone: Phone) => Promise<void>, seen: string]>([
  ['the price is written', (phone) => fill(phone, { 'Price*': '7500' }), '7,500'],
  ['the deposit is chosen', (phone) => choose(phone, { Deposit: 'One month' }), 'One month'],
])('a home of which only %s is not left without a question', async (_, write, seen) => {
  const phone = await startSignedIn();
  await startForm(phone, 'Properties', 'Apartment');
  await phone.back();
  await phone.press('Apartment');
  await write(phone);
  await phone.back();
  await phone.press('No');
  await phone.sees(seen);
  expect(phone.errors).toEqual([]);
});

it('an ad whose answer never came is not posted again after a start', async () => {
  const backend = makeBackend();
  const first = await startSignedIn({ backend });
  const { services } = first;
  await writeSofa(first);
  services.late['create-ad'] = 70_000;
  await first.press('Publish Ad');
  await first.advance(61_000);
  await first.sees('No Response From Server.');
  delete services.late['create-ad'];
  await first.end();

  const phone = await startSignedIn({ backend, services });
  await startForm(phone, 'Items', 'Living Room');
  await phone.press('OK');
  await phone.press('Next');
  await phone.press('Next');
  await phone.press('Publish Ad');
  await phone.press('No');
  await phone.sees('See all Properties');
  expect(await control(backend).asked('/create-ad')).toHaveLength(1);
  expect(phone.errors).toEqual([]);
});

it('what was written stays when the session ends, and goes when it is given up', async () => {
  const backend = makeBackend();
  const { services } = await startSignedIn({ backend });
  const open = async (username?: string) => {
    const phone = await startSignedIn({ backend, services, username });
    await startForm(phone, 'Items', 'Living Room');
    return phone;
  };
  const write = async () => {
    const phone = await open();
    expect(phone.texts()).not.toContain(BACK_AGAIN);
    await fill(phone, { 'Title*': 'Green sofa' });
    return phone;
  };

  await (await write()).end();
  expect((await open('agent')).texts()).not.toContain(BACK_AGAIN);
  let phone = await open();
  await phone.press('Discard Changes');
  expect(phone.texts()).toContain('Title*');
  expect(phone.texts()).not.toContain('Green sofa');
  await phone.end();

  await (await write()).end();
  phone = await open();
  await phone.press('OK');
  await phone.back();
  await phone.press('Discard Changes');

  phone = await write();
  await backend.request('/dev/accounts/demo', { method: 'POST', body: '{"signOut":true}' });
  await phone.back();
  await phone.press('Save as Draft');
  await phone.sees('Vehicles');
  phone = await open();
  await phone.press('OK');
  await phone.sees('Green sofa');
  await phone.end();

  phone = await startSignedIn({ backend, services });
  await phone.sees('Vehicles');
  await phone.press('More');
  await phone.press('Logout');
  await phone.end();
  await write();
  expect(phone.errors).toEqual([]);
});

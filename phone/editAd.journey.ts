import { expect, it } from 'vitest';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { makeBackend } from '../dev/backend/backend';
import { control } from './control';
import { Services } from './services';
import { startSignedIn } from './signedIn';
import { choose, choosePlace, fill, photos, startForm, writeFlat } from './writeAd';

it('the form of an edited car contains its values, and only the changed lists are sent', async () => {
  const backend = makeBackend();
  const phone = await startSignedIn({ backend });
  await phone.sees('Vehicles');
  await phone.press('My Ads');
  await phone.scrollTo('See all Cars');
  await phone.press('See all Cars');
  await phone.sees('My Cars');
  await phone.press('More options');
  await phone.press('Edit');
  // Private sellers can't change the make, so nothing opens.
  await phone.press(/^Make/);
  await phone.type('185,000', '180000');
  // Open another ad, as a notification would, and return to the form.
  const otherAd = { id: '901336', categoryId: CATEGORIES_IDS.Items };
  await phone.onBench(({ navigate }, ad) => navigate('DetailedScreen', ad), otherAd);
  await phone.sees('Description');
  await phone.back();
  await phone.sees('180,000');
  // The form asks whether to discard the changes.
  await phone.back();
  await phone.press('No');
  await phone.press('Step 2 of 4');
  // The car has a sunroof, but no tow hitch.
  await choose(phone, { 'Car Features': ['Sunroof', 'Tow hitch'] });
  await phone.scrollTo('Remove: Engine check.pdf');
  await phone.press('Remove: Engine check.pdf');
  await phone.press('Step 3 of 4');
  await phone.press('Remove Picture, Cover Photo');
  await phone.press('Step 4 of 4');
  await phone.press('Update Ad');
  await phone.sees('Congratulations! Your ad has been updated.');
  await phone.sees('180,000 QAR');
  const [updated] = await control(backend).sent(/-api\/vehicles\/\d+$/);
  expect(updated).toMatchObject({
    price: '180000',
    addCarFeatures: ['10'],
    removeCarFeatures: [1],
    removeReports: ['310302001'],
    removeImages: [31030201],
  });
});

it('"Clear All" does not select the default fuel type for an edited car', async () => {
  const phone = await startSignedIn();
  await phone.press('My Ads');
  await phone.press('Chevrolet Camaro SS 2026');
  await phone.press('Edit Ad');
  await phone.press('Step 2 of 4');
  await phone.sees('Petrol');
  await phone.press('Clear All');
  expect(phone.texts()).not.toContain('Petrol');
});

it('the preview of a car has Arabic labels', async () => {
  const phone = await startSignedIn({ language: 'ar' });
  await phone.press('إعلاناتي');
  await phone.press('Chevrolet Camaro SS 2026');
  await phone.press('تعديل الإعلان');
  await phone.press('الخطوة 4 من 4');
  await phone.press('معاينة الإعلان');
  await phone.press('عرض المزيد');
  await phone.sees('المقاعد');
});

it('an edited ad shows its ad type even if the options load late', async () => {
  const services = new Services();
  for (const lists of ['v4/categories-v2', 'v4/filters']) services.late[lists] = 30_000;
  const phone = await startSignedIn({ services });
  await phone.sees('Vehicles');
  await phone.press('My Ads');
  await phone.scrollTo('See all Others');
  await phone.press('See all Others');
  await phone.press('More options');
  await phone.press('Edit');
  await phone.scrollTo('Ad Type*');
  expect(phone.texts()).not.toContain('I offer');
  await phone.advance(30_000);
  await phone.sees('I offer');

  await phone.press('Next');
  await phone.press('Next');
  // Another ad that opens while this one is being saved must stay open.
  services.late['update-ad'] = 2000;
  await phone.press('Update Ad', 100);
  await phone.openLink('zel://AdDetail/901336/100566');
  await phone.sees('Congratulations! Your ad has been updated.');
  await phone.advance(1000);
  expect(phone.texts()).toContain('Grey corner sofa, 3 years old');
  await phone.back();
  await phone.sees('My Others');
});

it.each([
  ['Chevrolet Camaro SS 2026', 'GET /vehicles-api/vehicles/id'],
  ['شقة فندقية في بن محمود مع خدمة التنظيف', 'GET /properties-api/dashboard'],
  ['شقة فندقية في بن محمود مع خدمة التنظيف', 'POST /properties-api/properties/precreate'],
])('if an ad cannot be edited, its form closes without asking for confirmation: %s %s', async (title, match) => {
  const backend = makeBackend();
  const phone = await startSignedIn({ backend });
  await phone.sees('Vehicles');
  await phone.press('My Ads');
  await phone.press(title);
  await phone.sees('Edit Ad');
  const fault = { match, status: 500, body: { message: 'Closed' }, times: 1 };
  await control(backend).fault(fault);
  await phone.press('Edit Ad');
  await phone.sees('Closed');
  // The form of a car opens afterwards, whatever has failed before.
  await phone.back();
  await phone.press('Chevrolet Camaro SS 2026');
  await phone.press('Edit Ad');
  await phone.sees('Next');
});

it('an edited property has the options of its type, and keeps its pictures', async () => {
  const backend = makeBackend();
  const phone = await startSignedIn({ backend });
  await phone.sees('Vehicles');
  await phone.press('My Ads');
  await phone.press('See all Properties');
  await phone.press('More options');
  await phone.press('Edit');
  await phone.sees('Short term');
  await phone.sees('Per Day');
  await phone.press('Next');
  // The property has a shared pool, but no gym.
  await choose(phone, { 'Property Features': ['Shared pool', 'Gym'] });
  for (const _ of ['pictures', 'seller']) await phone.press('Next');
  // Failed attempts must not lose the pictures.
  await phone.connect(false);
  for (const _ of ['once', 'and again']) await phone.press('Update Ad');
  await phone.connect(true);
  await phone.press('Update Ad');
  await phone.sees(/Congratulations/);
  const [updated] = await control(backend).sent(/-api\/properties\/\d+$/);
  expect(updated).toMatchObject({ addFeatures: [4], removeFeatures: [3] });
  expect(updated).not.toHaveProperty('removeImages');
});

it.each([200, 503])('a property can be edited while its page is still loading again: %i', async (status) => {
  const backend = makeBackend();
  const phone = await startSignedIn({ backend });
  await phone.press('My Ads');
  const title = 'شقة فندقية في بن محمود مع خدمة التنظيف';
  await phone.press(title);
  await phone.back();
  phone.services.late.dashboard = 4000;
  if (status !== 200) await control(backend).fault({ match: 'GET /properties-api/dashboard', status, times: 1 });
  await phone.press(title);
  delete phone.services.late.dashboard;
  await phone.press('Edit Ad');
  await phone.advance(4000);
  await phone.sees('Short term');
  // The form doesn't need the page, so it stays open if that fails.
  expect(phone.texts()).not.toContain('Are you sure you want to exit?');
});

it('a property company selects an agent for its ad', async () => {
  const backend = makeBackend();
  const phone = await startSignedIn({ username: 'agency', backend });
  await writeFlat(phone, async () => {
    await choose(phone, { Commission: 'Cash' });
    await phone.sees('Required Field');
    await phone.type('Amount', '١٥٠٠');
    await phone.press('Done');
    await phone.sees('Cash: ١,٥٠٠ QAR');
  });
  await phone.sees('Agency Demo');
  await choose(phone, { 'Agent*': 'Emma Clarke' });
  await phone.sees('emma.clarke@example.com');
  // This agent has no WhatsApp number yet.
  await choose(phone, { 'Agent*': 'Agent Demo' });
  await fill(phone, { 'WhatsApp*': '+97455501234' });
  await phone.press('Update Contact');
  await phone.press('Publish Ad');
  await phone.sees(/Congratulations/);
  const { asked, sent } = control(backend);
  const agent = { userId: 5105, contactWhatsapp: '+97455501234', contactEmail: 'agent@example.com' };
  expect(await asked('/agents/update-profile')).toEqual([{ userId: String(agent.userId) }]);
  expect(await sent(/-api\/properties$/)).toMatchObject([{ commissionValue: '1500', ...agent }]);
});

it('a property that a company edits still belongs to its agent', async () => {
  const backend = makeBackend();
  const phone = await startSignedIn({ username: 'agency', backend });
  await phone.sees('Vehicles');
  await phone.press('My Ads');
  await phone.press('See all Properties');
  await phone.press('More options');
  await phone.press('Edit');
  await phone.sees('Description*');
  for (const _ of ['details', 'pictures', 'seller']) await phone.press('Next');
  await phone.press('Update Ad');
  await phone.press('Refresh');
  await phone.sees('Your ad has been refreshed.');
  const log: { path: string; query: object; body: string }[] = await (await backend.request('/dev/log')).json();
  const refreshed = log.findLast(({ path }) => path.endsWith('/properties/refresh'))?.query;
  const updated = JSON.parse(log.findLast(({ path }) => /properties\/\d+$/.test(path))?.body ?? '');
  expect(refreshed).toMatchObject({ userId: String(updated.userId) });
  expect(updated.contactEmail).not.toBe('agency@example.com');
});

it('pictures can be sorted and drawn on, and going back discards the last changes', async () => {
  const phone = await startSignedIn();
  await startForm(phone, 'Items', 'Living Room');
  await fill(phone, { 'Title*': 'Green sofa', 'Description*': 'Hardly used', 'Price*': '1,200' });
  await choosePlace(phone, 'West Bay, Doha');
  await phone.press('Next');
  phone.services.picks = photos(3);
  // Another ad opens while the pictures are being resized.
  phone.services.preparing = 1000;
  await phone.press('Gallery');
  expect(phone.spoken()).toContain('Loading');
  await phone.openLink('zel://AdDetail/%22901336%22/%22100566%22');
  await phone.advance(5000);
  await phone.back();
  await phone.sees('3 Selected');
  const reopen = async (count: string) => {
    await phone.press('Picture, Cover Photo');
    await phone.press('Edit');
    await phone.sees(count);
    await phone.advance(500);
  };
  // The form keeps new pictures even if the user leaves the editor without "Done".
  await phone.back();
  await reopen('3 Selected');
  await phone.drag('Picture, Cover Photo', { x: 230 }, { hold: 400 });
  await phone.press('Remove Picture');
  await phone.sees('2 Selected');
  await phone.press('Draw');
  await phone.drag('Picture', { x: 100, y: 50 });
  await phone.press('Done');
  await phone.sees('2 Selected');
  const drawn = [...phone.services.files.values()].find(({ name }) => name.includes('shot'));
  // The drawing follows the 100 bytes of the original picture.
  expect(await drawn?.slice(100).text()).toMatch(/^Path /);
  await phone.press('Done');

  await reopen('2 Selected');
  await phone.press('Remove Picture');
  await phone.sees('1 Selected');
  await phone.back();
  await reopen('2 Selected');
  const opened = await phone.onBench(({ screen }) => screen()?.params);
  expect(opened).toMatchObject({ imageArray: [{ name: '2-picture.jpg' }, { name: expect.stringContaining('shot') }] });
});

/** Opens the picture viewer of a form, with three new pictures. */
async function openPictureViewer() {
  const phone = await startSignedIn();
  await phone.sees('Vehicles');
  phone.services.picks = photos(3);
  const picked = await phone.onBench((bench) => bench.mediaPicker.pickMany(500, 20));
  const params = { categoryId: CATEGORIES_IDS.Classifieds, imageArray: picked.map(({ path }) => ({ uri: path })) };
  await phone.onBench((bench, viewerParams) => {
    bench.navigate('SellStack');
    bench.navigate('SellStack', { screen: 'ImagePreviewScreen', params: viewerParams });
  }, params);
  await phone.sees('3 Selected');
  return phone;
}

it('drawings on a picture can be undone and erased', async () => {
  const phone = await openPictureViewer();
  await phone.press('Next picture');
  await phone.press('Draw');
  await phone.press('Text');
  await phone.type('Text', 'Sold');
  await phone.press('Picture');
  await phone.press('Blue');
  await phone.press('Pen');
  await phone.drag('Picture', { x: 100, y: 50 });
  await phone.press('Circle');
  for (const x of [100, -100]) await phone.drag('Picture', { x, y: 50 });
  await phone.press('Undo');
  await phone.press('Done');
  await phone.sees('3 Selected');
  const getNames = () => phone.pictures().map((address) => address.split('/').at(-1));
  // The picture on the screen, and the list of all pictures below it.
  expect(getNames()).toEqual(['4-shot.jpg', '1-picture.jpg', '4-shot.jpg', '3-picture.jpg']);
  const drawn = [...phone.services.files.values()].find(({ name }) => name === '4-shot.jpg');
  const blue = 'ff0000ff';
  // The drawing follows the 100 bytes of the original picture.
  expect((await drawn?.slice(100).text())?.split('\n')).toEqual([
    'TSpan Sold',
    expect.stringMatching(new RegExp(`^Path M250,187L.*L378,251 ${blue}$`)),
    `Ellipse 314,219,64,32 ${blue}`,
    '',
  ]);

  await phone.press('Draw');
  for (const tool of ['Pen', 'Circle']) {
    await phone.press(tool);
    await phone.drag('Picture', { x: 100, y: 50 });
  }
  await phone.press('Text');
  await phone.type('Text', 'Sold');
  await phone.press('Picture');
  // All of them start at the same place.
  await phone.press('Eraser');
  await phone.press('Picture');
  await phone.press('Done');
  // Without a drawing, the picture stays the same.
  await phone.sees('3 Selected');
  expect(getNames()[0]).toBe('4-shot.jpg');
});

it('the pictures of a form can be sorted with a screen reader, and removed', async () => {
  const phone = await openPictureViewer();
  const getNames = () =>
    phone
      .pictures()
      .map((address) => address.split('/').at(-1)?.[0])
      .join('');
  // The first one is the picture on the screen.
  expect(getNames()).toBe('1123');
  await phone.act('Picture, Cover Photo', 'back');
  expect(getNames()).toBe('1213');
  await phone.press('Next picture');
  expect(getNames()).toBe('3213');
  await phone.press('Remove Picture, Cover Photo');
  expect(getNames()).toBe('313');
  await phone.press('Previous picture');
  expect(getNames()).toBe('113');
  await phone.press('Picture');
  expect(getNames()).toBe('313');
  await phone.press('Remove Picture');
  expect(getNames()).toBe('11');
  await phone.press('Remove Picture, Cover Photo');
  await phone.sees('No Image exist');
});

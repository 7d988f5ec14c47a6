import { expect, it } from 'vitest';
import { startSignedIn } from './signedIn';

const photos = (count: number) =>
  Array.from({ length: count }, (_, at) => new File([new Uint8Array(100)], `${at}.jpg`, { type: 'image/jpeg' }));

type Phone = Awaited<ReturnType<typeof startSignedIn>>;

async function startForm(phone: Phone, ...path: string[]) {
  await phone.sees('Vehicles');
  await phone.press('Create Ad');
  await phone.sees('Choose Type');
  for (const name of path) await phone.press(name);
  await phone.sees('Next');
}

async function fill(phone: Phone, texts: Record<string, string>) {
  for (const [field, text] of Object.entries(texts)) {
    await phone.scrollTo(field);
    await phone.type(field, text);
  }
}

async function choose(phone: Phone, choices: Record<string, string>) {
  for (const [row, option] of Object.entries(choices)) {
    await phone.scrollTo(row);
    await phone.press(row);
    await phone.press(option);
    await phone.press('Done');
  }
}

it('a car is written page by page, and stands among the ads of its seller', async () => {
  const phone = await startSignedIn();
  await startForm(phone, 'Vehicles', 'Cars');
  await phone.press(/^Model/);
  await phone.sees('Please choose Make');
  await fill(phone, { 'Title*': 'Corolla 2020', 'Description*': 'One owner', 'Price*': '٤٥٠٠٠' });
  await choose(phone, { 'Make*': 'Toyota', 'Model*': 'Corolla', 'Trim*': 'GLI', 'Year*': '2020' });
  await fill(phone, { 'Mileage*': '60000' });
  await phone.press('Next');
  await choose(phone, { 'Insurance Type*': 'Comprehensive' });
  await phone.press('Next');

  await phone.press('Next');
  await phone.sees('You need to upload at least 4 images');
  phone.services.picks = photos(4);
  await phone.press('Gallery');
  await phone.press('Done');
  await phone.press('Next');

  await choose(phone, { 'Location*': 'West Bay, Doha' });
  await fill(phone, { 'WhatsApp*': '+97455501234' });
  await phone.press('Publish Ad');
  await phone.sees('Toyota Corolla GLI 2020');
  expect(phone.errors).toEqual([]);
});

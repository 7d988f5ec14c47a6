import { expect, it } from 'vitest';
import { startSignedIn } from './signedIn';
import { choose, fill, photos, startForm } from './writeAd';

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
  await phone.press('Preview Ad');
  await phone.sees('Toyota Corolla GLI 2020');
  await phone.back();
  await phone.press('Publish Ad');
  await phone.sees('Toyota Corolla GLI 2020');
  expect(phone.errors).toEqual([]);
});

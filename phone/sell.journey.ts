import { expect, it } from 'vitest';
import { makeBackend } from '../dev/backend/backend';
import { startSignedIn } from './signedIn';

const photo = (name: string) => new File([new Uint8Array(100)], name, { type: 'image/jpeg' });

it('a car', async () => {
  const backend = makeBackend();
  const phone = await startSignedIn({ backend });
  const choose = async (row: string | RegExp, option: string) => {
    await phone.scrollTo(row);
    await phone.press(row);
    await phone.press(option);
    await phone.press('Done');
  };
  await phone.sees('Vehicles');
  await phone.press('Create Ad');
  await phone.sees('Choose Type');
  await phone.press('Vehicles');
  await phone.press('Cars');
  await phone.type('Title*', 'Corolla 2020');
  await phone.type('Description*', 'One owner');
  await phone.type('Price*', '٤٥٠٠٠');
  await choose(/^Make/, 'Toyota');
  await choose(/^Model/, 'Corolla');
  await choose(/^Trim/, 'GLI');
  await choose(/^Year/, '2020');
  await phone.scrollTo('Mileage*');
  await phone.type('Mileage*', '60000');
  await phone.press('Next');
  console.log(phone.texts(), phone.errors);
  await phone.scrollTo(/^Insurance Type/);
  await phone.press(/^Insurance Type/);
  console.log(phone.texts(), phone.errors);
  await phone.press('Comprehensive');
  await phone.press('Done');
  await phone.press('Next');
  console.log(phone.texts(), phone.errors);
  phone.services.picks = ['a', 'b', 'c', 'd', 'e'].map((name) => photo(`${name}.jpg`));
  await phone.press('Gallery');
  console.log(phone.texts(), phone.errors);
  await phone.press('Done');
  console.log(phone.texts(), phone.errors);
  await phone.press('Next');
  console.log(phone.texts(), phone.errors);
  await phone.press('Publish Ad');
  console.log(phone.texts(), phone.errors);
});

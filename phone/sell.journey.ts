import { it } from 'vitest';
import { startSignedIn } from './signedIn';

it('a car', async () => {
  const phone = await startSignedIn();
  await phone.sees('Vehicles');
  await phone.press('Create Ad');
  await phone.sees('Choose Type');
  await phone.press('Vehicles');
  console.log(phone.texts());
  await phone.press('Cars');
  console.log(phone.texts(), phone.errors);
  await phone.press('Next');
  console.log(phone.texts(), phone.errors);
  await phone.press(/^Make/);
  console.log(phone.texts(), phone.errors);
});

import { expect, it } from 'vitest';
import { startPhone } from './phone';

it('a long list draws the rows that are near, and stays with them when others come first', async () => {
  const phone = await startPhone({ page: 'List' });
  await phone.scrollTo('Row 150');
  const seen = Array.from({ length: 11 }, (_, index) => `Row ${145 + index}`);
  expect(phone.texts()).toEqual(['EARLIER', ...seen]);
  await phone.press('EARLIER');
  expect(phone.texts()).toEqual(['EARLIER', ...seen]);
  await phone.scrollTo('Row -10');
  expect(phone.errors).toEqual([]);
});

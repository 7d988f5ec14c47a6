import { expect, it } from 'vitest';
import { makeBackend } from '../dev/backend/backend';
import { isIPhone } from './bundle';
import { control } from './control';
import { startPhone } from './phone';
import { Services } from './services';

async function open(language?: 'ar') {
  const backend = makeBackend(new Date('2026-03-01T08:00:00Z'));
  return { phone: await startPhone({ backend, language }), ...control(backend) };
}

it('the home screen suggests a recent search, and repeats it', async () => {
  const { phone, asked } = await open();
  await phone.type('Search', 'Toyota (new\n');
  await phone.sees(/Results/);
  await phone.back();
  expect(phone.texts()).not.toContain('Recent Searches');
  await phone.type('Search', 'boat');
  expect(phone.texts()).not.toContain('Recent Searches');
  await phone.type('Search', '(NEW');
  await phone.sees('Recent Searches');
  if (!isIPhone) {
    await phone.back();
    expect(phone.texts()).not.toContain('Recent Searches');
    await phone.press('Zellora');
    await phone.type('Search', '(NEW');
  }
  await phone.press('Toyota (new');
  await phone.sees(/Results/);
  expect((await asked('/vehicles')).map(({ keyword }) => keyword)).toEqual(['Toyota (new', 'Toyota (new']);
  await phone.back();
  await phone.type('Search', 'toy');
  await phone.sees('Recent Searches');
  await phone.press('Clear');
  expect(phone.texts()).not.toContain('Recent Searches');
});

it('selecting another category starts a new search without the old text', async () => {
  const { phone, asked } = await open();
  await phone.type('Search', 'toyota\n');
  await phone.sees(/Results/);
  await phone.onBench((bench) => bench.navigate('SearchStack', { screen: 'CategoryScreen' }));
  await phone.press('Services');
  await phone.sees(/Results/);
  const last = (await asked('/search')).at(-1);
  expect(last).toMatchObject({ im_cl_category: '100576' });
  expect(last).not.toHaveProperty('keyword');
});

it('a long search history opens as quickly as a short one', async () => {
  const services = new Services();
  const history = Array.from({ length: 1000 }, (_, index) => ({ key: `sofa ${index}`, categoryId: 100566 }));
  Object.assign(services.stored, { reducerVersion: '1.0', 'primary:searchHistory': JSON.stringify({ history }) });
  const phone = await startPhone({ services });
  await phone.sees('Vehicles');
  // Wait until the home screen is complete.
  await phone.advance(3000);
  const countCreatedViews = () => phone.work.drawings.reduce((sum, count) => sum + count, 0);
  const countBefore = countCreatedViews();
  await phone.press('Search');
  await phone.sees('sofa 1');
  expect(countCreatedViews() - countBefore).toBeLessThan(1000);
});

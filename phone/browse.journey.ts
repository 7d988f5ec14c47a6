import { expect, it } from 'vitest';
import { makeBackend } from '../dev/backend/backend';
import { control } from './control';
import { startPhone } from './phone';

/** Opens the list of categories. */
async function browse(language: 'en' | 'ar' = 'en') {
  const backend = makeBackend(new Date('2026-03-01T08:00:00Z'));
  const phone = await startPhone({ backend, language });
  await phone.press(language === 'ar' ? 'تصفّح' : 'Browse');
  return { phone, ...control(backend) };
}

it.each([
  { language: 'en', path: ['Properties', 'Rent', 'Villa'], results: 'Results' },
  { language: 'ar', path: ['عقارات', 'إيجار', 'فيلا'], results: 'النتائج' },
] as const)(
  'the category levels lead to search results, and back again one by one: $language',
  async ({ language, path, results }) => {
    const { phone, asked } = await browse(language);
    const [category, purpose, type] = path;
    await phone.press(category);
    await phone.press(purpose);
    await phone.press(type);
    await phone.sees(new RegExp(results));
    expect((await asked('/properties')).at(-1)).toMatchObject({ category: '1', propertyTypeIds: '2' });
    await phone.back();
    await phone.sees(type);
    await phone.back();
    await phone.sees(purpose);
    await phone.back();
    await phone.sees(category);
    expect(phone.errors).toEqual([]);
  },
);

it('a showroom is found by its name, and opens its ads', async () => {
  const { phone, asked } = await browse();
  await phone.press('Vehicles');
  await phone.scrollTo('Car Showrooms');
  await phone.press('Car Showrooms');
  await phone.sees('Falcon Cars Centre');
  await phone.type('Search', 'dunes\n');
  await phone.sees('Dunes Motors');
  expect(phone.texts()).not.toContain('Falcon Cars Centre');
  await phone.press('Dunes Motors');
  await phone.sees(/Results/);
  expect((await asked('/vehicles')).at(-1)).toMatchObject({ user: 'Dunes Motors' });
  await phone.back();
  await phone.sees('Dunes Motors');
  expect(phone.errors).toEqual([]);
});

it('a job role lists its jobs, and "All Jobs" lists those of every role', async () => {
  const { phone, asked } = await browse();
  await phone.scrollTo('Jobs');
  await phone.press('Jobs');
  await phone.press('All Jobs');
  await phone.sees(/Results/);
  expect((await asked('/search-jobs')).at(-1)).not.toHaveProperty('role');
  await phone.back();
  await phone.press('Banking');
  await phone.sees(/Results/);
  expect((await asked('/search-jobs')).at(-1)).toHaveProperty('role');
  expect(phone.errors).toEqual([]);
});

it('a category level that failed to load can be reloaded, and still opens if its featured ads fail', async () => {
  const { phone, fault, mend } = await browse();
  await fault({ match: 'POST /site/api/v4/featured-ads', status: 500 });
  await phone.press('Items');
  await phone.sees('Bedroom');
  expect(phone.texts()).not.toContain('Featured Items');
  await phone.back();

  await fault({ match: 'GET /shared/category-count', status: 500 });
  await phone.press('Services');
  await phone.sees('Try again');
  await mend();
  await phone.press('Try again');
  await phone.sees('Cleaning');
  expect(phone.errors).toEqual([]);
});

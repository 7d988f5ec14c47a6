import { expect, it } from 'vitest';
import { makeBackend } from '../dev/backend/backend';
import type { Category } from '../dev/backend/categoryTree';
import { control, sentTo } from './control';
import { startPhone } from './phone';

/** Opens the list of categories. */
async function browse(language: 'en' | 'ar' = 'en') {
  const backend = makeBackend(new Date('2026-03-01T08:00:00Z'));
  const phone = await startPhone({ backend, language });
  await phone.press(language === 'ar' ? 'تصفّح' : 'Browse');
  return { phone, backend, ...control(backend) };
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
  },
);

it('a showroom is found by its name, and opens its ads', async () => {
  const { phone, asked, fault, mend } = await browse();
  await phone.press('Vehicles');
  await phone.scrollTo('Car Showrooms');
  await fault({ match: 'POST /site/api/v4/showrooms', status: 500 });
  await phone.press('Car Showrooms');
  await phone.sees('Try again');
  await mend();
  await phone.press('Try again');
  await phone.sees('Falcon Cars Centre');
  await phone.type('Search', 'dunes\n');
  await phone.sees('Dunes Motors');
  expect(phone.texts()).not.toContain('Falcon Cars Centre');
  await phone.press('Dunes Motors');
  await phone.sees(/Results/);
  expect((await asked('/vehicles')).at(-1)).toMatchObject({ user: 'Dunes Motors' });
  for (const label of ['Filter', 'Clear All', 'Apply']) await phone.press(label);
  await phone.sees(/Results [1-9]/);

  phone.services.schemes.push('whatsapp');
  for (const contact of ['Call Now', 'WhatsApp', 'Email']) await phone.press(contact);
  expect(phone.services.opened).toEqual([
    'tel:+97405550125',
    expect.stringMatching(/^whatsapp:.*phone=\+97405550125.*showrooms%2Fdunes.motors$/),
    'mailto:dunes.motors@example.com',
  ]);
  await phone.press('View on Map');
  expect(phone.texts().join(' | ')).toContain(
    'Ain Khaled | 56 | Zone Number | 330 | Street Number | 26 | Building Number',
  );
  await phone.back();
  await phone.back();
  await phone.press('Clear');
  await phone.sees('Falcon Cars Centre');

  // The showrooms that were found last aren't shown when the list is opened again.
  await phone.type('Search', 'dunes\n');
  await phone.back();
  phone.services.late['/showrooms'] = 3000;
  await phone.press('Car Showrooms');
  expect(phone.texts()).not.toContain('Dunes Motors');
  await phone.sees('Falcon Cars Centre');
});

it('the categories can be reloaded, after an error and at any time', async () => {
  const backend = makeBackend();
  const { asked, fault, mend } = control(backend);
  await fault({ match: 'GET /shared/category-count', status: 500 });
  const phone = await startPhone({ backend });
  await phone.sees('See all Vehicles');
  await phone.press('Browse');
  await phone.advance(3000);
  await phone.sees('Try again');
  await mend();
  await phone.press('Try again');
  const requestCount = (await asked('/category-count')).length;
  await phone.drag('Services', { y: 200 });
  expect(await asked('/category-count')).toHaveLength(requestCount + 1);
  await phone.sees('Services');
});

it('each category shows its promoted ads and the number of ads in its sub-categories', async () => {
  const { phone, backend, asked } = await browse();
  const promoted = { promoted: '1', number_of_ads: '20' };
  const levels: [path: string[], picture: string, promotedAds: string[], requestPath: string, request: object][] = [
    [
      ['Vehicles'],
      'pickup-grey',
      ['Featured Vehicles', 'Brand new | GMC Sierra Elevation 2026 | 229,500 QAR | 4'],
      '/vehicles-api/vehicles',
      { priceMin: '200000', sort_by: 'createdDate_desc', per_page: '20' },
    ],
    [
      ['Properties', 'Rent'],
      'tower',
      ['Featured Properties', 'Featured | شقة راقية بغرفة نوم في نجمة مع شرفة | 6,450 QAR/Month | 5'],
      '/properties-api/properties',
      { per_page: '20', isFeatured: 'true', category: '1', propertyTypeIds: ['1', '2', '3', '4'] },
    ],
    [
      ['Items'],
      'armchair-blue',
      ['Featured Items', 'Promoted | Two armchairs with side table | 650 QAR | 3'],
      '/featured-ads',
      { ...promoted, category: '100566', top_category: '100566' },
    ],
    [
      ['Mobile Phones & Tablets'],
      // The raffle that the settings of the server announce for this category.
      'banner',
      ['Featured Mobile Phones & Tablets'],
      '/featured-ads',
      { ...promoted, category: '7236', top_category: '7236' },
    ],
    [
      ['Jobs'],
      'logo-camel',
      ['Promoted Jobs', 'Promoted | Delivery Rider - join now | Part time'],
      '/featured-jobs',
      { ...promoted, category: '900000001' },
    ],
    [
      ['Job Seekers'],
      'face-man',
      ['Promoted Job Seekers', 'Promoted | Swimming Coach looking for a new role | Part time'],
      '/featured-jobseekers',
      { promoted: '1', number_of_jobseekers: '20', category: '900000002' },
    ],
  ];
  const topCategories: Category[] = await (await backend.request('/shared/category-count')).json();
  const getSubCategories = (path: string[]) =>
    path.reduce(
      (categories, name) => categories.find((category) => category.name === name)!.subCategories,
      topCategories,
    );
  for (const [path, picture, promotedAds, requestPath, request] of levels) {
    for (const name of path) {
      await phone.scrollTo(name);
      await phone.press(name);
    }
    await phone.sees(/^(Featured|Promoted) ./);
    expect(phone.pictures()).toContainEqual(expect.stringContaining(picture));
    const counts = getSubCategories(path).map(({ name, count }) => `${name} | ${count}`);
    const texts = phone.texts().join(' | ');
    for (const expectedText of [...promotedAds, counts.slice(0, 2).join(' | ')]) expect(texts).toContain(expectedText);
    const isPost = requestPath.startsWith('/featured');
    expect(isPost ? await sentTo(backend, requestPath) : (await asked(requestPath)).at(-1)).toEqual(request);
    for (const _ of path) await phone.back();
  }
});

it('on the page of vehicles, other vehicles than cars can be searched as well', async () => {
  const { phone, asked } = await browse();
  await phone.press('Vehicles');
  await phone.press('Category: Cars');
  await phone.press('Other Vehicles');
  await phone.type('Search', 'yamaha\n');
  await phone.sees(/Results [1-9]/);
  expect((await asked('/search')).at(-1)).toMatchObject({ im_cl_category: '100556', keyword: 'yamaha' });
  await phone.back();
  await phone.press('Category: Other Vehicles');
  expect(phone.texts()).not.toContain('Items');
});

it('offers can be searched in a category, and listed by sub-category', async () => {
  const { phone, asked } = await browse();
  await phone.scrollTo('Zellora Rewards');
  await phone.press('Zellora Rewards');
  await phone.press('Food & Drink');
  await phone.press('Search');
  await phone.type('Search', 'burger\n');
  await phone.sees(/Results [1-9]/);
  await phone.back();
  await phone.press('Cafés');
  await phone.sees(/Results [1-9]/);
  const firstPage = { categoryIds: '201', perPage: '20', curPage: '1' };
  expect((await asked('/rewards/offers')).filter(({ perPage }) => perPage)).toEqual([
    // The id of a category stands for all its sub-categories.
    { ...firstPage, subCategoryIds: '201', search: 'burger' },
    { ...firstPage, subCategoryIds: '212' },
  ]);
});

it('a job role lists its jobs, and "All Jobs" lists those of every role', async () => {
  const { phone, asked } = await browse();
  await phone.scrollTo('Jobs');
  await phone.press('Jobs');
  await phone.press('All Jobs');
  await phone.sees(/Results/);
  expect((await asked('/search-jobs')).at(-1)).not.toHaveProperty('role');
  // Only administrators can sort jobs.
  expect(phone.spoken()).not.toContain('SORT BY');
  await phone.back();
  await phone.press('Banking');
  await phone.sees(/Results/);
  expect((await asked('/search-jobs')).at(-1)).toHaveProperty('role');
});

it('a category level that failed to load can be reloaded, and still opens if its featured ads fail', async () => {
  const { phone, asked, fault, mend } = await browse();
  await fault({ match: 'POST /site/api/v4/featured-ads', status: 500 });
  await phone.press('Items');
  await phone.sees('Bedroom');
  expect(phone.texts()).not.toContain('Featured Items');
  await mend();
  await phone.drag('Bedroom', { y: 200 });
  await phone.sees('Featured Items');
  await phone.back();

  await fault({ match: 'GET /shared/category-count', status: 500 });
  await phone.press('Services');
  await phone.sees('Try again');
  // The error stays on the screen until the user reacts.
  await phone.advance(2000);
  await mend();
  await phone.press('Try again');
  await phone.sees('Cleaning');
  await phone.back();

  // The numbers of ads may have changed since then, so a level reloads when it is opened again.
  const requestCount = (await asked('/category-count')).length;
  await phone.press('Services');
  expect(await asked('/category-count')).toHaveLength(requestCount + 1);
});

it('a category that is opened again before it has loaded shows no error', async () => {
  const { phone } = await browse();
  phone.services.late['category-count'] = 3000;
  await phone.press('Vehicles');
  await phone.back();
  await phone.press('Vehicles', 1000);
  expect(phone.texts()).not.toContain('Something went wrong!');
  await phone.sees('Motorcycles');
});

import { describe, expect, it } from 'vitest';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import {
  PROPERTIES_CATEGORIES_SALE,
  PROPERTIES_PROPERTY_TYPE,
  PROPERTIES_PURPOSE,
  ZELNP_PROPERTIES_IDS,
} from '@/config/PropertiesConstants';
import { makeBackend } from './backend';
import type { Category } from './categoryTree';
import type { Car } from './data/cars';
import { demoAccount } from './data/people';
import { makeMarket } from './market';
import { readPicture } from './pictures/files';
import { listPictureNames } from './pictures/listPictureNames';

const start = new Date('2026-03-01T08:00:00Z');

function createClient() {
  const backend = makeBackend(start);
  const call = async (path: string, init: RequestInit = {}) => {
    const response = await backend.request(path, init);
    const text = await response.text();
    return { status: response.status, body: text.startsWith('{') || text.startsWith('[') ? JSON.parse(text) : text };
  };
  const post = (path: string, fields: Record<string, string>, headers = {}) =>
    call(path, { method: 'POST', body: new URLSearchParams(fields), headers });
  const signIn = async () => {
    const { body } = await post('/site/api/v4/login', {
      username: demoAccount.username,
      password: demoAccount.password,
    });
    return { authorization: `Bearer ${body.token}` };
  };
  return { backend, call, post, signIn };
}

it('creates the same data for the same day, and has a file for each picture in it', () => {
  const market = makeMarket(start);
  expect(JSON.stringify(market)).toBe(
    JSON.stringify(makeMarket(new Date('2026-03-01T20:00:00Z'))).replace('T20:00', 'T08:00'),
  );
  const missing = listPictureNames(market).filter((name) => !readPicture(name));
  expect(missing).toEqual([]);
});

it('serves the home screen, options and filters that the app loads at start', async () => {
  const { call } = createClient();
  const [home, counts, options, filters, cars] = await Promise.all(
    [
      '/shared/featured-ads',
      '/shared/category-count',
      '/site/api/v4/categories-v2',
      '/site/api/v4/filters',
      '/vehicles-api/filters',
    ].map((path) => call(path)),
  );
  const sections = home!.body.categories.map(({ id }: { id: number }) => id);
  expect(counts!.body.map(({ id }: { id: number }) => id)).toEqual(sections);
  for (const row of ['featured', '100556', '100561', '7236', '102977']) expect(home!.body.items[row]).toHaveLength(10);
  const next = await call('/shared/featured-ads?categoryId=100556&curPage=2');
  const getCarIds = (response: typeof next) => response.body.items['100556'].map(({ adId }: Car) => adId);
  expect(getCarIds(home!)).not.toContain(getCarIds(next)[0]);
  expect(Object.assign({}, ...Object.values(options!.body.options)).nationality.length).toBeGreaterThan(5);
  expect(Object.keys(filters!.body.filters_order)).toContain('7236');
  expect(cars!.body.years.find(({ name }: { name: string }) => name === '2025').id).toBe(52);
});

it.each([
  ['/vehicles-api/vehicles?per_page=20&sort_by=price_asc&cur_page=', 'adsCar', 'price'],
  ['/properties-api/properties?category=1&category=3&per_page=20&sort_by=price_asc&cur_page=', 'ads', 'price'],
  ['/site/api/v4/search?im_cl_category=7236&pricesort=lowToHighPrice&page=', 'items', 'price'],
  ['/site/api/v4/search-jobs?page=', 'items', ''],
])('returns all pages of %s, sorted and without duplicates', async (path, list, sortedBy) => {
  const { call } = createClient();
  const ads: Record<string, number>[] = [];
  let pages = 0;
  let isLastPage = false;
  while (!isLastPage) {
    pages += 1;
    if (pages > 21) throw new Error('The list does not end');
    const { body } = await call(`${path}${pages}`);
    ads.push(...body[list]);
    isLastPage = body[list].length === 0;
  }
  expect(pages).toBeGreaterThan(2);
  expect(new Set(ads.map(({ id, adId }) => id ?? adId)).size).toBe(ads.length);
  const values = ads.map((ad) => ad[sortedBy] ?? 0);
  expect(values).toEqual([...values].sort((a, b) => a - b));
});

it('filters cars by make, price, year and condition', async () => {
  const { call } = createClient();
  const { body } = await call(
    '/vehicles-api/vehicles?vehicleMakes=Toyota&vehicleMakes=Nissan&priceMax=150000&yearMin=2016&isBrandNew=false&per_page=100',
  );
  expect(body.adsCar.length).toBeGreaterThan(3);
  for (const car of body.adsCar as Car[]) {
    expect(['Toyota', 'Nissan']).toContain(car.vehicleMake.makeName);
    expect(car.price).toBeLessThanOrEqual(150000);
    expect(Number(car.year.yearName)).toBeGreaterThanOrEqual(2016);
    expect(car.isBrandNew).toBe(false);
  }
});

it('finds ads in English and in Arabic, also if letters and digits are typed in another way', async () => {
  const { call } = createClient();
  const search = async (address: string, text: string) => (await call(address + encodeURIComponent(text))).body;
  const cars = await search('/vehicles-api/vehicles?keyword=', 'toyota');
  expect(cars.adsCar.length).toBeGreaterThan(0);
  expect(await search('/vehicles-api/vehicles?keyword=', 'تويوتا')).toEqual(cars);
  const flats = await search('/properties-api/properties?keywords=', 'شقة 2');
  expect(flats.ads.length).toBeGreaterThan(0);
  expect(await search('/properties-api/properties?keywords=', 'شقه ٢')).toEqual(flats);
});

it('has a category for each property type that the app can post', async () => {
  const { call } = createClient();
  const { body: topCategories } = await call('/shared/category-count');
  const getIdsWithoutChildren = (categories: Category[]): number[] =>
    categories.flatMap(({ id, subCategories }) =>
      subCategories.length > 0 ? getIdsWithoutChildren(subCategories) : [id],
    );
  const internationalTypes =
    PROPERTIES_PROPERTY_TYPE[PROPERTIES_PURPOSE.SALE][PROPERTIES_CATEGORIES_SALE.INTERNATIONAL];
  const typesByCategory = Object.values(PROPERTIES_PROPERTY_TYPE).flatMap((categories) => Object.values(categories));
  const types = typesByCategory
    .flatMap((typesOfCategory) => Object.values(typesOfCategory))
    .filter((type) => type !== internationalTypes.COMMERCIAL_SPACE);
  const propertyCategories = topCategories.filter(({ id }: Category) => ZELNP_PROPERTIES_IDS.includes(id));
  expect(getIdsWithoutChildren(propertyCategories).sort()).toEqual(types.sort());
});

it('finds as many ads in a category as its count says', async () => {
  const { call } = createClient();
  const { body: topCategories } = await call('/shared/category-count');
  const searches = {
    [CATEGORIES_IDS.Items]: 'site/api/v4/search',
    [CATEGORIES_IDS.Jobs]: 'site/api/v4/search-jobs',
  };
  for (const [top, search] of Object.entries(searches))
    for (const { id, count } of topCategories.find((category: Category) => category.id === Number(top)).subCategories) {
      expect(count).toBeGreaterThan(0);
      expect((await call(`/${search}?im_cl_category=${top}&cl_category=${id}`)).body.count).toBe(count);
    }

  // Id 3 is both a category (sale) and a property type (for rent). The category has to win.
  const sale = await call(`/shared/category-count?categoryId=${CATEGORIES_IDS.Properties}&subCategoryId=3`);
  for (const { id, count } of sale.body)
    expect((await call(`/properties-api/properties?category=3&propertyTypeIds=${id}`)).body.meta.totalResults).toBe(
      count,
    );
  expect(sale.body.length).toBeGreaterThan(1);
});

it('responds in the language of the request', async () => {
  const { call, post, signIn } = createClient();
  const arabic = await call('/properties-api/filters/locations', { headers: { language: 'ar' } });
  const english = await call('/properties-api/filters/locations');
  expect([arabic.body[0].name, english.body[0].name]).toEqual(['اللؤلؤة', 'The Pearl']);

  const ownAd = makeMarket(start).items.find(
    (ad) => ad.user_id === demoAccount.uid && ad.internal.listName === 'active',
  );
  const headers = { ...(await signIn()), language: 'ar' };
  const sold = await post('/site/api/v4/ad-actions', { nid: String(ownAd?.id), action: 'Mark as sold' }, headers);
  expect(sold.body).toEqual({ status: true, message: 'تم وضع علامة «مباع» على إعلانك.' });
});

describe('sign-in', () => {
  it('saves favourites for signed-in users, and rejects everyone else with a message', async () => {
    const { call, post, signIn } = createClient();
    const wrongPassword = await post('/site/api/v4/login', { username: demoAccount.username, password: 'guess' });
    expect(wrongPassword).toEqual({ status: 403, body: { message: expect.any(String) } });
    expect((await post('/vehicles-api/favorite/mark', { adId: '310001' })).status).toBe(401);

    const headers = await signIn();
    expect((await post('/vehicles-api/favorite/mark', { adId: '310001' }, headers)).status).toBe(201);
    expect((await post('/vehicles-api/favorite/mark', { adId: '1' }, headers)).status).toBe(404);
    expect((await call('/vehicles-api/favorite?adIds=310001&adIds=310008', { headers })).body).toEqual([
      { adId: 310001 },
    ]);
    expect((await call('/vehicles-api/vehicles/id?id=310001', { headers })).body.isFavorite).toBe(true);
    expect((await call('/vehicles-api/vehicles/id?id=310001')).body.isFavorite).toBe(false);
  });

  it('rejects a forged token', async () => {
    const { call, signIn } = createClient();
    const { authorization } = await signIn();
    const forged = authorization.replace(`Bearer ${demoAccount.uid}`, `Bearer ${demoAccount.uid + 1}`);
    expect((await call('/shared/config/settings', { headers: { authorization: forged } })).status).toBe(401);
    expect((await call('/shared/config/settings', { headers: { authorization: '' } })).status).toBe(200);
  });
});

describe('accounts', () => {
  const fields = { username: 'Amal', password: 'secret1', email: 'amal@example.com', phone: '+97455501234' };

  it('can be registered, verified, edited and closed', async () => {
    const { backend, post } = createClient();
    const site = (path: string, fields: Record<string, string> = {}, token = '') =>
      post(`/site/api/v4/${path}`, fields, { authorization: token && `Bearer ${token}` });
    expect((await site('register', { ...fields, username: 'Taken' })).status).toBe(422);
    const { token, user } = (await site('register', fields)).body;
    expect(user).toMatchObject({ name: 'Amal', phone: '+97455501234', user_verified: 'No' });

    const code = { user_id: user.uid, isVerifying: 'false' };
    expect((await site('sms-verification', { ...code, code: '1' }, token)).status).toBe(422);
    expect((await site('sms-verification', { ...code, code: '1234' }, token)).status).toBe(200);

    const body = new FormData();
    // The start of a PNG file, with its width and height.
    const png = new DataView(new ArrayBuffer(33));
    png.setUint32(0, 0x89504e47);
    png.setUint32(16, 800);
    png.setUint32(20, 600);
    body.append('files[field_picture_und_0]', new File([png], 'me.png', { type: 'image/png' }));
    const upload = await backend.request('/site/api/v4/upload-profile-picture', { method: 'POST', body });
    const { fid, ...size } = await upload.json();
    expect(size).toEqual({ width: 800, height: 600 });
    const updated = await site('update-profile', { picture_fid: fid, password: 'secret2', nationality: '190' }, token);
    expect(updated.body.user).toMatchObject({ user_verified: 'Yes', nationality_name: 'Zimbabwean' });
    expect((await backend.request(updated.body.user.picture)).headers.get('content-type')).toBe('image/png');

    const signIn = (password: string) => site('login', { username: 'amal@example.com', password });
    expect([(await signIn('secret1')).status, (await signIn('secret2')).status]).toEqual([403, 200]);
    expect((await site('update-profile', { phone: '55509876' }, token)).body.user.user_verified).toBe('No');
    expect((await site('close-account', {}, token)).status).toBe(200);
    expect([(await site('update-profile', {}, token)).status, (await signIn('secret2')).status]).toEqual([401, 403]);
  });

  it('can be signed out and get short-lived tokens through /dev/accounts', async () => {
    const { call, signIn } = createClient();
    const headers = await signIn();
    const settings = { signOut: true, tokenDays: 3 };
    await call('/dev/accounts/demo', { method: 'POST', body: JSON.stringify(settings) });
    for (const path of ['/shared/config/settings', '/vehicles-api/filters', '/rewards/offers'])
      expect((await call(path, { headers })).status).toBe(401);
    const [, expiry] = (await signIn()).authorization.split('.');
    expect(Number(expiry) - Date.now() / 1000).toBeCloseTo(3 * 24 * 60 * 60, -2);
  });
});

it('stores new ads and drafts without data of other ads', async () => {
  const { call, post, signIn } = createClient();
  const headers = await signIn();
  const postAndReadAd = async (kind: string, fields: Record<string, string>, page: string) => {
    const { body } = await post(`/site/api/v4/create-${kind}`, { title: 'New', ...fields }, headers);
    return (await post(`/site/api/v4/detail-${page}`, { id: body.nid, entity_id: body.nid }, headers)).body.item;
  };
  const draft = await postAndReadAd('ad', { subcategoryId: '103161', is_draft: '1' }, 'drafts');
  expect(draft).toMatchObject({ title: 'New', body: '', location: '', location_id: 0 });
  await postAndReadAd('jobseeker', { subcategoryId: '115636', is_draft: '1' }, 'drafts');
  const { body: drafts } = await post('/site/api/v4/profile-unpublished-ads', {}, headers);
  expect(drafts.items[0]).toMatchObject({ title: 'New', position: '', employment_type: '', years_of_experience: '' });
  const service = { subcategoryId: '103026', price: '45', price_type: '2' };
  expect(await postAndReadAd('ad', service, 'ads')).toMatchObject({ price: 45, price_measure: 'QAR / hour' });
  const links = { application_url: 'https://books.qa/apply', company_url: 'https://books.qa' };
  const choices = { salary_range: '4', 'employment_type[0]': '1', 'employment_type[1]': '2' };
  const job = await postAndReadAd('job', { subcategoryId: '116001', ...links, ...choices }, 'job');
  expect(job).toMatchObject(links);
  const { body: results } = await call('/site/api/v4/search-jobs?role=116001&salary_range=4&emp_type=2&keyword=new');
  expect(results.items).toMatchObject([{ id: job.id }]);
});

it('accepts uploads only at signed URLs, and serves them under the paths of the media host', async () => {
  const { backend, call, signIn } = createClient();
  const path = 'my-car-17/17-front.jpg';
  const signed = await call(`/vehicles-api/vehicles/generateSignedURL?fileType=1&path=${path}`, {
    headers: await signIn(),
  });
  const [{ signedUrl }] = signed.body;
  const upload = (address: string) =>
    backend.request(address, { method: 'PUT', body: 'picture', headers: { 'x-ms-blob-type': 'BlockBlob' } });
  expect((await upload(signedUrl.replace('front', 'other'))).status).toBe(403);
  expect((await upload(signedUrl)).status).toBe(201);
  for (const mediaPath of [
    'qa%2Fmy-car-17%2Fthumbnail%2F17-front_440x330.webp?cache_t=1',
    'dev%2Fmy-car-17%2F17-front.webp',
  ]) {
    const response = await backend.request(`/media/vehicles/ad-images-output/${mediaPath}`);
    expect([response.status, response.headers.get('content-type'), await response.text()]).toEqual([
      200,
      'image/jpeg',
      'picture',
    ]);
  }
});

it('injects a fault the given number of times, and logs requests without secrets', async () => {
  const { call, post } = createClient();
  const fault = { match: 'POST /site/api/v4/login', status: 503, body: { message: 'Closed' }, times: 1 };
  await call('/dev/faults', { method: 'POST', body: JSON.stringify(fault) });
  const fields = { username: demoAccount.username, password: demoAccount.password };
  expect(await post('/site/api/v4/login', fields)).toEqual({ status: 503, body: { message: 'Closed' } });
  expect((await post('/site/api/v4/login', fields)).status).toBe(200);
  const { body: log } = await call('/dev/log');
  expect(log.map(({ status }: { status: number }) => status)).toEqual([503, 200]);
  expect(JSON.stringify(log)).not.toContain(demoAccount.password);
});

it('stores analytics in each format that the app may send', async () => {
  const { call } = createClient();
  const header = { index: { _index: 'analytics-dev-2026-02-03', _type: 'view', _id: 'U7ETYPEnodeEID900101' } };
  const document = { entity_id: '900101', entity_uid: '1001', bundle: 'classified', uid: '7' };
  const entry = [header, document];
  const formFields = [
    ...Object.entries(header.index).map(([name, value]) => [`body[0][index][${name}]`, value]),
    ...Object.entries(document).map(([name, value]) => [`body[1][${name}]`, value]),
    ['token', 't'],
  ];
  const type = { 'content-type': 'application/x-www-form-urlencoded' };
  const bodies = [
    JSON.stringify({ body: entry, token: 't' }),
    new URLSearchParams({ body: JSON.stringify(entry), token: 't' }).toString(),
    new URLSearchParams(formFields).toString(),
  ];
  for (const body of bodies) await call('/analytics/index.php', { method: 'POST', body, headers: type });
  const { body } = await call('/dev/analytics');
  expect(body).toEqual(bodies.map(() => ({ header, document })));
});

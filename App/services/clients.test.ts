import { beforeEach, expect, test, vi } from 'vitest';
import type { Operation } from './endpoints';
import { createHttp } from './http';
import { createAPI } from './MainClient';
import { createPropertiesApi } from './PropertiesClient';
import { anything } from './records/readers';
import { createZelNVApi } from './VehiclesClient';

const site = createAPI('https://site.test/api/v4/');
const cars = createZelNVApi('https://cars.test/');
const homes = createPropertiesApi('https://homes.test');

const FORM = 'application/x-www-form-urlencoded';
const JSON_TYPE = 'application/json';

const fetched = vi.fn<typeof fetch>();
vi.stubGlobal('fetch', fetched);
beforeEach(() => {
  fetched.mockReset();
  fetched.mockImplementation(async () => new Response('{}'));
});

function lastRequest() {
  const [address, { method, headers, body } = {}] = fetched.mock.lastCall ?? [];
  return { request: `${method} ${address}`, headers: new Headers(headers), body };
}

const cases: [name: string, operation: Operation, params: object, request: string, body?: string, type?: string][] = [
  ['login', site.login, { username: 'a b' }, 'POST https://site.test/api/v4/login', 'username=a%20b', FORM],
  ['getFilters', site.getFilters, { page: 2 }, 'GET https://site.test/api/v4/filters'],
  ['refreshToken', site.refreshToken, { a: 1 }, 'POST https://site.test/api/v4/refresh-token'],
  [
    'getCarPremiumAds',
    cars.getCarPremiumAds,
    { per_page: 20, sort_by: 'price_asc' },
    'GET https://cars.test/vehicles?priceMin=200000&per_page=20&sort_by=price_asc',
  ],
  ['getCarCounts', cars.getCarCounts, { per_page: 9 }, 'GET https://cars.test/vehicles?per_page=0'],
  ['checkFavoriteCars', cars.checkFavoriteCars, { adIds: [5, 7] }, 'GET https://cars.test/favorite?adIds=5&adIds=7'],
  [
    'updateCarAd',
    cars.updateCarAd,
    { nid: '4/2?', title: 'T', trimId: null },
    'POST https://cars.test/vehicles/4%2F2%3F',
    '{"title":"T","trimId":null}',
    JSON_TYPE,
  ],
  [
    'refreshCarAd',
    cars.refreshCarAd,
    { adId: 4 },
    'POST https://cars.test/dashboard/refresh?adId=4',
    undefined,
    JSON_TYPE,
  ],
  [
    'unPublishBasicUserPropertiesAd',
    homes.unPublishBasicUserPropertiesAd,
    new URLSearchParams('id=7&userId=3'),
    'POST https://homes.test/properties/7/unpublish?userId=3',
    undefined,
    JSON_TYPE,
  ],
  [
    'updatePropertiesAgentProfile',
    homes.updatePropertiesAgentProfile,
    { userId: 3, contactMobile: '+974' },
    'PATCH https://homes.test/agents/update-profile?userId=3',
    '{"contactMobile":"+974"}',
    JSON_TYPE,
  ],
];

test.each(cases)('%s', async (_, operation, params, request, body, type = FORM) => {
  await operation(params);
  expect(lastRequest()).toMatchObject({ request, body });
  expect(lastRequest().headers.get('Content-Type')).toBe(type);
});

test('the token goes with every request to our own back ends, and with no other', async () => {
  for (const client of [site, cars]) client.setHeader('Authorization', 'Bearer T');
  const authorization = async (sent: Promise<unknown>) => {
    await sent;
    return lastRequest().headers.get('Authorization');
  };
  expect(await authorization(site.login())).toBe('Bearer T');
  expect(
    await authorization(site.elasticSearch({ body: [{ index: { _id: 'U1' } }, { uid: '1' }], token: 'k' })),
  ).toBeNull();
  expect(lastRequest().body).toBe('body%5B0%5D%5Bindex%5D%5B_id%5D=U1&body%5B1%5D%5Buid%5D=1&token=k');

  const upload = { endpoint: 'https://storage.test/p?sig=1', uri: 'data:,picture', type: 'image/jpeg' };
  expect(await authorization(cars.zelNextUploadImage(upload))).toBeNull();
  expect(lastRequest()).toMatchObject({ request: 'PUT https://storage.test/p?sig=1' });
  expect(lastRequest().headers.get('x-ms-blob-type')).toBe('BlockBlob');
  expect(await authorization(cars.getCarSearch())).toBe('Bearer T');
});

test('a form with a file leaves its content type to the platform, for that request alone', async () => {
  await site.uploadingAdImage({ 'files[a]': { uri: 'data:,picture', name: 'p.jpg', type: 'image/jpeg' }, order: 1 });
  const { headers, body } = lastRequest();
  expect(headers.has('Content-Type')).toBe(false);
  expect(body instanceof FormData && [...body.keys()]).toEqual(['files[a]', 'order']);
  await site.login({});
  expect(lastRequest().headers.get('Content-Type')).toBe(FORM);
});

test('a silent server is given up, and a file that is gone fails its own upload', async () => {
  fetched.mockImplementation(
    (_, init) =>
      new Promise((_, reject) => init?.signal?.addEventListener('abort', () => reject(new Error('aborted')))),
  );
  const http = createHttp({ baseURL: 'https://site.test', headers: {}, lists: 'indexed', timeout: 5 });
  expect(await http.request({ method: 'GET', path: 'search' }, anything)).toMatchObject({
    ok: false,
    problem: 'TIMEOUT_ERROR',
  });

  fetched.mockRejectedValue(new Error('revoked'));
  expect(await cars.zelNextUploadImage({ endpoint: 'https://storage.test/p', uri: 'blob:1' })).toMatchObject({
    ok: false,
  });
  expect(fetched).toHaveBeenLastCalledWith('blob:1');
  expect(await cars.zelNextUploadImage({ endpoint: '', uri: 'blob:1' })).toEqual({ ok: false });
});

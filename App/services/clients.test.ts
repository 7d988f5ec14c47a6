import { CANCEL } from 'redux-saga';
import { beforeEach, expect, test, vi } from 'vitest';
import { crashReports } from '@/platform/crashReports.web';
import type { ApiOperation } from './endpoints';
import { createHttpClient } from './http';
import { createAPI } from './MainClient';
import { createPropertiesApi } from './PropertiesClient';
import { unknown } from './records/schema';
import { createZelNVApi } from './VehiclesClient';

const mainClient = createAPI('https://site.test/api/v4/');
const vehiclesClient = createZelNVApi('https://cars.test/');
const propertiesClient = createPropertiesApi('https://homes.test');

const FORM = 'application/x-www-form-urlencoded';
const JSON_TYPE = 'application/json';

const fetchMock = vi.fn<typeof fetch>();
vi.stubGlobal('fetch', fetchMock);
beforeEach(() => {
  fetchMock.mockReset();
  fetchMock.mockImplementation(async () => new Response('{}'));
});

function lastRequest() {
  const [address, { method, headers, body } = {}] = fetchMock.mock.lastCall ?? [];
  return { request: `${method} ${address}`, headers: new Headers(headers), body };
}

const cases: [name: string, operation: ApiOperation, params: object, request: string, body?: string, type?: string][] =
  [
    ['login', mainClient.login, { username: 'a b' }, 'POST https://site.test/api/v4/login', 'username=a%20b', FORM],
    ['getFilters', mainClient.getFilters, { page: 2 }, 'GET https://site.test/api/v4/filters'],
    ['refreshToken', mainClient.refreshToken, { a: 1 }, 'POST https://site.test/api/v4/refresh-token'],
    [
      'getCarPremiumAds',
      vehiclesClient.getCarPremiumAds,
      { per_page: 20, sort_by: 'price_asc' },
      'GET https://cars.test/vehicles?priceMin=200000&per_page=20&sort_by=price_asc',
    ],
    ['getCarCounts', vehiclesClient.getCarCounts, { per_page: 9 }, 'GET https://cars.test/vehicles?per_page=0'],
    [
      'checkFavoriteCars',
      vehiclesClient.checkFavoriteCars,
      { adIds: [5, 7] },
      'GET https://cars.test/favorite?adIds=5&adIds=7',
    ],
    [
      'updateCarAd',
      vehiclesClient.updateCarAd,
      { nid: '4/2?', title: 'T', trimId: null },
      'POST https://cars.test/vehicles/4%2F2%3F',
      '{"title":"T","trimId":null}',
      JSON_TYPE,
    ],
    [
      'refreshCarAd',
      vehiclesClient.refreshCarAd,
      { adId: 4 },
      'POST https://cars.test/dashboard/refresh?adId=4',
      undefined,
      JSON_TYPE,
    ],
    [
      'unPublishBasicUserPropertiesAd',
      propertiesClient.unPublishBasicUserPropertiesAd,
      new URLSearchParams('id=7&userId=3'),
      'POST https://homes.test/properties/7/unpublish?userId=3',
      undefined,
      JSON_TYPE,
    ],
    [
      'updatePropertiesAgentProfile',
      propertiesClient.updatePropertiesAgentProfile,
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

test('all requests name the platform, and only the newer back ends need the header "Platform"', async () => {
  const common = { accept: JSON_TYPE, os: expect.stringMatching(/^\w+\/./), 'cache-control': 'no-cache' };
  await mainClient.getFilters({});
  expect(Object.fromEntries(lastRequest().headers)).toEqual({ ...common, 'content-type': FORM });
  for (const search of [vehiclesClient.getCarSearch, propertiesClient.getPropertiesSearch]) {
    await search({});
    expect(Object.fromEntries(lastRequest().headers)).toEqual({ ...common, 'content-type': FORM, platform: 'MOBILE' });
  }
});

test('the token is only sent to our own back ends', async () => {
  mainClient.setHeader('Authorization', 'Bearer T');
  vehiclesClient.setHeaders({ Authorization: 'Bearer T' });
  const getAuthorization = async (request: Promise<unknown>) => {
    await request;
    return lastRequest().headers.get('Authorization');
  };
  expect(await getAuthorization(mainClient.login())).toBe('Bearer T');
  expect(
    await getAuthorization(mainClient.elasticSearch({ body: [{ index: { _id: 'U1' } }, { uid: '1' }], token: 'k' })),
  ).toBeNull();
  expect(lastRequest().body).toBe('body%5B0%5D%5Bindex%5D%5B_id%5D=U1&body%5B1%5D%5Buid%5D=1&token=k');

  const upload = { endpoint: 'https://storage.test/p?sig=1', uri: 'data:,picture', type: 'image/jpeg' };
  expect(await getAuthorization(vehiclesClient.zelNextUploadImage(upload))).toBeNull();
  expect(lastRequest()).toMatchObject({ request: 'PUT https://storage.test/p?sig=1' });
  expect(lastRequest().headers.get('x-ms-blob-type')).toBe('BlockBlob');
  expect(lastRequest().headers.get('Content-Type')).toBe('image/jpeg');
  expect(await getAuthorization(vehiclesClient.getCarSearch())).toBe('Bearer T');
});

test('the platform sets the content type of a form with a file', async () => {
  await mainClient.uploadingAdImage({
    'files[a]': { uri: 'data:,picture', name: 'p.jpg', type: 'image/jpeg' },
    order: 1,
  });
  const { request, headers, body } = lastRequest();
  expect(request).toBe('POST https://site.test/api/v4/upload-ad-image');
  expect(headers.has('Content-Type')).toBe(false);
  expect(body instanceof FormData && [...body.keys()]).toEqual(['files[a]', 'order']);
  await mainClient.login({});
  expect(lastRequest().headers.get('Content-Type')).toBe(FORM);
});

test('crash reports name each field that a back end has changed, but only once', async () => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const mockBody = (body: unknown) => fetchMock.mockImplementation(async () => new Response(JSON.stringify(body)));
  const car = { adId: 5, price: 900, vehicleMake: { makeId: 3, makeName: 'Kia' } };
  const carWithNewId = { ...car, adId: '7f3a-11' };
  const carWithNewPrice = { ...car, price: { amount: 700 } };
  const carWithNewNames = { ...carWithNewPrice, vehicleMake: { makeId: 3, makeName: { en: 'Kia' } } };
  const carWithNewDate = { ...car, updatedAt: 1_767_225_600_000 };
  mockBody({ adsCar: [car, carWithNewId, carWithNewPrice, carWithNewNames, { price: 600 }, carWithNewDate] });
  // Only the cars without a valid id are left out.
  expect(await vehiclesClient.getCarSearch()).toMatchObject({
    data: { adsCar: [car, { adId: 5 }, { adId: 5 }, { updatedAt: '1767225600000' }] },
  });
  // Only what is new is reported.
  mockBody({ adsCar: [{ ...carWithNewPrice, publishDate: '1767225600' }] });
  await vehiclesClient.getCarSearch({ keyword: 'Kia' });
  mockBody(carWithNewId);
  expect(await vehiclesClient.getCarDetail({ id: 5 })).toMatchObject({ ok: true, data: null });
  mockBody({ adId: { id: 5 } });
  await propertiesClient.updatePropertiesAd({ nid: '7f3a-11' });
  // The list of ads has a new name.
  mockBody({ properties: [{ adId: 5 }], meta: { totalResults: 1 } });
  expect(await propertiesClient.getPropertiesSearch()).toMatchObject({ data: { ads: [] } });
  // "color" is the name of a field. The other key may be personal data, so the report doesn't contain it.
  mockBody({ color: [{ id: 3, name: { en: 'Red' } }], 'Noor Demo': [{ id: 'x' }] });
  await vehiclesClient.getCarFilterOptions();
  expect(crashReports.reports.map(String)).toEqual([
    'CustomError: Invalid fields in GET https://cars.test/vehicles: adsCar[].adId, adsCar[].price, adsCar[].vehicleMake.makeName, adsCar[].updatedAt',
    'CustomError: Invalid fields in GET https://cars.test/vehicles: adsCar[].publishDate',
    'CustomError: Invalid fields in GET https://cars.test/vehicles/id: adId',
    'CustomError: Invalid fields in POST https://homes.test/properties/{id}: adId',
    'CustomError: Invalid fields in GET https://homes.test/properties: ads',
    'CustomError: Invalid fields in GET https://cars.test/filters: color[].name, *[].name',
  ]);
});

test('only uploads are aborted if their saga is cancelled', () => {
  const upload = vehiclesClient.zelNextUploadImage({ endpoint: 'https://storage.test/p', uri: 'data:,picture' });
  expect([CANCEL in upload, CANCEL in mainClient.createAd({})]).toEqual([true, false]);
});

test('a request times out, and the upload of a missing file fails', async () => {
  fetchMock.mockImplementation(
    (_, init) =>
      new Promise((_, reject) => init?.signal?.addEventListener('abort', () => reject(new Error('aborted')))),
  );
  const http = createHttpClient({ baseURL: 'https://site.test', headers: {}, arrayEncoding: 'indexed', timeout: 5 });
  expect(await http.request({ method: 'GET', path: 'search' }, unknown)).toMatchObject({
    ok: false,
    problem: 'TIMEOUT_ERROR',
  });

  fetchMock.mockRejectedValue(new Error('revoked'));
  expect(await vehiclesClient.zelNextUploadImage({ endpoint: 'https://storage.test/p', uri: 'blob:1' })).toMatchObject({
    ok: false,
  });
  expect(fetchMock).toHaveBeenLastCalledWith('blob:1');
  expect(await vehiclesClient.zelNextUploadImage({ endpoint: '', uri: 'blob:1' })).toEqual({ ok: false });
});

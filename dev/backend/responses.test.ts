import { expect, it, vi } from 'vitest';
import { createEndpointBuilders } from '@/services/endpoints';
import { createHttpClient } from '@/services/http';
import { createAPI } from '@/services/MainClient';
import { createPropertiesApi } from '@/services/PropertiesClient';
import { categorySchema } from '@/services/records/categories';
import { homeScreenSchema } from '@/services/records/home';
import { offerPageSchema } from '@/services/records/offers';
import { filterOrderEntrySchema } from '@/services/records/options';
import { array } from '@/services/records/schema';
import { remoteConfigSchema } from '@/services/records/settings';
import { createZelNVApi } from '@/services/VehiclesClient';
import { makeBackend } from './backend';
import { oddAds } from './data/oddAds';

const ORIGIN = 'http://localhost:4000';
const backend = makeBackend(new Date('2026-03-01T08:00:00Z'));
let responseText = '';
vi.stubGlobal('fetch', async (address: string, request: RequestInit) => {
  const response = await backend.request(address.replace(ORIGIN, ''), request);
  responseText = await response.clone().text();
  return response;
});

const site = createAPI();
const vehicles = createZelNVApi();
const properties = createPropertiesApi();
const { get } = createEndpointBuilders(createHttpClient({ baseURL: ORIGIN, headers: {}, arrayEncoding: 'repeated' }));

const account = { username: 'demo', password: 'demo1234' };
const session = await site.login(account);
const authorization = `Bearer ${session.ok && session.data.token}`;
for (const client of [site, vehicles, properties]) client.setHeader('Authorization', authorization);

/**
 * Parses a response without the differences that schemas remove: an empty text counts as missing, a single id as a list,
 * and a boolean as 0 or 1.
 */
const simplify = (json: string) =>
  JSON.parse(json, (name, value) => {
    if (value === '') return undefined;
    if (name.endsWith('_id')) return [value].flat();
    return typeof value === 'boolean' ? Number(value) : value;
  });

it.each([
  ['an account', () => site.login(account)],
  ['cars', () => vehicles.getCarSearch()],
  ['own cars', () => vehicles.getMyNextAds()],
  ['a car', () => vehicles.getCarDetail({ id: oddAds.carWithTwoNumbers })],
  ['the filters for cars', () => vehicles.getCarFilterOrders()],
  ['the options of cars', () => vehicles.getCarFilterOptions()],
  ['properties', () => properties.getPropertiesSearch({ category: [1, 2, 3, 4, 5], per_page: 100 })],
  ['a property', () => properties.getPropertiesDetail({ id: oddAds.homeWithoutPosition, categoryId: 1 })],
  ['the locations of properties', () => properties.getPropertiesFilterLocations()],
  ['ads of the main site', () => site.getSearchAdItems({ im_cl_category: 7236 })],
  ['own ads of the main site', () => site.getProfileCurrentAdListing({ page: 1 })],
  ['an ad of the main site', () => site.getItemsDetail({ id: oddAds.richText })],
  ['jobs', () => site.getJobSearch()],
  ['a job', () => site.getJobItemsDetail({ entity_id: 902857 })],
  ['a job seeker', () => site.getJobSeekerDetail({ entity_id: 903091 })],
  ['showrooms', () => site.getShowrooms({ cl_category: 100000032 })],
  ['the options of the main site', () => site.getCategoriesV2()],
  ['packages', () => site.getPackagesList({ type: 'job', transaction_type: 'publish' })],
  ['the home screen', get('shared/featured-ads', homeScreenSchema)],
  ['categories', get('shared/category-count', array(categorySchema))],
  ['settings', get('shared/config/settings', remoteConfigSchema)],
  ['offers', get('rewards/offers', offerPageSchema)],
  ['the filters for offers', get('rewards/filters/order', array(filterOrderEntrySchema))],
])('the app reads all fields in the response for %s', async (_, request) => {
  const response = await request();
  expect(response.ok).toBe(true);
  expect(simplify(JSON.stringify(response.data))).toMatchObject(simplify(responseText));
});

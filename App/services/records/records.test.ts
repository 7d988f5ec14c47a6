import { describe, expect, it } from 'vitest';
import { singleAdResponseSchema } from './ads';
import { categorySchema } from './categories';
import { homeScreenSchema } from './home';
import { listedMainSiteAdSchema, mainSiteAdResponseSchema, mainSiteSearchResultsSchema } from './mainSiteAds';
import { mainSiteFiltersSchema, optionsByFieldSchema, optionTreeSchema } from './options';
import { purchaseResponseSchema } from './packages';
import { statusResponseSchema } from './responses';
import {
  allowEmptyResponse,
  array,
  arrayOrKeyedObject,
  arrayOrSingle,
  boolean,
  id,
  nullable,
  number,
  object,
  parseAndListInvalidFields,
  record,
  required,
  type Schema,
  string,
  successFlagSchema,
} from './schema';
import { remoteConfigSchema } from './settings';
import { sessionSchema } from './users';
import { vehicleAdSchema, vehicleAdsSchema } from './vehicles';

const labelSchema = object({ label: required(string), weight: number });

const cases: [what: string, reader: Schema<unknown>, sent: unknown, read: unknown][] = [
  ['a number for a text', string, 7, '7'],
  ['a text for a number', number, ' 7.5 ', 7.5],
  ['a word for a number', number, 'x', undefined],
  ['an empty text for a number', number, '', undefined],
  ['numbers for booleans', array(boolean), [1, 0, '1', '0', true, 'x'], [true, false, true, false, true]],
  [
    'different values for success',
    array(successFlagSchema),
    [true, '1', 'OK', 200, false, 0, '0', '', 'error'],
    [true, true, true, true, false, false, false, false, false],
  ],
  ['ids as they come', array(id), [0, '7', 7, '', null], [0, '7', 7]],
  ['an object for a text', string, {}, undefined],
  [
    'null, which only nullable fields keep',
    object({ on: nullable(boolean), off: boolean }),
    { on: null, off: null },
    { on: null },
  ],
  ['a list with invalid entries', array(labelSchema), [null, { label: 'A' }, 'x', {}], [{ label: 'A' }]],
  ['a message for a list', array(labelSchema), { message: 'Busy' }, undefined],
  ['a single object for a list', arrayOrSingle(labelSchema), { label: 'A' }, [{ label: 'A' }]],
  [
    'an object with the entries of a list',
    arrayOrKeyedObject(labelSchema),
    { 3: { label: 'A' }, 5: null },
    [{ label: 'A' }],
  ],
  ['values by key', record(number), { a: '1', b: {}, c: 3 }, { a: 1, c: 3 }],
  [
    'a category path for a category id',
    listedMainSiteAdSchema,
    { id: 1, subcategory_id: [12, 34] },
    { id: 1, subcategory_id: 34 },
  ],
  [
    'true for the number of sub-categories',
    categorySchema,
    { id: 1, name: 'A', children: true },
    { id: 1, name: 'A', children: 1 },
  ],
  [
    "a list for a job's location id",
    mainSiteAdResponseSchema,
    { item: { location_id: [4] } },
    { item: { location_id: 4 } },
  ],
  ['a session without a token', sessionSchema, { token: '', user: { uid: 1 } }, undefined],
  [
    'names by id for a list of options',
    optionsByFieldSchema,
    { color: { 5: 'Blue' } },
    { color: [{ id: 5, name: 'Blue' }] },
  ],
  ['a message for lists of options', optionsByFieldSchema, { message: 'Busy' }, undefined],
  ['an error for lists of options', optionsByFieldSchema, { error: { message: 'Busy' } }, undefined],
  [
    'rows of ads without `items` around them',
    homeScreenSchema,
    { 7236: [{ id: 1 }] },
    { 7236: [{ id: 1 }], items: { 7236: [{ id: 1 }] } },
  ],
  [
    'ads of several back ends on the home screen',
    homeScreenSchema,
    { items: { 100556: [{ adId: 1 }], 100561: [{ adId: 2 }], 102977: [{ offerId: 3 }], 7236: [{ id: 4 }] } },
    {
      items: {
        100556: [{ adId: 1, zelNextCategory: 'vehicles' }],
        100561: [{ adId: 2, zelNextCategory: 'properties' }],
        102977: [{ offerId: 3, zelNextCategory: 'rewards' }],
        7236: [{ id: 4 }],
      },
    },
  ],
  ['a message for the home screen', homeScreenSchema, { message: 'Busy' }, undefined],
  [
    'a response without its list',
    allowEmptyResponse(vehicleAdsSchema),
    { meta: {} },
    { adsCar: [], meta: {}, receivedCount: 0 },
  ],
  ['an empty list for an object', allowEmptyResponse(vehicleAdsSchema), [], { adsCar: [], receivedCount: 0 }],
  ['an empty response for a list', allowEmptyResponse(array(labelSchema)), undefined, []],
  [
    'an empty list for values by key',
    allowEmptyResponse(mainSiteFiltersSchema),
    { filters_order: [] },
    { filters_order: {} },
  ],
  ['a word for a response without required fields', allowEmptyResponse(object({ message: string })), 'Done', {}],
  ['an empty object for the filters', mainSiteFiltersSchema, {}, { filters_order: {} }],
  ['a word for a response with a list', allowEmptyResponse(vehicleAdsSchema), 'Busy', undefined],
  ['false for a response with a list', allowEmptyResponse(vehicleAdsSchema), false, undefined],
  ['false for an ad', allowEmptyResponse(singleAdResponseSchema(vehicleAdSchema)), false, null],
  ['a word for an ad', allowEmptyResponse(singleAdResponseSchema(vehicleAdSchema)), 'Busy', undefined],
  ['false for an ad of the main site', allowEmptyResponse(mainSiteAdResponseSchema), false, { item: null }],
  ['a word for an ad of the main site', allowEmptyResponse(mainSiteAdResponseSchema), 'Busy', undefined],
  [
    'an empty object for a list',
    allowEmptyResponse(vehicleAdsSchema),
    { adsCar: {} },
    { adsCar: [], receivedCount: 0 },
  ],
  [
    'an option tree',
    optionTreeSchema,
    { 7: { options: [{ id: 1, label: 2024 }] }, ad_type: [{ id: 'wanted', alt_name: 'I look for' }] },
    {
      7: { options: [{ id: 1, label: 2024, name: '2024' }] },
      ad_type: [{ id: 'wanted', alt_name: 'I look for', name: 'I look for' }],
    },
  ],
  [
    'options by id in an array',
    optionTreeSchema,
    [{ options: [] }, { options: ['A', 'B'] }],
    { 0: { options: [] }, 1: { options: { 0: 'A', 1: 'B' } } },
  ],
];

/** Forms in which the back ends also send valid responses. */
const oddResponses: [what: string, schema: Schema<unknown>, response: unknown][] = [
  [
    'missing values in several forms',
    vehicleAdsSchema,
    {
      adsCar: [{ adId: 5, price: null, location: [], images: {}, labels: false, vehicleTrim: { trimId: null } }, null],
    },
  ],
  ['more data about the make of a car', vehicleAdSchema, { adId: 5, vehicleMake: { makeId: 3, isActive: true } }],
  ['a message instead of a car', singleAdResponseSchema(vehicleAdSchema), { status: 'error', message: 'Gone' }],
  ['option names by id beside other values', optionsByFieldSchema, { color: { 5: 'Red', ok: true }, total: 1 }],
  ['option names in a list', optionTreeSchema, { fuel: ['Petrol', 'Diesel'], age: [{ id: 1, label: 2024 }] }],
  [
    'lists and objects for single values',
    mainSiteSearchResultsSchema,
    { items: [{ id: 7, subcategory_id: [1, 5], poster: { uid: 3 }, location: { locationId: 4 } }], showroom: '' },
  ],
  ['rows of ads beside other fields', homeScreenSchema, { 100556: [{ adId: 5 }], page: 1, ok: true }],
  ['rows of ads beside their number', homeScreenSchema, { items: { 100556: [{ adId: 5 }], total: 1 } }],
  [
    'filters beside their version',
    mainSiteFiltersSchema,
    { filters_order: { 7: [], version: 5 }, filters_values: { age: [{ id: 1, name: 'New' }], version: 5 } },
  ],
  ['a word for a result', allowEmptyResponse(statusResponseSchema), 'Done'],
  ['a setting for another app', remoteConfigSchema, [{ name: 'theme', value: [5] }]],
  ['a payment with true for its status', purchaseResponseSchema, { status: true, gateway_url: 'https://pay.test' }],
];

describe('schemas', () => {
  it.each(cases)('parse %s', (_, schema, input, output) => {
    expect(schema(input)).toEqual(output);
  });

  it.each(oddResponses)('find no invalid fields in %s', (_, schema, response) => {
    const { value, invalidFields } = parseAndListInvalidFields(schema, response);
    expect(value).toBeDefined();
    expect(invalidFields).toEqual([]);
  });

  it("list a category's filters as invalid if they aren't a list", () => {
    const response = { filters_order: { 7236: 'none', 7213: [] } };
    expect(parseAndListInvalidFields(mainSiteFiltersSchema, response).invalidFields).toEqual(['filters_order.*']);
  });

  it('keep the order of fields, and unknown fields', () => {
    const ad = { colour: { id: 1 }, weight: 'x', label: 5, more: null };
    expect(JSON.stringify(labelSchema(ad))).toBe('{"colour":{"id":1},"label":"5","more":null}');
  });
});

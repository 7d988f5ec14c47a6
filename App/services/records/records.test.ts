import { describe, expect, it } from 'vitest';
import { category } from './categories';
import { wholeHome } from './home';
import { optionLists, optionTree, siteFilters } from './options';
import {
  byKey,
  flag,
  id,
  list,
  listOrMap,
  listOrOne,
  needed,
  number,
  orNull,
  type Reader,
  record,
  said,
  text,
  whole,
} from './readers';
import { siteAdPage, siteItem } from './siteAds';
import { session } from './users';
import { vehicleAds } from './vehicles';

const labelSchema = record({ label: needed(text), weight: number });

const cases: [what: string, reader: Reader<unknown>, sent: unknown, read: unknown][] = [
  ['a number for a text', text, 7, '7'],
  ['a text for a number', number, ' 7.5 ', 7.5],
  ['a word for a number', number, 'x', undefined],
  ['an empty text for a number', number, '', undefined],
  ['numbers for booleans', list(flag), [1, 0, '1', '0', true, 'x'], [true, false, true, false, true]],
  [
    'different values for success',
    list(said),
    [true, '1', 'OK', 200, false, 0, '0', '', 'error'],
    [true, true, true, true, false, false, false, false, false],
  ],
  ['ids as they come', list(id), [0, '7', 7, '', null], [0, '7', 7]],
  ['an object for a text', text, {}, undefined],
  [
    'null, which only nullable fields keep',
    record({ on: orNull(flag), off: flag }),
    { on: null, off: null },
    { on: null },
  ],
  ['a list with invalid entries', list(labelSchema), [null, { label: 'A' }, 'x', {}], [{ label: 'A' }]],
  ['a message for a list', list(labelSchema), { message: 'Busy' }, undefined],
  ['a single object for a list', listOrOne(labelSchema), { label: 'A' }, [{ label: 'A' }]],
  ['an object with the entries of a list', listOrMap(labelSchema), { 3: { label: 'A' }, 5: null }, [{ label: 'A' }]],
  ['values by key', byKey(number), { a: '1', b: {}, c: 3 }, { a: 1, c: 3 }],
  ['a category path for a category id', siteItem, { id: 1, subcategory_id: [12, 34] }, { id: 1, subcategory_id: 34 }],
  [
    'true for the number of sub-categories',
    category,
    { id: 1, name: 'A', children: true },
    { id: 1, name: 'A', children: 1 },
  ],
  ["a list for a job's location id", siteAdPage, { item: { location_id: [4] } }, { item: { location_id: 4 } }],
  ['a session without a token', session, { token: '', user: { uid: 1 } }, undefined],
  ['names by id for a list of options', optionLists, { color: { 5: 'Blue' } }, { color: [{ id: 5, name: 'Blue' }] }],
  ['a message for lists of options', optionLists, { message: 'Busy' }, undefined],
  ['an error for lists of options', optionLists, { error: { message: 'Busy' } }, undefined],
  ['a message for the home screen', wholeHome, { message: 'Busy' }, undefined],
  ['a response without its list', whole(vehicleAds), { meta: {} }, { adsCar: [], meta: {}, sent: 0 }],
  ['an empty list for an object', whole(vehicleAds), [], { adsCar: [], sent: 0 }],
  ['an empty response for a list', whole(list(labelSchema)), undefined, []],
  ['an empty list for values by key', whole(siteFilters), { filters_order: [] }, { filters_order: {} }],
  ['a word for a response with a list', whole(vehicleAds), 'Busy', undefined],
  ['false for a response with a list', whole(vehicleAds), false, undefined],
  ['an empty object for a list', whole(vehicleAds), { adsCar: {} }, { adsCar: [], sent: 0 }],
  [
    'an option tree',
    optionTree,
    { 7: { options: [{ id: 1, label: 2024 }] }, ad_type: [{ id: 'wanted', alt_name: 'I look for' }] },
    {
      7: { options: [{ id: 1, label: 2024, name: '2024' }] },
      ad_type: [{ id: 'wanted', alt_name: 'I look for', name: 'I look for' }],
    },
  ],
  [
    'options by id in an array',
    optionTree,
    [{ options: [] }, { options: ['A', 'B'] }],
    { 0: { options: [] }, 1: { options: { 0: 'A', 1: 'B' } } },
  ],
];

describe('schemas', () => {
  it.each(cases)('parse %s', (_, schema, input, output) => {
    expect(schema(input)).toEqual(output);
  });

  it('keep the order of fields, and unknown fields', () => {
    const ad = { colour: { id: 1 }, weight: 'x', label: 5, more: null };
    expect(JSON.stringify(labelSchema(ad))).toBe('{"colour":{"id":1},"label":"5","more":null}');
  });
});

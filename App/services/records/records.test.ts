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

const label = record({ label: needed(text), weight: number });

const cases: [what: string, reader: Reader<unknown>, sent: unknown, read: unknown][] = [
  ['a number as text', text, 7, '7'],
  ['a text as number', number, ' 7.5 ', 7.5],
  ['a word as number', number, 'x', undefined],
  ['nothing as number', number, '', undefined],
  ['flags as numbers', list(flag), [1, 0, '1', '0', true, 'x'], [true, false, true, false, true]],
  [
    'a yes in any words',
    list(said),
    [true, '1', 'OK', 200, false, 0, '0', '', 'error'],
    [true, true, true, true, false, false, false, false, false],
  ],
  ['ids as they come', list(id), [0, '7', 7, '', null], [0, '7', 7]],
  ['a record as text', text, {}, undefined],
  [
    'null for one that says something by it',
    record({ on: orNull(flag), off: flag }),
    { on: null, off: null },
    { on: null },
  ],
  ['a list with holes', list(label), [null, { label: 'A' }, 'x', {}], [{ label: 'A' }]],
  ['a message for a list', list(label), { message: 'Busy' }, undefined],
  ['a lone record for a list', listOrOne(label), { label: 'A' }, [{ label: 'A' }]],
  ['a record that holds the list', listOrMap(label), { 3: { label: 'A' }, 5: null }, [{ label: 'A' }]],
  ['values by key', byKey(number), { a: '1', b: {}, c: 3 }, { a: 1, c: 3 }],
  ['the path to a category as its end', siteItem, { id: 1, subcategory_id: [12, 34] }, { id: 1, subcategory_id: 34 }],
  ['a yes for how many are below', category, { id: 1, name: 'A', children: true }, { id: 1, name: 'A', children: 1 }],
  ["a job's place out of a list", siteAdPage, { item: { location_id: [4] } }, { item: { location_id: 4 } }],
  ['a sign-in without its token', session, { token: '', user: { uid: 1 } }, undefined],
  ['names by id as options', optionLists, { color: { 5: 'Blue' } }, { color: [{ id: 5, name: 'Blue' }] }],
  ['a message for lists of options', optionLists, { message: 'Busy' }, undefined],
  ['an error for lists of options', optionLists, { error: { message: 'Busy' } }, undefined],
  ['a page without rows for the home', wholeHome, { message: 'Busy' }, undefined],
  ['a list that is left out as an empty one', whole(vehicleAds), { meta: {} }, { adsCar: [], meta: {}, sent: 0 }],
  ['an empty record that came as a list', whole(vehicleAds), [], { adsCar: [], sent: 0 }],
  ['nothing as an empty list', whole(list(label)), undefined, []],
  ['values by key that came as an empty list', whole(siteFilters), { filters_order: [] }, { filters_order: {} }],
  ['no word for a list', whole(vehicleAds), 'Busy', undefined],
  ['no plain no for a list', whole(vehicleAds), false, undefined],
  ['an empty record for a list', whole(vehicleAds), { adsCar: {} }, { adsCar: [], sent: 0 }],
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
    'options by ids that count from 0',
    optionTree,
    [{ options: [] }, { options: ['A', 'B'] }],
    { 0: { options: [] }, 1: { options: { 0: 'A', 1: 'B' } } },
  ],
];

describe('what a server sends', () => {
  it.each(cases)('is read with %s', (_, reader, sent, read) => {
    expect(reader(sent)).toEqual(read);
  });

  it('keeps its order, and what no description names', () => {
    const ad = { colour: { id: 1 }, weight: 'x', label: 5, more: null };
    expect(JSON.stringify(label(ad))).toBe('{"colour":{"id":1},"label":"5","more":null}');
  });
});

import type { UnknownAction } from '@reduxjs/toolkit';
import { expect, it } from 'vitest';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import type { UserRecord } from '@/services/records/users';
import { AdOptionsActions } from '../adOptions/slice';
import { AuthActions } from '../auth/slice';
import { CategoryActions } from '../categories/slice';
import { FavoriteActions } from '../favourites/slice';
import { PackagesActions } from '../packages/slice';
import { ClassifiedCreateActions } from '../posting/slice';
import { RootReducers, type RootState } from '../RootReducers';
import * as selectors from '.';

const filled = [
  CategoryActions.getCategorySuccess([
    { id: 7213, name: 'Classifieds', count: 4, priceType: { 50: { 1: 'Per day' } } },
    {
      id: CATEGORIES_IDS.Vehicles,
      name: 'Vehicles',
      subCategories: [
        { id: 20, name: 'Boats' },
        { id: 21, name: 'Bikes', state: 'expanded', subCategories: [{ id: 210, name: 'Electric' }] },
      ],
    },
  ]),
  CategoryActions.getSubCategorySuccess(
    {
      7213: [{ id: 50, name: 'Books', children: 2, count: 9 }],
      50: [{ id: 51, name: 'Novels', translation: { en: 'Fiction' } }],
    },
    7213,
  ),
  CategoryActions.getSubCategorySuccess({ 60: [{ id: 1, title: 'Motor House' }] }, 7213),
  AdOptionsActions.addFeatures(
    { colour: [{ id: 1, name: 'Red' }] },
    {
      filterOrders: {},
      filterValues: {
        colour: [],
        gender: [
          { id: 'Any', name: 'Any' },
          { id: 'f', name: 'Female' },
        ],
      },
    },
    { makes: [{ id: 3, name: 'Toyota' }] },
  ),
  AdOptionsActions.getPropertiesFiltersSuccess(undefined, undefined, { bedroom: [] }),
  AdOptionsActions.getPropertiesAgentSuccess([
    { user_id: 42, name: 'Sara' },
    { user_id: 43, name: 'Omar' },
  ]),
  ClassifiedCreateActions.checkPropertiesStatusSuccess(0, 4, undefined, { userId: 43 }),
  PackagesActions.packagesSuccess(
    ['150', undefined, '50', '100'].map((price) => ({ name: `${price}`, label: 'Week', price })),
  ),
  FavoriteActions.favoriteItemCountSuccess(3),
  FavoriteActions.favoriteItemsFailure('Not saved', 5),
];

const stateOf = (actions: readonly UnknownAction[]) =>
  actions.reduce<RootState | undefined>(RootReducers, undefined) ?? RootReducers(undefined, { type: '' });
const signIn = (user: UserRecord) => AuthActions.loginSuccess('token', user, 0);

const state = stateOf(filled);

it.each<[string, unknown, unknown]>([
  [
    'cars before the category that they belong to',
    selectors.CategorySelector(state, true).categoryField.map(({ name }) => name),
    ['Cars', 'Other Vehicles', 'Classifieds'],
  ],
  ['no cars without categories', selectors.CategorySelector(stateOf([]), true).categoryField, []],
  [
    'a category without its count',
    selectors.categoryInfoSelector(state, 7213),
    expect.not.objectContaining({ count: 4 }),
  ],
  ['the names along a path', selectors.SearchHeaderSubcategorySelector(state, 7213, [50, 51]), ['Books', 'Fiction']],
  ['what lies below a level', selectors.SubCategoryChildrenSelector(state, [7213, 50]), { children: true, count: 9 }],
  ['nothing below a lone category', selectors.SubCategoryChildrenSelector(state, [7213]), { children: false }],
  [
    'a showroom without an owner',
    selectors.ShowroomSelector(state, 7213, [60]).showrooms,
    [expect.objectContaining({ title: 'Motor House', uid: '', ownerName: '', pictures: [] })],
  ],
  ['the price types of a level', selectors.PriceTagSelector(state, 7213, [50]), [{ id: '1', name: 'Per day' }]],
  ['the part that stands open', selectors.SubcategoryAccordionSelector(state, CATEGORIES_IDS.Vehicles), '21'],
  ['whether a posting path goes on', selectors.CreationChildrenSelector(state, [CATEGORIES_IDS.Vehicles, '21']), true],
  [
    "the main site's form options over its filters",
    selectors.AdOptionsListSelector(state).options,
    expect.objectContaining({ colour: [{ id: 1, name: 'Red' }] }),
  ],
  [
    "a car's options, whatever else is asked for",
    selectors.AdOptionsListSelector(state, true, true).options,
    { makes: [{ id: 3, name: 'Toyota' }] },
  ],
  [
    "a property's options with the agents",
    selectors.AdOptionsListSelector(state, false, true).options,
    {
      bedroom: [],
      agent: [
        { id: 42, name: 'Sara' },
        { id: 43, name: 'Omar' },
      ],
    },
  ],
  ['an agent by an id typed as text', selectors.GetPropertiesAgentDetail(state, '42')?.name, 'Sara'],
  ['the agent as whom the user posts', selectors.GetPropertiesAgentDetail(state)?.name, 'Omar'],
  ['genders without "any"', selectors.GenderOptionsSelector(state), [{ id: 'f', name: 'Female' }]],
  [
    'the cheapest package first, and none without a price',
    selectors.pricePackageSelector(state).packagesList.map(({ price }) => price),
    ['50', '100', '150'],
  ],
  ['no favourites while signed out', selectors.FavoriteCountSelector(state).count, 0],
  [
    'a failure at the heart that failed',
    [5, 6].map((id) => selectors.FavoriteErrorSelector(state, id)),
    ['Not saved', ''],
  ],
  [
    'CVs for companies that hire',
    selectors.AllowedCVSelector(stateOf([signIn({ subscription: 1, subscription_type: 'job' })])),
    true,
  ],
  ['no CVs for half of the roles', selectors.AllowedCVSelector(stateOf([signIn({ roles: ['administrator'] })])), false],
])('reads %s', (_, model, expected) => void expect(model).toEqual(expected));

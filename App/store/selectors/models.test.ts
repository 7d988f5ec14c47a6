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

const showroom = {
  id: 2,
  title: 'Boat House',
  pictures: ['boats.jpg'],
  path: '/boats',
  category_id: 7213,
  subcategory_id: 61,
  phone: '1',
  email: 'boats@example.com',
  whatsapp: '2',
  url: 'boats.example',
  location: { name: 'Doha' },
  zones: { field: 'zones', value: '3' },
  building: { field: 'building', value: '4' },
  street: { field: 'street', value: '5' },
};

const setupActions = [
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
  CategoryActions.getSubCategorySuccess({ 60: [{ id: 1, title: 'Motor House' }], 61: [showroom] }, 7213),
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

const reduce = (actions: readonly UnknownAction[]) =>
  actions.reduce<RootState | undefined>(RootReducers, undefined) ?? RootReducers(undefined, { type: '' });
const signIn = (user: UserRecord) => AuthActions.loginSuccess('token', user, 0);

const state = reduce(setupActions);

it.each<[string, unknown, unknown]>([
  [
    'cars before the category that contains them',
    selectors.CategorySelector(state, true).categoryField.map(({ name }) => name),
    ['Cars', 'Other Vehicles', 'Classifieds'],
  ],
  ['no cars if no categories are loaded', selectors.CategorySelector(reduce([]), true).categoryField, []],
  [
    'a category without its ad count',
    selectors.categoryInfoSelector(state, 7213),
    expect.not.objectContaining({ count: 4 }),
  ],
  ['the titles along a path', selectors.SearchHeaderSubcategorySelector(state, 7213, [50, 51]), ['Books', 'Fiction']],
  [
    'whether a category has sub-categories',
    selectors.SubCategoryChildrenSelector(state, [7213, 50]),
    { children: true, count: 9 },
  ],
  [
    'no sub-categories for a top category alone',
    selectors.SubCategoryChildrenSelector(state, [7213]),
    { children: false },
  ],
  [
    'a showroom without an owner',
    selectors.ShowroomSelector(state, 7213, [60]).showrooms,
    [expect.objectContaining({ title: 'Motor House', uid: '', ownerName: '', pictures: [] })],
  ],
  [
    'all details of a showroom',
    selectors.ShowroomSelector(state, 7213, [61]).showrooms,
    [
      {
        ...showroom,
        category_id: undefined,
        subcategory_id: undefined,
        categoryId: '7213',
        subcategoryId: '61',
        uid: '',
        ownerName: '',
      },
    ],
  ],
  [
    'the sub-categories of a level',
    selectors.SubCategorySelector(state, 7213, [50]),
    {
      listKey: '7213/50',
      isLoaded: true,
      fetching: false,
      subCategoryFetching: false,
      error: '',
      subCategories: [
        { subCategoryId: 51, subCategoryName: 'Novels', children: false, count: 0, translation: { en: 'Fiction' } },
      ],
    },
  ],
  ['the price units of a category', selectors.PriceTagSelector(state, 7213, [50]), [{ id: '1', name: 'Per day' }]],
  [
    'the sub-category that is expanded first',
    selectors.SubcategoryAccordionSelector(state, CATEGORIES_IDS.Vehicles),
    '21',
  ],
  [
    'whether a category has further levels for posting',
    selectors.CreationChildrenSelector(state, [CATEGORIES_IDS.Vehicles, '21']),
    true,
  ],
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
  ['an agent by an id that is a string', selectors.GetPropertiesAgentDetail(state, '42')?.name, 'Sara'],
  ['the agent in whose name the user posts', selectors.GetPropertiesAgentDetail(state)?.name, 'Omar'],
  ['genders without "any"', selectors.GenderOptionsSelector(state), [{ id: 'f', name: 'Female' }]],
  [
    'packages with a price, cheapest first',
    selectors.pricePackageSelector(state).packagesList.map(({ price }) => price),
    ['50', '100', '150'],
  ],
  ['no favourites while signed out', selectors.FavoriteCountSelector(state).count, 0],
  [
    'the error of a favourite only for its own ad',
    [5, 6].map((id) => selectors.FavoriteErrorSelector(state, id)),
    ['Not saved', ''],
  ],
  [
    'CVs for subscribed employers',
    selectors.AllowedCVSelector(reduce([signIn({ subscription: 1, subscription_type: 'job' })])),
    true,
  ],
  [
    'CVs for administrators',
    selectors.AllowedCVSelector(reduce([signIn({ roles: ['authenticated user', 'editor', 'administrator'] })])),
    true,
  ],
  [
    'no CVs for a user with only one of the required roles',
    selectors.AllowedCVSelector(reduce([signIn({ roles: ['administrator'] })])),
    false,
  ],
])('reads %s', (_, model, expected) => void expect(model).toEqual(expected));

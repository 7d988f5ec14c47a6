import type { UnknownAction } from '@reduxjs/toolkit';
import { expect, it } from 'vitest';
import type { AdDetailRecord } from '@/services/records/adDetails';
import { SharedApi } from '@/services/SharedApi';
import { IAdDetailActions } from '../adDetail/slice';
import { AuthActions } from '../auth/slice';
import { CategoryActions } from '../categories/slice';
import { RootReducers, type RootState } from '../RootReducers';
import { HomeAdCountSelector, HomeSectionAdItemSelector, HomeSectionSelector } from './selectors';

const reduce = (actions: readonly UnknownAction[], state?: RootState) =>
  actions.reduce<RootState | undefined>(RootReducers, state) ?? RootReducers(undefined, { type: '' });

const createResponseAction = (items: object) => ({
  type: 'SharedApi/executeQuery/fulfilled',
  payload: { items },
  meta: {
    requestId: 'one',
    requestStatus: 'fulfilled',
    arg: { type: 'query', endpointName: SharedApi.endpoints.getHomeFeaturedAds.name, originalArgs: {} },
  },
});

it('only recreates the rows whose cards have changed, even with 20 rows', () => {
  const rows = Object.fromEntries(Array.from({ length: 19 }, (_, row) => [`${row + 1}`, [{ id: row, title: 'Sofa' }]]));
  const keys = [...Object.keys(rows), 'recently_viewed'];
  const selectRows = (state: RootState) => keys.map((key) => HomeSectionAdItemSelector(state, key));
  const state = reduce([createResponseAction(rows), IAdDetailActions.adItemsDetail({ id: 7, title: 'Lamp' })]);
  const previousRows = selectRows(state);
  expect(new Set(previousRows).size).toBe(20);
  expect(HomeAdCountSelector(state).homeAdItems['19']).toBe(1);

  const refreshed = reduce([createResponseAction(structuredClone(rows)), AuthActions.switchLowData()], state);
  expect(selectRows(refreshed).every((model, index) => model === previousRows[index])).toBe(true);
  const changedRows = selectRows(reduce([createResponseAction({ ...rows, 5: [{ id: 4, title: 'Bed' }] })], refreshed));
  expect(keys.filter((_, index) => changedRows[index] !== previousRows[index])).toEqual(['5']);
});

it('creates a section for each category if the response contains no sections', () => {
  const categoriesAction = CategoryActions.getCategorySuccess([{ id: 7, name: 'Sofas' }]);
  const homeAction = createResponseAction({ 7: [{ id: 1 }] });
  const sections = [[categoriesAction], [homeAction], [homeAction, categoriesAction]].map(
    (actions) => HomeSectionSelector(reduce(actions)).filteringList,
  );
  const defaultKeys = ['featured', 'recently_viewed'];
  expect(sections.map((list) => list.map(({ key }) => key))).toEqual([[], defaultKeys, [...defaultKeys, '7']]);
});

it("shows recently viewed ads without drafts and the user's own ads", () => {
  const openedAds: [AdDetailRecord, object?][] = [
    [{ id: 1, title: 'Draft', draft_id: 1 }],
    [{ id: 2, title: 'Own', poster: { uid: 42 } }],
    [{ adId: 3, title: 'Own car', zelNextCategory: 'vehicles', isZelNext: true, user: { id: 55 } }],
    [
      {
        id: 4,
        title: 'Sofa',
        type: 'classified',
        category_id: 7213,
        price: 900,
        price_measure: 'QAR / Day',
        price_visibility: 'Ask',
        pictures: [{ url: 'sofa.jpg' }],
        image_count: 3,
        labels: [{ label: 'Sold' }],
        duvazo_shop_url: 'shop.example',
      },
      {
        adId: 4,
        title: 'Sofa',
        type: 'classified',
        zelNextCategory: '',
        categoryId: 7213,
        price: 900,
        price_measure: 'QAR / Day',
        price_visibility: 'Ask',
        pictures: ['sofa.jpg'],
        pictureCount: 3,
        labels: [{ label: 'Sold' }],
        duvazo_shop_url: 'shop.example',
      },
    ],
    [
      {
        id: 5,
        cover_picture: '',
        pictures: [{ url: 'other.jpg' }],
        company_logo: { url: 'logo.jpg' },
        job_category_id: 9,
      },
      { adId: 5, pictures: ['logo.jpg'], categoryId: 9 },
    ],
    [
      {
        adId: 6,
        zelNextCategory: 'properties',
        isZelNext: true,
        category_id: 100561,
        propertyCategoryId: 3,
        customTitle: 'Flat',
        images: [{ url: 'flat.jpg' }],
      },
      {
        adId: 6,
        zelNextCategory: 'properties',
        categoryId: 100561,
        propertyCategoryId: 3,
        title: 'Flat',
        pictures: ['flat.jpg'],
        pictureCount: 1,
      },
    ],
    [
      { offerId: 7, zelNextCategory: 'rewards', isMultiItems: true, price: 9, images: [{ uri: 'meal.jpg' }] },
      { adId: 7, price: '', price_visibility: 'Multiple Items', pictures: ['meal.jpg'] },
    ],
  ];
  const signedOutState = reduce(openedAds.map(([ad]) => IAdDetailActions.adItemsDetail(ad)).reverse());
  const selectRecentAds = (state: RootState) => HomeSectionAdItemSelector(state, 'recently_viewed').items;
  expect(selectRecentAds(signedOutState)).toHaveLength(openedAds.length - 1);

  const signedInState = reduce(
    [AuthActions.loginSuccess('token', { uid: '42', zelnext_user_id: '55' }, 0)],
    signedOutState,
  );
  expect(selectRecentAds(signedInState)).toMatchObject(openedAds.flatMap(([, card]) => card ?? []));
});

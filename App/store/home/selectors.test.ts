import type { UnknownAction } from '@reduxjs/toolkit';
import { expect, it } from 'vitest';
import type { AdDetailRecord } from '@/services/records/adDetails';
import { SharedApi } from '@/services/SharedApi';
import { IAdDetailActions } from '../adDetail/slice';
import { AuthActions } from '../auth/slice';
import { CategoryActions } from '../categories/slice';
import { RootReducers, type RootState } from '../RootReducers';
import { HomeAdCountSelector, HomeSectionAdItemSelector, HomeSectionSelector } from './selectors';

const after = (actions: readonly UnknownAction[], state?: RootState) =>
  actions.reduce<RootState | undefined>(RootReducers, state) ?? RootReducers(undefined, { type: '' });

const reply = (items: object) => ({
  type: 'SharedApi/executeQuery/fulfilled',
  payload: { items },
  meta: {
    requestId: 'one',
    requestStatus: 'fulfilled',
    arg: { type: 'query', endpointName: SharedApi.endpoints.getHomeFeaturedAds.name, originalArgs: {} },
  },
});

it('builds a row anew when its own cards change, with room for all rows', () => {
  const rows = Object.fromEntries(Array.from({ length: 19 }, (_, row) => [`${row + 1}`, [{ id: row, title: 'Sofa' }]]));
  const keys = [...Object.keys(rows), 'recently_viewed'];
  const modelsOf = (state: RootState) => keys.map((key) => HomeSectionAdItemSelector(state, key));
  const state = after([reply(rows), IAdDetailActions.adItemsDetail({ id: 7, title: 'Lamp' })]);
  const before = modelsOf(state);
  expect(new Set(before).size).toBe(20);
  expect(HomeAdCountSelector(state).homeAdItems['19']).toBe(1);

  const refreshed = after([reply(structuredClone(rows)), AuthActions.switchLowData()], state);
  expect(modelsOf(refreshed).every((model, index) => model === before[index])).toBe(true);
  const changed = modelsOf(after([reply({ ...rows, 5: [{ id: 4, title: 'Bed' }] })], refreshed));
  expect(keys.filter((_, index) => changed[index] !== before[index])).toEqual(['5']);
});

it('has a section for each category when the home does not name its own', () => {
  const known = CategoryActions.getCategorySuccess([{ id: 7, name: 'Sofas' }]);
  const home = reply({ 7: [{ id: 1 }] });
  const sections = [[known], [home], [home, known]].map((actions) => HomeSectionSelector(after(actions)).filteringList);
  const always = ['featured', 'recently_viewed'];
  expect(sections.map((list) => list.map(({ key }) => key))).toEqual([[], always, [...always, '7']]);
});

it('shows what was viewed last, without drafts and own ads', () => {
  const opened: [AdDetailRecord, object?][] = [
    [{ id: 1, title: 'Draft', draft_id: 1 }],
    [{ id: 2, title: 'Own', poster: { uid: 42 } }],
    [{ adId: 3, title: 'Own car', zelNextCategory: 'vehicles', isZelNext: true, user: { id: 55 } }],
    [
      { id: 4, title: 'Sofa', pictures: [{ url: 'sofa.jpg' }], image_count: 3 },
      { adId: 4, pictures: ['sofa.jpg'], pictureCount: 3 },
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
      { adId: 6, zelNextCategory: 'properties', isZelNext: true, customTitle: 'Flat', images: [{ url: 'flat.jpg' }] },
      { adId: 6, title: 'Flat', pictures: ['flat.jpg'], pictureCount: 1 },
    ],
    [
      { offerId: 7, zelNextCategory: 'rewards', isMultiItems: true, price: 9, images: [{ uri: 'meal.jpg' }] },
      { adId: 7, price: '', price_visibility: 'Multiple Items', pictures: ['meal.jpg'] },
    ],
  ];
  const visitor = after(opened.map(([ad]) => IAdDetailActions.adItemsDetail(ad)).reverse());
  const shown = (state: RootState) => HomeSectionAdItemSelector(state, 'recently_viewed').items;
  expect(shown(visitor)).toHaveLength(opened.length - 1);

  const signedIn = after([AuthActions.loginSuccess('token', { uid: '42', zelnext_user_id: '55' }, 0)], visitor);
  expect(shown(signedIn)).toMatchObject(opened.flatMap(([, card]) => card ?? []));
});

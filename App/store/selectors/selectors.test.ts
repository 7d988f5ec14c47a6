import type { UnknownAction } from '@reduxjs/toolkit';
import { describe, expect, it } from 'vitest';
import type { ListedAd } from '@/services/records/adCards';
import type { CategoryNode } from '@/services/records/categories';
import type { SiteItem } from '@/services/records/siteAds';
import { AdDetailImagesSelector, AdDetailSelector } from '../adDetail/selectors';
import { IAdDetailActions } from '../adDetail/slice';
import { UserInfoSelector } from '../auth/selectors';
import { AuthActions } from '../auth/slice';
import { SubCategoryFeaturedSelector, SubCategorySelector } from '../categories/levelSelectors';
import { CategorySelector } from '../categories/selectors';
import { CategoryActions, SubCategoryFeaturedActions } from '../categories/slice';
import { CreationSubCategorySelector } from '../categories/treeSelectors';
import { UserActiveMainListSelector } from '../myAds/selectors';
import { UserActiveAdActions } from '../myAds/slice';
import { RootReducers, type RootState } from '../RootReducers';
import { SearchAdItemsSelector } from '../search/selectors';
import { SearchItemsActions } from '../search/slice';

const after = (actions: readonly UnknownAction[], state?: RootState) =>
  actions.reduce<RootState | undefined>(RootReducers, state) ?? RootReducers(undefined, { type: '' });

const node = (id: number, more: Partial<CategoryNode> = {}): CategoryNode => ({ id, name: `Level ${id}`, ...more });
const ad = (id: number, more: Partial<SiteItem> = {}): SiteItem => ({ id, title: `Ad ${id}`, ...more });

const signedIn = AuthActions.loginSuccess('token', { uid: 7, name: 'Mariam' }, 0);
const tree = [node(1, { subCategories: [node(11)] }), node(2, { subCategories: [node(21)] })];
const ownAds = { Properties: [], Cars: [], Other: [ad(5)] };

/** Every list that stays on the screen while it reloads: how it fills, reloads, and comes back the same or changed. */
const lists = [
  {
    name: 'the categories',
    model: (state: RootState) => CategorySelector(state, true),
    fill: CategoryActions.getCategorySuccess(tree),
    reload: CategoryActions.getCategories(),
    change: CategoryActions.getCategorySuccess([node(1), node(2)]),
  },
  {
    name: 'a level below a category',
    model: (state: RootState) => SubCategorySelector(state, 1, [11]),
    fill: CategoryActions.getSubCategorySuccess({ 11: [node(111)] }, 1),
    reload: CategoryActions.getSubCategory(11, 1),
    change: CategoryActions.getSubCategorySuccess({ 11: [node(112)] }, 1),
  },
  {
    name: 'a level of the posting form',
    model: (state: RootState) => CreationSubCategorySelector(state, [1]),
    fill: CategoryActions.getCategorySuccess(tree),
    reload: CategoryActions.getCategories(),
    change: CategoryActions.getCategorySuccess([node(1, { subCategories: [node(12)] })]),
  },
  {
    name: 'featured ads',
    model: (state: RootState) => SubCategoryFeaturedSelector(state, 1, []),
    fill: SubCategoryFeaturedActions.subCategoryFeaturedSuccess({ 1: [ad(5)] }),
    reload: SubCategoryFeaturedActions.getSubCategoryFeatured(1, 1, 20),
    change: SubCategoryFeaturedActions.subCategoryFeaturedSuccess({ 1: [ad(6)] }),
  },
  {
    name: "the user's own ads",
    model: UserActiveMainListSelector,
    fill: UserActiveAdActions.userActiveAdSuccess(ownAds),
    reload: UserActiveAdActions.userActiveAdRequest(),
    change: UserActiveAdActions.userActiveAdSuccess({ ...ownAds, Other: [ad(6)] }),
  },
];

describe('what screens get while lists reload', () => {
  it.each(lists)('keeps $name until other content has come', ({ model, fill, reload, change }) => {
    const filled = after([signedIn, fill]);
    const shown = model(filled);
    expect(shown.fetching).toBe(false);
    const reloading = after([reload], filled);
    expect(model(reloading)).toBe(shown);
    expect(model(after([structuredClone(fill)], reloading))).toBe(shown);
    const changed = model(after([change], reloading));
    expect(changed).not.toEqual(shown);
    expect(changed.fetching).toBe(false);
  });

  it('never shows the list of one category in another', () => {
    const state = after([
      CategoryActions.getCategorySuccess(tree),
      CategoryActions.getSubCategorySuccess({ 1: [node(11)] }, 1),
      CategoryActions.getSubCategorySuccess({ 2: [node(21)] }, 2),
      SubCategoryFeaturedActions.subCategoryFeaturedSuccess({ 1: [ad(5)], 2: [ad(6)] }),
    ]);
    const reloading = after(
      [CategoryActions.getSubCategory(2, 2), SubCategoryFeaturedActions.getSubCategoryFeatured(2, 1, 20)],
      state,
    );
    const ids = (shown: RootState, category: number) => [
      SubCategorySelector(shown, category).subCategories[0]?.subCategoryId,
      CreationSubCategorySelector(shown, [category]).subCategories[0]?.subCategoryId,
      SubCategoryFeaturedSelector(shown, category).items[0]?.id,
    ];
    expect(ids(state, 1)).toEqual([11, 11, 5]);
    expect(ids(reloading, 2)).toEqual([21, 21, 6]);
  });

  it('keeps the models of screens that lie below one another, whatever else changes', () => {
    const state = after([
      CategoryActions.getSubCategorySuccess({ 1: [node(11)], 11: [node(111)] }, 1),
      IAdDetailActions.adItemsDetail({ id: 8, title: 'Sofa' }),
      IAdDetailActions.adItemsDetail({ id: 9, title: 'Lamp' }),
    ]);
    // Screens may make their path anew each time.
    const screens = (shown: RootState) => [
      SubCategorySelector(shown, 1, []),
      SubCategorySelector(shown, 1, [11]),
      AdDetailSelector(shown, 8, ''),
      AdDetailSelector(shown, 9, ''),
    ];
    const before = screens(state);
    const later = after(
      [signedIn, IAdDetailActions.sendAdDetailRequest(10), CategoryActions.getSubCategory(5, 1)],
      state,
    );
    screens(later).forEach((model, index) => void expect(model).toBe(before[index]));
  });

  it('builds one new card when one ad changes its mark', () => {
    const found: ListedAd[] = [ad(1), ad(2), ad(3)];
    const state = after([SearchItemsActions.searchItemsSuccess(found, 1, false, 3)]);
    const before = SearchAdItemsSelector(state).searchItems;
    const marked = after([SearchItemsActions.updateSearchItemsFavoriteStatus(2, true)], state);
    const cards = SearchAdItemsSelector(marked).searchItems;
    expect(cards.map((card, index) => card === before[index])).toEqual([true, false, true]);
    expect(cards[1]?.isFavorite).toBe(true);
  });

  it('keeps the user while the account is busy, and nobody after a sign-out', () => {
    const state = after([signedIn]);
    const before = UserInfoSelector(state);
    expect(before.userInfo?.name).toBe('Mariam');
    const busy = after([AuthActions.logoutRequest()], state);
    expect(UserInfoSelector(busy)).toBe(before);
    const out = after([AuthActions.logoutSuccess()], busy);
    expect(UserInfoSelector(out).userInfo).toBeNull();
    const shown = after(
      [UserActiveAdActions.userActiveAdSuccess(ownAds), UserActiveAdActions.userActiveAdRequest()],
      out,
    );
    expect(UserActiveMainListSelector(shown)).toMatchObject({ fetching: false, adItems: [] });
  });
});

describe('an opened ad', () => {
  const state = after([
    IAdDetailActions.adItemsDetail({
      id: 123,
      title: 'Sofa',
      pictures: [{ id: 1, url: 'old.jpg' }],
      latest_revision: { pictures: [{ id: 2, url: 'new.jpg' }] },
    }),
    IAdDetailActions.adItemsDetail({ id: 123, draft_id: 123, title: 'Draft sofa' }),
    IAdDetailActions.adItemsDetail({ adId: 123, title: 'Car', zelNextCategory: 'vehicles', isZelNext: true }),
  ]);

  it('is known by its back end and its id, drafts apart', () => {
    const titles = [
      AdDetailSelector(state, '123', ''),
      AdDetailSelector(state, '123', '', true),
      AdDetailSelector(state, '123', 'vehicles'),
      AdDetailSelector(state, '123', 'properties'),
    ].map(({ itemDetail }) => itemDetail?.title);
    expect(titles).toEqual(['Sofa', 'Draft sofa', 'Car', undefined]);
  });

  it('ends loading though the same ad came back', () => {
    const lamp = IAdDetailActions.adItemsDetail({ id: 77, title: 'Lamp' });
    const loading = after([lamp, IAdDetailActions.sendAdDetailRequest(77)]);
    expect(AdDetailSelector(loading, 77, '').fetching).toBe(true);
    expect(AdDetailSelector(after([structuredClone(lamp)], loading), 77, '').fetching).toBe(false);
  });

  it('gives an edit form the pictures of its latest revision, and none where there are none', () => {
    expect(AdDetailImagesSelector(state, 123, '').organizedImages).toEqual([{ id: '2', url: 'new.jpg' }]);
    expect(AdDetailImagesSelector(state, 123, '', true).organizedImages).toEqual([]);
  });
});

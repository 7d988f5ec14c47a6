import type { UnknownAction } from '@reduxjs/toolkit';
import { describe, expect, it } from 'vitest';
import type { ListedAd } from '@/services/records/adCards';
import type { CategoryNode } from '@/services/records/categories';
import type { ListedMainSiteAd } from '@/services/records/mainSiteAds';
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

const reduce = (actions: readonly UnknownAction[], state?: RootState) =>
  actions.reduce<RootState | undefined>(RootReducers, state) ?? RootReducers(undefined, { type: '' });

const createCategory = (id: number, fields: Partial<CategoryNode> = {}): CategoryNode => ({
  id,
  name: `Level ${id}`,
  ...fields,
});
const createAd = (id: number, fields: Partial<ListedMainSiteAd> = {}): ListedMainSiteAd => ({
  id,
  title: `Ad ${id}`,
  ...fields,
});

const signInAction = AuthActions.loginSuccess('token', { uid: 7, name: 'Mariam' }, 0);
const categoryTree = [
  createCategory(1, { subCategories: [createCategory(11)] }),
  createCategory(2, { subCategories: [createCategory(21)] }),
];
const myAds = { Properties: [], Cars: [], Other: [createAd(5)] };

/** All lists that stay visible while they reload. `change` loads different content. */
const lists = [
  {
    name: 'the result for categories',
    model: (state: RootState) => CategorySelector(state, true),
    fill: CategoryActions.getCategorySuccess(categoryTree),
    reload: CategoryActions.getCategories(),
    change: CategoryActions.getCategorySuccess([createCategory(1), createCategory(2)]),
  },
  {
    name: 'the result for a category level',
    model: (state: RootState) => SubCategorySelector(state, 1, [11]),
    fill: CategoryActions.getSubCategorySuccess({ 11: [createCategory(111)] }, 1),
    reload: CategoryActions.getSubCategory(11, 1),
    change: CategoryActions.getSubCategorySuccess({ 11: [createCategory(112)] }, 1),
  },
  {
    name: 'the result for a level of the posting form',
    model: (state: RootState) => CreationSubCategorySelector(state, [1]),
    fill: CategoryActions.getCategorySuccess(categoryTree),
    reload: CategoryActions.getCategories(),
    change: CategoryActions.getCategorySuccess([createCategory(1, { subCategories: [createCategory(12)] })]),
  },
  {
    name: 'the result for featured ads',
    model: (state: RootState) => SubCategoryFeaturedSelector(state, 1, []),
    fill: SubCategoryFeaturedActions.subCategoryFeaturedSuccess({ 1: [createAd(5)] }),
    reload: SubCategoryFeaturedActions.getSubCategoryFeatured(1, 1, 20),
    change: SubCategoryFeaturedActions.subCategoryFeaturedSuccess({ 1: [createAd(6)] }),
  },
  {
    name: "the result for the user's own ads",
    model: UserActiveMainListSelector,
    fill: UserActiveAdActions.userActiveAdSuccess(myAds),
    reload: UserActiveAdActions.userActiveAdRequest(),
    change: UserActiveAdActions.userActiveAdSuccess({ ...myAds, Other: [createAd(6)] }),
  },
];

describe('selectors while lists reload', () => {
  it.each(lists)('returns $name unchanged until the content changes', ({ model, fill, reload, change }) => {
    const loadedState = reduce([signInAction, fill]);
    const result = model(loadedState);
    expect(result.fetching).toBe(false);
    const reloadingState = reduce([reload], loadedState);
    expect(model(reloadingState)).toBe(result);
    expect(model(reduce([structuredClone(fill)], reloadingState))).toBe(result);
    const changed = model(reduce([change], reloadingState));
    expect(changed).not.toEqual(result);
    expect(changed.fetching).toBe(false);
  });

  it.each(lists)('report that $name is loading if it is still empty', ({ model, reload }) => {
    const emptyState = reduce([signInAction]);
    expect(model(emptyState).fetching).toBe(false);
    expect(model(reduce([reload], emptyState)).fetching).toBe(true);
  });

  it('never return the list of another category', () => {
    const state = reduce([
      CategoryActions.getCategorySuccess(categoryTree),
      CategoryActions.getSubCategorySuccess({ 1: [createCategory(11)] }, 1),
      CategoryActions.getSubCategorySuccess({ 2: [createCategory(21)] }, 2),
      SubCategoryFeaturedActions.subCategoryFeaturedSuccess({ 1: [createAd(5)], 2: [createAd(6)] }),
    ]);
    const reloadingState = reduce(
      [CategoryActions.getSubCategory(2, 2), SubCategoryFeaturedActions.getSubCategoryFeatured(2, 1, 20)],
      state,
    );
    const getIds = (result: RootState, category: number) => [
      SubCategorySelector(result, category).subCategories[0]?.subCategoryId,
      CreationSubCategorySelector(result, [category]).subCategories[0]?.subCategoryId,
      SubCategoryFeaturedSelector(result, category).items[0]?.id,
    ];
    expect(getIds(state, 1)).toEqual([11, 11, 5]);
    expect(getIds(reloadingState, 2)).toEqual([21, 21, 6]);
  });

  it('keep the results of several mounted screens when unrelated state changes', () => {
    const state = reduce([
      CategoryActions.getSubCategorySuccess({ 1: [createCategory(11)], 11: [createCategory(111)] }, 1),
      IAdDetailActions.adItemsDetail({ id: 8, title: 'Sofa' }),
      IAdDetailActions.adItemsDetail({ id: 9, title: 'Lamp' }),
    ]);
    // Screens may create a new array for the same path.
    const selectAll = (result: RootState) => [
      SubCategorySelector(result, 1, []),
      SubCategorySelector(result, 1, [11]),
      AdDetailSelector(result, 8, ''),
      AdDetailSelector(result, 9, ''),
    ];
    const previous = selectAll(state);
    const laterState = reduce(
      [signInAction, IAdDetailActions.sendAdDetailRequest(10), CategoryActions.getSubCategory(5, 1)],
      state,
    );
    selectAll(laterState).forEach((model, index) => void expect(model).toBe(previous[index]));
  });

  it('only create a new card for the ad whose favourite status has changed', () => {
    const ads: ListedAd[] = [createAd(1), createAd(2), createAd(3)];
    const state = reduce([SearchItemsActions.searchItemsSuccess(ads, 1, false, 3)]);
    const previous = SearchAdItemsSelector(state).searchItems;
    const markedState = reduce([SearchItemsActions.updateSearchItemsFavoriteStatus(2, true)], state);
    const cards = SearchAdItemsSelector(markedState).searchItems;
    expect(cards.map((card, index) => card === previous[index])).toEqual([true, false, true]);
    expect(cards[1]?.isFavorite).toBe(true);
  });

  it('keep the user while a sign-out is in flight, and clear it afterwards', () => {
    const state = reduce([signInAction]);
    const previous = UserInfoSelector(state);
    expect(previous.userInfo?.name).toBe('Mariam');
    const signingOutState = reduce([AuthActions.logoutRequest()], state);
    expect(UserInfoSelector(signingOutState)).toBe(previous);
    const signedOutState = reduce([AuthActions.logoutSuccess()], signingOutState);
    expect(UserInfoSelector(signedOutState).userInfo).toBeNull();
    const result = reduce(
      [UserActiveAdActions.userActiveAdSuccess(myAds), UserActiveAdActions.userActiveAdRequest()],
      signedOutState,
    );
    expect(UserActiveMainListSelector(result)).toMatchObject({ fetching: false, adItems: [] });
  });
});

describe('an opened ad', () => {
  const state = reduce([
    IAdDetailActions.adItemsDetail({
      id: 123,
      title: 'Sofa',
      pictures: [{ id: 1, url: 'old.jpg' }],
      latest_revision: { pictures: [{ id: 2, url: 'new.jpg' }] },
    }),
    IAdDetailActions.adItemsDetail({ id: 123, draft_id: 123, title: 'Draft sofa' }),
    IAdDetailActions.adItemsDetail({ adId: 123, title: 'Car', zelNextCategory: 'vehicles', isZelNext: true }),
  ]);

  it('is found by its back end, id and draft flag', () => {
    const titles = [
      AdDetailSelector(state, '123', ''),
      AdDetailSelector(state, '123', '', true),
      AdDetailSelector(state, '123', 'vehicles'),
      AdDetailSelector(state, '123', 'properties'),
    ].map(({ itemDetail }) => itemDetail?.title);
    expect(titles).toEqual(['Sofa', 'Draft sofa', 'Car', undefined]);
  });

  it("ends its loading state even if the ad hasn't changed", () => {
    const lampAction = IAdDetailActions.adItemsDetail({ id: 77, title: 'Lamp' });
    const loadingState = reduce([lampAction, IAdDetailActions.sendAdDetailRequest(77)]);
    expect(AdDetailSelector(loadingState, 77, '').fetching).toBe(true);
    expect(AdDetailSelector(reduce([structuredClone(lampAction)], loadingState), 77, '').fetching).toBe(false);
  });

  it('provides the pictures of its latest revision to the edit form', () => {
    expect(AdDetailImagesSelector(state, 123, '').organizedImages).toEqual([{ id: '2', url: 'new.jpg' }]);
    expect(AdDetailImagesSelector(state, 123, '', true).organizedImages).toEqual([]);
  });
});

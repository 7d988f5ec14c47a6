import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useStore } from 'react-redux';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { useHasTransitionEnded } from '@/components/hooks/useHasTransitionEnded';
import { useSkeletonLoading } from '@/components/hooks/useSkeletonLoading';
import { isShowroomCategory, JOB_PARAMS } from '@/config/FilterConstants';
import { isPropertyCategory } from '@/config/PropertiesConstants';
import { runAfterInteractions } from '@/platform/interactions';
import { createLoadFeaturedAdsAction } from '@/store/categories/createLoadFeaturedAdsAction';
import {
  getSubCategoryIds,
  ShowroomSelector,
  SubCategoryFeaturedSelector,
  SubCategorySelector,
} from '@/store/categories/levelSelectors';
import { SubCategoryRefreshingSelector } from '@/store/categories/selectors';
import { CategoryActions, SubCategoryFeaturedActions } from '@/store/categories/slice';
import type { RootState } from '@/store/RootReducers';
import { lookUpByKey } from '@/utils/ValueHelpers';
import { type CategoryLevel, isRewardsCategory } from './useCreateRowPressHandler';

const { getSubCategory, getJobSubCategory, getShowrooms, removeSubCategory } = CategoryActions;

/** Creates the action that loads the sub-categories or showrooms of a level. `keyword` filters showrooms. */
function createLevelRequest({ categoryId, path }: CategoryLevel, refreshing: boolean, keyword?: string) {
  const lastId = path.at(-1) ?? categoryId;
  const jobParams = lookUpByKey(JOB_PARAMS, categoryId)?.subCategory;
  if (jobParams) return getJobSubCategory(categoryId, jobParams.bundle, jobParams.field_name, refreshing);
  if (isShowroomCategory(lastId)) return getShowrooms(categoryId, lastId, keyword, refreshing);
  return getSubCategory(lastId, categoryId, refreshing);
}

/**
 * Loads the sub-categories or showrooms of a level, and the featured ads above them. Failed requests are repeated when
 * the user returns to the screen.
 */
export function useSubCategoriesAndFeaturedAds(level: CategoryLevel, hasTopRow: boolean) {
  const { categoryId, path } = level;
  const hasFeatured = hasTopRow && !isRewardsCategory(categoryId);
  const store = useStore<RootState>();
  const isFocused = useIsFocused();
  const isSettled = useHasTransitionEnded();
  const isJustOpened = useSkeletonLoading();
  const hasShowrooms = isShowroomCategory(path.at(-1));
  const list = useAppSelector((state) => SubCategorySelector(state, categoryId, path));
  const { showrooms } = useAppSelector((state) => ShowroomSelector(state, categoryId, path));
  const featured = useAppSelector((state) => SubCategoryFeaturedSelector(state, categoryId, path));
  const refreshing = useAppSelector(SubCategoryRefreshingSelector);
  const keyword = useRef('');
  const [isSearching, setSearching] = useState(false);

  const load = (isRefresh = false) => void store.dispatch(createLevelRequest(level, isRefresh, keyword.current));
  const loadFeatured = () => {
    const request = hasFeatured && createLoadFeaturedAdsAction(categoryId, path.at(-1));
    if (request) store.dispatch(request);
  };

  // When the screen opens, stored lists are loaded again as well, because they may be outdated.
  const isOpened = useRef(false);
  const loadIfMissing = useEffectEvent(() => {
    if (!isOpened.current || !list.isLoaded) load();
    if (!isOpened.current || !featured.isLoaded) loadFeatured();
    isOpened.current = true;
    setSearching(false);
  });
  useEffect(() => {
    if (isFocused && isSettled) loadIfMissing();
  }, [isFocused, isSettled]);

  // Showrooms and the levels of properties are loaded again whenever the user opens them. The stored showrooms may also
  // be limited to those that match a search text.
  const removeStoredLevels = useEffectEvent(() => {
    if (hasShowrooms) return void store.dispatch(removeSubCategory([String(path.at(-1))], categoryId));
    const isTopLevelOfProperties = !path.length && isPropertyCategory(categoryId);
    if (!isTopLevelOfProperties) return;
    runAfterInteractions(() => {
      const levels = getSubCategoryIds(store.getState(), categoryId).map(String);
      store.dispatch(removeSubCategory(levels, categoryId));
      store.dispatch(SubCategoryFeaturedActions.removeSubcategoryFeatured(levels));
    });
  });
  useEffect(() => () => removeStoredLevels(), []);

  const isBusy = list.fetching || list.subCategoryFetching;
  // After an error, a loaded list stays visible. Only a failed showroom search hides it, because the old list doesn't
  // match the new search text.
  const error = (list.isLoaded && !isSearching) || isJustOpened ? '' : list.error;
  return {
    subCategories: list.subCategories,
    showrooms,
    error,
    isLoading: (!list.isLoaded && !error) || (isSearching && isBusy),
    featured: hasFeatured ? featured.items : [],
    isLoadingFeatured: hasFeatured && !featured.isLoaded && (isJustOpened || featured.fetching),
    refreshing,
    load,
    refresh: () => {
      setSearching(false);
      load(true);
      if (!featured.isLoaded) loadFeatured();
    },
    searchShowrooms: (text: string) => {
      if (text === keyword.current) return;
      keyword.current = text;
      setSearching(true);
      load();
    },
  };
}

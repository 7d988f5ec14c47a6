import { useOfferFilters } from '@rewards/forScreens';
import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { AdOptionsActions } from '@/store/adOptions/slice';
import { hasLoadedCategoriesAndOptions } from '@/store/categories/sagas';
import { CategoryActions } from '@/store/categories/slice';
import type { RootState } from '@/store/RootReducers';
import { getCategoryIdPath, getFilterBackEnd, SearchFilterOrderSelector } from '@/store/search/filterModel';
import type { SearchValues } from '@/store/search/searchValues';
import { getFilterState, toIdList } from './getFilterState';

const { getZelNextCarOptionsRequestByName, getShowroomValuesRequest, propertyFilterOrdersRequest } = AdOptionsActions;

/** Returns undefined unless exactly one id is selected, because models are only loaded for a single make. */
function getSingleId(value: unknown) {
  const ids = toIdList(value);
  return ids.length === 1 ? String(ids[0]) : undefined;
}

/**
 * Returns the filters of a search with their options. Loads those that depend on the search: the filters of a property
 * type, the models of the selected make, and the trims of the selected model.
 */
export function useFilters(search: SearchValues) {
  const store = useStore<RootState>();
  const idPath = getCategoryIdPath(search);
  const [category = 0, ...path] = idPath;
  const source = getFilterBackEnd(idPath);
  const filterModel = useAppSelector((state) => SearchFilterOrderSelector(state, idPath));

  const scope = idPath.join('/');
  const loadProperties = useEffectEvent(() => {
    const { propertiesFilterPath, error } = store.getState().optionsList;
    if (propertiesFilterPath !== scope || error) store.dispatch(propertyFilterOrdersRequest(category, path));
  });
  const areCategoriesLoaded = !!filterModel.categoryData;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each property type has its own filters.
  useEffect(() => {
    // The request needs the categories to tell rent from sale. They may still be loading if a link opened this screen.
    if (source === 'properties' && areCategoriesLoaded) loadProperties();
  }, [source, scope, areCategoriesLoaded]);

  const isShowroom = source === 'showroom';
  const chosenMake = getSingleId(isShowroom ? search.vehicle_make : source === 'vehicles' && search.vehicleMakes);
  const chosenModel = chosenMake && getSingleId(isShowroom ? search.vehicle_make_model : search.vehicleModels);
  const loadDependentOptions = (make: string, carModel?: string) => {
    if (!isShowroom) return store.dispatch(getZelNextCarOptionsRequestByName(make, carModel));
    const subCategoryId = path.at(-1) ?? 0;
    const [id, parentIds, field] = carModel
      ? [carModel, [subCategoryId, make], 'vehicle_trims']
      : [make, [subCategoryId], 'vehicle_models'];
    const entry = filterModel.filterOrder?.find(({ name }) => name === (carModel ? 'Model' : 'Make'));
    const selectedLabel = entry && getFilterState(entry, filterModel.filterValues[entry.name], search).labels[0];
    return store.dispatch(getShowroomValuesRequest(id, parentIds, [field], selectedLabel ?? ''));
  };
  const loadModels = useEffectEvent(loadDependentOptions);
  useEffect(() => {
    if (chosenMake) loadModels(chosenMake);
  }, [chosenMake]);
  useEffect(() => {
    if (chosenMake && chosenModel) loadModels(chosenMake, chosenModel);
  }, [chosenMake, chosenModel]);

  const offers = useOfferFilters(category === CATEGORIES_IDS.ZelloraRewards);
  const categoriesError = useAppSelector((state) => state.categoryData.error);
  const areCategoriesLoading = useAppSelector((state) => !hasLoadedCategoriesAndOptions(state)) && !categoriesError;
  const arePropertyFiltersMissing = useAppSelector(
    (state) => source === 'properties' && state.optionsList.propertiesFilterPath !== scope,
  );
  if (offers) return { ...filterModel, ...offers, source };
  return {
    ...filterModel,
    source,
    error: filterModel.error || categoriesError,
    isLoading: filterModel.fetching || areCategoriesLoading || (areCategoriesLoaded && arePropertyFiltersMissing),
    reload: () => {
      if (source === 'properties' && areCategoriesLoaded)
        return store.dispatch(propertyFilterOrdersRequest(category, path));
      if (!filterModel.filterOrder?.length) return store.dispatch(CategoryActions.getCategories(true));
      if (chosenMake) loadDependentOptions(chosenMake);
      if (chosenMake && chosenModel) loadDependentOptions(chosenMake, chosenModel);
    },
  };
}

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
function getOnlySelectedId(value: unknown) {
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
  // The other back ends send the models of all makes at once.
  const loadsModelsByMake = isShowroom || source === 'vehicles';
  const selectedMakes = isShowroom ? search.vehicle_make : search.vehicleMakes;
  const selectedModels = isShowroom ? search.vehicle_make_model : search.vehicleModels;
  const chosenMake = loadsModelsByMake ? getOnlySelectedId(selectedMakes) : undefined;
  const chosenModel = chosenMake ? getOnlySelectedId(selectedModels) : undefined;
  const getSelectedLabel = (filterName: string) => {
    const entry = filterModel.filterOrder?.find(({ name }) => name === filterName);
    if (!entry) return '';
    const [label = ''] = getFilterState(entry, filterModel.filterValues[filterName], search).labels;
    return label;
  };
  const loadModels = (make: string) => {
    if (!isShowroom) return store.dispatch(getZelNextCarOptionsRequestByName(make));
    const parentIds = [path.at(-1) ?? 0];
    return store.dispatch(getShowroomValuesRequest(make, parentIds, ['vehicle_models'], getSelectedLabel('Make')));
  };
  const loadTrims = (make: string, carModel: string) => {
    if (!isShowroom) return store.dispatch(getZelNextCarOptionsRequestByName(make, carModel));
    const parentIds = [path.at(-1) ?? 0, make];
    return store.dispatch(getShowroomValuesRequest(carModel, parentIds, ['vehicle_trims'], getSelectedLabel('Model')));
  };
  const handleMakeChange = useEffectEvent(loadModels);
  useEffect(() => {
    if (chosenMake) handleMakeChange(chosenMake);
  }, [chosenMake]);
  const handleModelChange = useEffectEvent(loadTrims);
  useEffect(() => {
    if (chosenMake && chosenModel) handleModelChange(chosenMake, chosenModel);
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
      if (chosenMake) loadModels(chosenMake);
      if (chosenMake && chosenModel) loadTrims(chosenMake, chosenModel);
    },
  };
}

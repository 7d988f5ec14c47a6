import { useOfferFilters } from '@rewards/forScreens';
import { useEffect, useEffectEvent } from 'react';
import { useStore } from 'react-redux';
import { useAppSelector } from '@/components/hooks/storeHooks';
import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { AdOptionsActions } from '@/store/adOptions/slice';
import { CategoryActions } from '@/store/categories/slice';
import { hasCategories } from '@/store/categories/tasks';
import type { RootState } from '@/store/RootReducers';
import { filterSourceOf, idPathOf, SearchFilterOrderSelector } from '@/store/search/filterModel';
import type { SearchValues } from '@/store/search/searchValues';
import { idsIn, readOptionFilter } from './filterOptions';

const { getZelNextCarOptionsRequestByName, getShowroomValuesRequest, propertyFilterOrdersRequest } = AdOptionsActions;

/** The one that is chosen: two makes have no models in common. */
function onlyOne(value: unknown) {
  const ids = idsIn(value);
  return ids.length === 1 ? String(ids[0]) : undefined;
}

/**
 * The filters of a search with their options. What the start has not brought is loaded here: the filters of a type of
 * property, the models of the chosen make, and the trims of a model.
 */
export function useFilterOptions(search: SearchValues) {
  const store = useStore<RootState>();
  const idPath = idPathOf(search);
  const [category = 0, ...path] = idPath;
  const source = filterSourceOf(idPath);
  const model = useAppSelector((state) => SearchFilterOrderSelector(state, idPath));

  const scope = idPath.join('/');
  const loadProperties = useEffectEvent(() => {
    const { propertiesOf, error } = store.getState().optionsList;
    if (propertiesOf !== scope || error) store.dispatch(propertyFilterOrdersRequest(category, path));
  });
  const isKnown = !!model.categoryData;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each type of property has filters of its own.
  useEffect(() => {
    // Whether it rents or sells is written in the categories, which a link can be ahead of.
    if (source === 'properties' && isKnown) loadProperties();
  }, [source, scope, isKnown]);

  const isShowroom = source === 'showroom';
  const chosenMake = onlyOne(isShowroom ? search.vehicle_make : source === 'vehicles' && search.vehicleMakes);
  const chosenModel = chosenMake && onlyOne(isShowroom ? search.vehicle_make_model : search.vehicleModels);
  const loadBelow = (makeOf: string, modelOf?: string) => {
    if (!isShowroom) return store.dispatch(getZelNextCarOptionsRequestByName(makeOf, modelOf));
    const sub = path.at(-1) ?? 0;
    const [id, above, field] = modelOf ? [modelOf, [sub, makeOf], 'vehicle_trims'] : [makeOf, [sub], 'vehicle_models'];
    const entry = model.filterOrder?.find(({ name }) => name === (modelOf ? 'Model' : 'Make'));
    const picked = entry && readOptionFilter(entry, model.filterValues[entry.name], search).labels[0];
    return store.dispatch(getShowroomValuesRequest(id, above, [field], picked ?? ''));
  };
  const loadModels = useEffectEvent(loadBelow);
  useEffect(() => {
    if (chosenMake) loadModels(chosenMake);
  }, [chosenMake]);
  useEffect(() => {
    if (chosenMake && chosenModel) loadModels(chosenMake, chosenModel);
  }, [chosenMake, chosenModel]);

  const offers = useOfferFilters(category === CATEGORIES_IDS.ZelloraRewards);
  const startError = useAppSelector((state) => state.categoryData.error);
  const isStarting = useAppSelector((state) => !hasCategories(state)) && !startError;
  const isNext = useAppSelector((state) => source === 'properties' && state.optionsList.propertiesOf !== scope);
  if (offers) return { ...model, ...offers, source };
  return {
    ...model,
    source,
    error: model.error || startError,
    isLoading: model.fetching || isStarting || (isKnown && isNext),
    /** Asks once more for what did not come. */
    reload: () => {
      if (source === 'properties' && isKnown) return store.dispatch(propertyFilterOrdersRequest(category, path));
      if (!model.filterOrder?.length) return store.dispatch(CategoryActions.getCategories(true));
      if (chosenMake) loadBelow(chosenMake);
      if (chosenMake && chosenModel) loadBelow(chosenMake, chosenModel);
    },
  };
}

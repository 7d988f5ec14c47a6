import type { PropertyOptionsByField } from '@/services/adapters/propertyOptions';
import type { FilterOrderEntry, OptionsByField, OptionTree } from '@/services/records/options';
import type { PropertyAgent } from '@/services/records/properties';
import type { Id } from '@/services/records/schema';
import { clearLoadingState, createErrorPayload, feature, setError, startLoading } from '../feature';
import {
  type ChangedWarrantyField,
  getAllWarrantyOptions,
  getCurrentYearAndMonth,
  getValidWarrantyOptions,
} from './warranty';

export type OptionListsByField = Record<string, OptionTree>;

export type FilterOrdersByCategory = Record<string, readonly FilterOrderEntry[]>;

const initialState = {
  error: '',
  fetching: false,
  options: undefined as OptionListsByField | undefined,
  /** The options for cars. Models and trims are those of the make and model selected in the open form. */
  carFilters: undefined as Partial<OptionsByField> | undefined,
  /** Models and trims of the car search filters. */
  searchedCars: { vehicleModels: undefined, vehicleTrims: undefined } as Partial<OptionsByField>,
  filterOrders: undefined as FilterOrdersByCategory | undefined,
  filterValues: undefined as Record<string, OptionTree> | undefined,
  propertyAgents: undefined as readonly PropertyAgent[] | undefined,
  propertiesFilters: undefined as PropertyOptionsByField | undefined,
  /**
   * The category whose search filters are in `propertiesFilters`, as a path of ids such as "1/23". Empty if
   * `propertiesFilters` contains the options of a posting form.
   */
  propertiesFilterPath: '',
  showroomFilterOrders: undefined as readonly FilterOrderEntry[] | undefined,
  /** Filter options of a showroom. The nested levels are keyed by the ids of the sub-category, make and model. */
  showroomFilterValues: undefined as Record<string, OptionTree> | undefined,
};
type AdOptionsState = typeof initialState;

/**
 * Clears the trims. Without a `model`, the make has changed, so the models are cleared too. Undefined means "not
 * loaded"; an empty list would mean that there are no options.
 */
const clearDependentOptions = (lists: Partial<OptionsByField> | undefined, model?: Id): Partial<OptionsByField> => ({
  ...lists,
  vehicleTrims: undefined,
  ...(!model && { vehicleModels: undefined }),
});

function startPropertyOptionsLoad(state: AdOptionsState) {
  startLoading(state);
  state.propertiesFilters = undefined;
  state.propertiesFilterPath = '';
}

export const {
  Actions: AdOptionsActions,
  Types: AdOptionsTypes,
  Reducer: AdOptionListReducer,
} = feature({
  state: initialState,
  actions: {
    getShowroomValuesRequest: (
      id: Id,
      parentId: readonly Id[],
      fieldName: readonly string[],
      selectedValue: string,
    ) => ({ id, parentId, fieldName, selectedValue }),
    getOptionsFailure: createErrorPayload,
    addFeatures: (
      features: OptionListsByField,
      filters: { filterOrders?: FilterOrdersByCategory; filterValues?: Record<string, OptionTree> } = {},
      carFilters?: Partial<OptionsByField>,
    ) => ({ features, filters, carFilters }),
    addShowroomFilterOrders: (filterOrder: { showroomFilterOrders: readonly FilterOrderEntry[] }) => ({ filterOrder }),
    addShowroomFilterValues: (filterValue: Record<string, OptionTree>) => ({ filterValue }),
    getZelNextCarOptionsRequest: (makeId: Id, modelId?: Id) => ({ makeId, modelId }),
    getZelNextCarOptionsSuccess: (dependantOptions: OptionsByField, isSearch = false) => ({
      dependantOptions,
      isSearch,
    }),
    getPropertiesOptionsRequest: (purpose_id: Id, category_id: Id, property_type_id: Id, topCategoryId?: Id) => ({
      purpose_id,
      category_id,
      property_type_id,
      topCategoryId,
    }),
    propertyFilterOrdersRequest: (categoryId: Id, subcategoryIdArray: readonly Id[]) => ({
      categoryId,
      subcategoryIdArray,
    }),
    getPropertiesFiltersSuccess: (
      filterOrder?: readonly FilterOrderEntry[],
      categoryId?: Id,
      propertiesFilters?: PropertyOptionsByField,
    ) => ({ filterOrder, categoryId, propertiesFilters }),
    getPropertiesAgentSuccess: (propertyAgents: readonly PropertyAgent[]) => ({ propertyAgents }),
    getZelNextCarOptionsRequestByName: (makeName: string, modelName?: string) => ({ makeName, modelName }),
    filterWarrantyOptions: (selectedObj: ChangedWarrantyField) => ({ selectedObj, now: getCurrentYearAndMonth() }),
    resetWarrantyOptions: () => ({ now: getCurrentYearAndMonth() }),
  },
  on: {
    getShowroomValuesRequest: (state, { fieldName: fieldPath }) => {
      startLoading(state);
      const field = fieldPath.at(-1) ?? '';
      const { [field]: _outdatedOptions, ...others } = state.showroomFilterValues ?? {};
      state.showroomFilterValues = others;
    },
    getOptionsFailure: setError,
    // Dispatched at startup while screens may be loading other options, so `fetching` and `error` stay unchanged.
    addFeatures: (state, { features, filters, carFilters }) => {
      Object.assign(state, filters, carFilters && { carFilters }, { options: { ...state.options, ...features } });
    },
    addShowroomFilterOrders: (state, { filterOrder }) => {
      clearLoadingState(state);
      state.showroomFilterOrders = filterOrder.showroomFilterOrders;
    },
    addShowroomFilterValues: (state, { filterValue }) => {
      clearLoadingState(state);
      state.showroomFilterValues = { ...state.showroomFilterValues, ...filterValue };
    },
    getZelNextCarOptionsRequest: (state, { modelId }) => {
      startLoading(state);
      state.carFilters = clearDependentOptions(state.carFilters, modelId);
    },
    getZelNextCarOptionsRequestByName: (state, { modelName }) => {
      startLoading(state);
      state.searchedCars = clearDependentOptions(state.searchedCars, modelName);
    },
    getZelNextCarOptionsSuccess: (state, { dependantOptions, isSearch }) => {
      clearLoadingState(state);
      const lists = isSearch ? 'searchedCars' : 'carFilters';
      state[lists] = { ...state[lists], ...dependantOptions };
    },
    getPropertiesOptionsRequest: startPropertyOptionsLoad,
    propertyFilterOrdersRequest: (state, { categoryId, subcategoryIdArray }) => {
      startPropertyOptionsLoad(state);
      state.propertiesFilterPath = [categoryId, ...subcategoryIdArray].join('/');
      state.filterOrders = { ...state.filterOrders, [categoryId]: [] };
    },
    getPropertiesFiltersSuccess: (state, { filterOrder, categoryId, propertiesFilters }) => {
      state.fetching = false;
      if (filterOrder && categoryId) state.filterOrders = { ...state.filterOrders, [categoryId]: filterOrder };
      if (propertiesFilters) state.propertiesFilters = propertiesFilters;
      // Only search filters have a `filterOrder`. Without it, the options are for a posting form.
      if (!filterOrder) state.propertiesFilterPath = '';
    },
    getPropertiesAgentSuccess: (state, { propertyAgents }) => {
      state.propertyAgents = propertyAgents;
    },
    filterWarrantyOptions: (state, { selectedObj, now }) => {
      clearLoadingState(state);
      state.carFilters = { ...state.carFilters, ...getValidWarrantyOptions(state.carFilters ?? {}, selectedObj, now) };
    },
    resetWarrantyOptions: (state, { now }) => {
      clearLoadingState(state);
      state.carFilters = { ...state.carFilters, ...getAllWarrantyOptions(now.year) };
    },
  },
});

import type { PropertyOptions } from '@/services/adapters/propertyOptions';
import type { FilterOrderEntry, OptionLists, OptionTree } from '@/services/records/options';
import type { PropertyAgent } from '@/services/records/properties';
import type { Id } from '@/services/records/readers';
import { begin, end, fail, failure, feature } from '../feature';
import { allWarrantyOptions, type PickedWarranty, thisMonth, warrantyOptions } from './warranty';

/** By the form field's key. */
export type FormOptions = Record<string, OptionTree>;

/** By category id. */
export type FilterOrders = Record<string, readonly FilterOrderEntry[]>;

const noOptions = {
  error: '',
  fetching: false,
  options: undefined as FormOptions | undefined,
  /** What is offered for cars; the models and trims are those of the open form. */
  carFilters: undefined as Partial<OptionLists> | undefined,
  /** The models and trims by which a search is filtered. */
  searchedCars: { vehicleModels: undefined, vehicleTrims: undefined } as Partial<OptionLists>,
  filterOrders: undefined as FilterOrders | undefined,
  filterValues: undefined as Record<string, OptionTree> | undefined,
  /** The agents of the user's property company. */
  propertyAgents: undefined as readonly PropertyAgent[] | undefined,
  propertiesFilters: undefined as PropertyOptions | undefined,
  /** Whose they are, while a search is filtered: a path of categories. */
  propertiesOf: '',
  showroomFilterOrders: undefined as readonly FilterOrderEntry[] | undefined,
  /** A showroom's makes, models and trims, under the ids that were picked to reach them. */
  showroomFilterValues: undefined as Record<string, OptionTree> | undefined,
};
type AdOptions = typeof noOptions;

/**
 * The old make's models and the old model's trims must not be picked for the new one. A list that did not come stays
 * away, since an empty one says that there is nothing to choose.
 */
const withoutOld = (lists: Partial<OptionLists> | undefined, model?: Id): Partial<OptionLists> => ({
  ...lists,
  vehicleTrims: undefined,
  ...(!model && { vehicleModels: undefined }),
});

function askForProperties(state: AdOptions) {
  begin(state);
  state.propertiesFilters = undefined;
  state.propertiesOf = '';
}

export const {
  Actions: AdOptionsActions,
  Types: AdOptionsTypes,
  Reducer: AdOptionListReducer,
} = feature({
  state: noOptions,
  actions: {
    getShowroomValuesRequest: (
      id: Id,
      parentId: readonly Id[],
      fieldName: readonly string[],
      selectedValue: string,
    ) => ({ id, parentId, fieldName, selectedValue }),
    getOptionsFailure: failure,
    addFeatures: (
      features: FormOptions,
      filters: { filterOrders?: FilterOrders; filterValues?: Record<string, OptionTree> } = {},
      carFilters?: Partial<OptionLists>,
    ) => ({ features, filters, carFilters }),
    addShowroomFilterOrders: (filterOrder: { showroomFilterOrders: readonly FilterOrderEntry[] }) => ({ filterOrder }),
    addShowroomFilterValues: (filterValue: Record<string, OptionTree>) => ({ filterValue }),
    getZelNextCarOptionsRequest: (makeId: Id, modelId?: Id) => ({ makeId, modelId }),
    getZelNextCarOptionsSuccess: (dependantOptions: OptionLists, isSearch = false) => ({ dependantOptions, isSearch }),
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
      propertiesFilters?: PropertyOptions,
    ) => ({ filterOrder, categoryId, propertiesFilters }),
    getPropertiesAgentSuccess: (propertyAgents: readonly PropertyAgent[]) => ({ propertyAgents }),
    getZelNextCarOptionsRequestByName: (makeName: string, modelName?: string) => ({ makeName, modelName }),
    filterWarrantyOptions: (selectedObj: PickedWarranty) => ({ selectedObj, now: thisMonth() }),
    resetWarrantyOptions: () => ({ now: thisMonth() }),
  },
  on: {
    getShowroomValuesRequest: (state, { fieldName }) => {
      begin(state);
      const { [fieldName.at(-1) ?? '']: _, ...others } = state.showroomFilterValues ?? {};
      state.showroomFilterValues = others;
    },
    getOptionsFailure: fail,
    // The start brings these while a screen may be loading, or have failed to load, options of its own.
    addFeatures: (state, { features, filters, carFilters }) => {
      Object.assign(state, filters, carFilters && { carFilters }, { options: { ...state.options, ...features } });
    },
    addShowroomFilterOrders: (state, { filterOrder }) => {
      end(state);
      state.showroomFilterOrders = filterOrder.showroomFilterOrders;
    },
    addShowroomFilterValues: (state, { filterValue }) => {
      end(state);
      state.showroomFilterValues = { ...state.showroomFilterValues, ...filterValue };
    },
    getZelNextCarOptionsRequest: (state, { modelId }) => {
      begin(state);
      state.carFilters = withoutOld(state.carFilters, modelId);
    },
    getZelNextCarOptionsRequestByName: (state, { modelName }) => {
      begin(state);
      state.searchedCars = withoutOld(state.searchedCars, modelName);
    },
    getZelNextCarOptionsSuccess: (state, { dependantOptions, isSearch }) => {
      end(state);
      const lists = isSearch ? 'searchedCars' : 'carFilters';
      state[lists] = { ...state[lists], ...dependantOptions };
    },
    getPropertiesOptionsRequest: askForProperties,
    propertyFilterOrdersRequest: (state, { categoryId, subcategoryIdArray }) => {
      askForProperties(state);
      state.propertiesOf = [categoryId, ...subcategoryIdArray].join('/');
      state.filterOrders = { ...state.filterOrders, [categoryId]: [] };
    },
    getPropertiesFiltersSuccess: (state, { filterOrder, categoryId, propertiesFilters }) => {
      state.fetching = false;
      if (filterOrder && categoryId) state.filterOrders = { ...state.filterOrders, [categoryId]: filterOrder };
      if (propertiesFilters) state.propertiesFilters = propertiesFilters;
      // A form has loaded its own.
      if (!filterOrder) state.propertiesOf = '';
    },
    getPropertiesAgentSuccess: (state, { propertyAgents }) => {
      state.propertyAgents = propertyAgents;
    },
    filterWarrantyOptions: (state, { selectedObj, now }) => {
      end(state);
      state.carFilters = { ...state.carFilters, ...warrantyOptions(state.carFilters ?? {}, selectedObj, now) };
    },
    resetWarrantyOptions: (state, { now }) => {
      end(state);
      state.carFilters = { ...state.carFilters, ...allWarrantyOptions(now.year) };
    },
  },
});

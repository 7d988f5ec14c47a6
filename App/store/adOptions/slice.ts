import type { PropertyOptions } from '@/services/adapters/propertyOptions';
import type { FilterOrderEntry, OptionLists, OptionTree } from '@/services/records/options';
import type { PropertyAgent } from '@/services/records/properties';
import type { Id } from '@/services/records/readers';
import { begin, end, fail, failure, feature, none } from '../feature';
import { allWarrantyOptions, type PickedWarranty, thisMonth, warrantyOptions } from './warranty';

/** By the form field's key. */
export type FormOptions = Record<string, OptionTree>;

/** By category id. */
export type FilterOrders = Record<string, readonly FilterOrderEntry[]>;

const noOptions = {
  error: '',
  fetching: false,
  options: undefined as FormOptions | undefined,
  carFilters: undefined as Partial<OptionLists> | undefined,
  /** Whether the models and trims in them are those of a search, not of a form. */
  areCarsSearched: false,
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
function askForCars(state: AdOptions, picked: { modelId?: Id; makeName?: string; modelName?: string }) {
  begin(state);
  state.areCarsSearched = picked.makeName !== undefined;
  state.carFilters = { ...state.carFilters, vehicleTrims: undefined };
  if (!picked.modelId && !picked.modelName) state.carFilters = { ...state.carFilters, vehicleModels: undefined };
}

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
    getZelNextCarOptionsSuccess: (dependantOptions: OptionLists) => ({ dependantOptions }),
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
    /** From here on the lists of cars are the form's, until somebody searches. */
    carFormOpened: none,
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
    getZelNextCarOptionsRequest: askForCars,
    getZelNextCarOptionsSuccess: (state, { dependantOptions }) => {
      end(state);
      state.carFilters = { ...state.carFilters, ...dependantOptions };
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
    getZelNextCarOptionsRequestByName: askForCars,
    filterWarrantyOptions: (state, { selectedObj, now }) => {
      end(state);
      state.carFilters = { ...state.carFilters, ...warrantyOptions(state.carFilters ?? {}, selectedObj, now) };
    },
    carFormOpened: (state) => {
      state.areCarsSearched = false;
    },
    resetWarrantyOptions: (state, { now }) => {
      end(state);
      state.carFilters = { ...state.carFilters, ...allWarrantyOptions(now.year) };
    },
  },
});

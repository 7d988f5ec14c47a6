import { all, put, type SagaGenerator } from 'typed-redux-saga';
import { INITIAL_PROPERTY_FILTER_ORDERS, PROPERTIES_CATEGORIES_SALE } from '@/config/PropertiesConstants';
import {
  cleanPropertiesFilterOptions,
  getPropertiesCategoryFilter,
  getZelNPropertyPurposeId,
  type PropertyOptions,
} from '@/services/adapters/propertyOptions';
import { callServer } from '@/services/callServer';
import type { OptionTree } from '@/services/records/options';
import type { PropertyPostingPermission } from '@/services/records/properties';
import type { Id } from '@/services/records/schema';
import { lookUp } from '@/utils/ValueHelpers';
import type { ApiClients } from '../apiClients';
import { reportAndGetMessage } from '../reportError';
import { AdOptionsActions } from './slice';

// Sagas for options that depend on an earlier selection, such as the models of a make.

type RequestAction<Creator extends keyof typeof AdOptionsActions> = ReturnType<(typeof AdOptionsActions)[Creator]>;

/** Loads the models of a make, or the trims of a model, for search filters, which identify both by name. */
export function* getZelNextModelTrimsByName(
  clients: ApiClients,
  { makeName, modelName }: RequestAction<'getZelNextCarOptionsRequestByName'>,
) {
  const trimsQuery = modelName ? { 'model-name': modelName, 'vehicle-makes': makeName } : undefined;
  yield* loadCarOptions(clients, trimsQuery, { 'make-name': makeName }, true);
}

/** Loads the models of a make, or the trims of a model, for forms, which identify both by id. */
export function* getZelNextModelTrims(
  clients: ApiClients,
  { makeId, modelId }: RequestAction<'getZelNextCarOptionsRequest'>,
) {
  const trimsQuery = modelId ? { 'model-id': modelId, 'vehicle-makes': makeId } : undefined;
  yield* loadCarOptions(clients, trimsQuery, { 'make-id': makeId });
}

function* loadCarOptions(
  { vehicles }: ApiClients,
  trimsQuery: object | undefined,
  modelsQuery: object,
  isSearch = false,
) {
  try {
    const operation = trimsQuery ? vehicles.getCarTrimOptions : vehicles.getCarModelOptions;
    const { res } = yield* callServer(operation, trimsQuery ?? modelsQuery, true);
    const lists = { [trimsQuery ? 'vehicleTrims' : 'vehicleModels']: res };
    yield* put(AdOptionsActions.getZelNextCarOptionsSuccess(lists, isSearch));
  } catch (error) {
    yield* put(AdOptionsActions.getOptionsFailure(reportAndGetMessage(error)));
  }
}

/**
 * Loads the models of a showroom's make, or the trims of a model. In the store, they are nested under the ids of the
 * options that were selected before.
 */
export function* getShowroomValueList(
  { main }: ApiClients,
  { id, parentId, fieldName, selectedValue }: RequestAction<'getShowroomValuesRequest'>,
) {
  try {
    const { res } = yield* callServer(main.getShowroomsFilterValues, { id });
    const field = fieldName.at(-1);
    if (!res.values || !field) return yield* put(AdOptionsActions.addShowroomFilterValues({}));
    const selectedOptions = {
      [field === 'vehicle_trims' ? 'model_name' : 'make_name']: selectedValue,
      options: res.values,
    };
    const tree = [...parentId, id].reduceRight<OptionTree>(
      (children, parentOptionId) => ({ [parentOptionId]: children }),
      selectedOptions,
    );
    yield* put(AdOptionsActions.addShowroomFilterValues({ [field]: tree }));
  } catch (error) {
    yield* put(AdOptionsActions.getOptionsFailure(reportAndGetMessage(error)));
  }
}

/** A property type as its back end identifies it: category, purpose (for rent or for sale) and type. */
interface PropertyKind {
  category_id: Id;
  purpose_id?: Id;
  property_type_id?: Id;
}

/** Loads the options for a property type: of its search filters if `searching`, otherwise of its posting form. */
export function* getPropertiesFilter(
  { properties }: ApiClients,
  propertyType: PropertyKind,
  searching = false,
): SagaGenerator<PropertyOptions> {
  const international = Number(propertyType.category_id) === PROPERTIES_CATEGORIES_SALE.INTERNATIONAL;
  const { options, places } = yield* all({
    options: callServer(properties.getPropertiesFilterOptions, propertyType),
    places: callServer(properties.getPropertiesFilterLocations, { international, include_zone: !international }),
  });
  return cleanPropertiesFilterOptions(options.res, places.res, international, searching);
}

/**
 * Loads the filters of a property category. Until a sub-category is selected, only the filters to select one are shown.
 */
export function* getPropertiesFilterOrders(
  clients: ApiClients,
  { categoryId, subcategoryIdArray: [category_id, property_type_id] }: RequestAction<'propertyFilterOrdersRequest'>,
) {
  try {
    const category = yield* getPropertiesCategoryFilter(Number(categoryId));
    if (!category_id) {
      const initialOrder = lookUp(INITIAL_PROPERTY_FILTER_ORDERS, Number(categoryId));
      return yield* put(AdOptionsActions.getPropertiesFiltersSuccess(initialOrder, categoryId, { category }));
    }
    const purpose_id = yield* getZelNPropertyPurposeId(Number(categoryId), Number(category_id));
    const propertyType = { category_id, purpose_id, property_type_id };
    const { order, options } = yield* all({
      order: callServer(clients.properties.getPropertiesFilterOrders, propertyType),
      options: getPropertiesFilter(clients, propertyType, true),
    });
    yield* put(AdOptionsActions.getPropertiesFiltersSuccess(order.res, categoryId, { ...options, category }));
  } catch (error) {
    yield* put(AdOptionsActions.getOptionsFailure(reportAndGetMessage(error)));
  }
}

export function* getPropertiesAgent(
  { properties }: ApiClients,
  { companyUserId, subscriptionTypeId }: NonNullable<PropertyPostingPermission['subscription']>,
  defaultAgentUid?: Id,
) {
  const query = { companyUserId, subscriptionTypeId, defaultAgentUid };
  const { res } = yield* callServer(properties.getPropertiesAgents, query);
  return res;
}

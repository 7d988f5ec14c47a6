import { all, put, type SagaGenerator } from 'typed-redux-saga';
import { INITIAL_PROPERTY_FILTER_ORDERS, PROPERTIES_CATEGORIES_SALE } from '@/config/PropertiesConstants';
import {
  cleanPropertiesFilterOptions,
  getPropertiesCategoryFilter,
  getZelNPropertyPurposeId,
  type PropertyOptionsByField,
} from '@/services/adapters/propertyOptions';
import { sendRequest } from '@/services/callServer';
import type { OptionTree } from '@/services/records/options';
import type { PropertyPostingPermission } from '@/services/records/properties';
import type { Id } from '@/services/records/schema';
import { lookUpByKey } from '@/utils/ValueHelpers';
import type { ApiClients } from '../apiClients';
import { reportErrorAndGetMessage } from '../reportError';
import { AdOptionsActions } from './slice';

type RequestAction<Creator extends keyof typeof AdOptionsActions> = ReturnType<(typeof AdOptionsActions)[Creator]>;

/** Loads the models of a make for the search filters, or the trims of a model if `modelName` is set. */
export function* getZelNextModelTrimsByName(
  clients: ApiClients,
  { makeName, modelName }: RequestAction<'getZelNextCarOptionsRequestByName'>,
) {
  const trimsQuery = modelName ? { 'model-name': modelName, 'vehicle-makes': makeName } : undefined;
  yield* loadCarOptions(clients, { trimsQuery, modelsQuery: { 'make-name': makeName }, isSearch: true });
}

/** Loads the models of a make for the posting form, or the trims of a model if `modelId` is set. */
export function* getZelNextModelTrims(
  clients: ApiClients,
  { makeId, modelId }: RequestAction<'getZelNextCarOptionsRequest'>,
) {
  const trimsQuery = modelId ? { 'model-id': modelId, 'vehicle-makes': makeId } : undefined;
  yield* loadCarOptions(clients, { trimsQuery, modelsQuery: { 'make-id': makeId }, isSearch: false });
}

/** Loads trims if there is a `trimsQuery`, otherwise models. */
function* loadCarOptions(
  { vehicles }: ApiClients,
  { trimsQuery, modelsQuery, isSearch }: { trimsQuery?: object; modelsQuery: object; isSearch: boolean },
) {
  try {
    const operation = trimsQuery ? vehicles.getCarTrimOptions : vehicles.getCarModelOptions;
    const options = yield* sendRequest(operation, trimsQuery ?? modelsQuery, { showError: true });
    const lists = { [trimsQuery ? 'vehicleTrims' : 'vehicleModels']: options };
    yield* put(AdOptionsActions.getZelNextCarOptionsSuccess(lists, isSearch));
  } catch (error) {
    yield* put(AdOptionsActions.getOptionsFailure(reportErrorAndGetMessage(error)));
  }
}

/**
 * Loads the models of a make, or the trims of a model, for the filters of a showroom. They are stored under the ids of
 * their sub-category, make and model.
 */
export function* getShowroomValueList(
  { main }: ApiClients,
  { id, parentId, fieldName, selectedValue }: RequestAction<'getShowroomValuesRequest'>,
) {
  try {
    const { values } = yield* sendRequest(main.getShowroomsFilterValues, { id });
    const field = fieldName.at(-1);
    // Without new options, the action only ends the loading state.
    if (!values || !field) return yield* put(AdOptionsActions.addShowroomFilterValues({}));
    let tree: OptionTree = {
      [field === 'vehicle_trims' ? 'model_name' : 'make_name']: selectedValue,
      options: values,
    };
    for (const parentOptionId of [...parentId, id].reverse()) tree = { [parentOptionId]: tree };
    yield* put(AdOptionsActions.addShowroomFilterValues({ [field]: tree }));
  } catch (error) {
    yield* put(AdOptionsActions.getOptionsFailure(reportErrorAndGetMessage(error)));
  }
}

/** Query for the options of one type of property. `purpose_id` stands for "for rent" or "for sale". */
interface PropertyTypeQuery {
  category_id: Id;
  purpose_id?: Id;
  property_type_id?: Id;
}

/**
 * Loads the options of the posting form for a type of property, or those of the search filters if `searching` is set.
 */
export function* getPropertiesFilter(
  { properties }: ApiClients,
  propertyType: PropertyTypeQuery,
  { searching = false } = {},
): SagaGenerator<PropertyOptionsByField> {
  const international = Number(propertyType.category_id) === PROPERTIES_CATEGORIES_SALE.INTERNATIONAL;
  const { options, places } = yield* all({
    options: sendRequest(properties.getPropertiesFilterOptions, propertyType),
    places: sendRequest(properties.getPropertiesFilterLocations, { international, include_zone: !international }),
  });
  return cleanPropertiesFilterOptions(options, places, international, searching);
}

/**
 * Loads the search filters of a property category. Until the user selects a sub-category, only the filters "Category"
 * and "Type" are available.
 */
export function* getPropertiesFilterOrders(
  clients: ApiClients,
  { categoryId, subcategoryIdArray: [category_id, property_type_id] }: RequestAction<'propertyFilterOrdersRequest'>,
) {
  try {
    const category = yield* getPropertiesCategoryFilter(Number(categoryId));
    if (!category_id) {
      const initialOrder = lookUpByKey(INITIAL_PROPERTY_FILTER_ORDERS, Number(categoryId));
      return yield* put(AdOptionsActions.getPropertiesFiltersSuccess(initialOrder, categoryId, { category }));
    }
    const purpose_id = yield* getZelNPropertyPurposeId(Number(categoryId), Number(category_id));
    const propertyType = { category_id, purpose_id, property_type_id };
    const { order, options } = yield* all({
      order: sendRequest(clients.properties.getPropertiesFilterOrders, propertyType),
      options: getPropertiesFilter(clients, propertyType, { searching: true }),
    });
    yield* put(AdOptionsActions.getPropertiesFiltersSuccess(order, categoryId, { ...options, category }));
  } catch (error) {
    yield* put(AdOptionsActions.getOptionsFailure(reportErrorAndGetMessage(error)));
  }
}

export function* getPropertiesAgent(
  { properties }: ApiClients,
  { companyUserId, subscriptionTypeId }: NonNullable<PropertyPostingPermission['subscription']>,
  defaultAgentUid?: Id,
) {
  const query = { companyUserId, subscriptionTypeId, defaultAgentUid };
  return yield* sendRequest(properties.getPropertiesAgents, query);
}

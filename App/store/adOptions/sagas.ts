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

/** Loads the trims of a model for the search filters. Without a `modelName`, loads the models of the make instead. */
export function* getZelNextModelTrimsByName(
  clients: ApiClients,
  { makeName, modelName }: RequestAction<'getZelNextCarOptionsRequestByName'>,
) {
  const options = { isSearch: true };
  if (modelName)
    yield* loadCarOptions(clients, 'vehicleTrims', { 'model-name': modelName, 'vehicle-makes': makeName }, options);
  else yield* loadCarOptions(clients, 'vehicleModels', { 'make-name': makeName }, options);
}

/** Loads the trims of a model for the posting form. Without a `modelId`, loads the models of the make instead. */
export function* getZelNextModelTrims(
  clients: ApiClients,
  { makeId, modelId }: RequestAction<'getZelNextCarOptionsRequest'>,
) {
  if (modelId) yield* loadTrimsOfModel(clients, makeId, modelId);
  else yield* loadModelsOfMake(clients, makeId);
}

/** Loads the options for a car's model in the posting form. */
export const loadModelsOfMake = (clients: ApiClients, makeId: Id) =>
  loadCarOptions(clients, 'vehicleModels', { 'make-id': makeId });

/** Loads the options for a car's trim in the posting form. */
export const loadTrimsOfModel = (clients: ApiClients, makeId: Id, modelId: Id) =>
  loadCarOptions(clients, 'vehicleTrims', { 'model-id': modelId, 'vehicle-makes': makeId });

/** Loads options for the posting form, or for the search filters if `isSearch` is set. */
function* loadCarOptions(
  { vehicles }: ApiClients,
  field: 'vehicleModels' | 'vehicleTrims',
  query: object,
  { isSearch = false } = {},
) {
  try {
    const operation = field === 'vehicleTrims' ? vehicles.getCarTrimOptions : vehicles.getCarModelOptions;
    const options = yield* sendRequest(operation, query, { showError: true });
    yield* put(AdOptionsActions.getZelNextCarOptionsSuccess({ [field]: options }, isSearch));
  } catch (error) {
    yield* put(AdOptionsActions.getOptionsFailure(reportErrorAndGetMessage(error)));
  }
}

/**
 * Loads the models of the selected make, or the trims of the selected model, for the filters of a showroom. `id` and
 * `selectedValue` are the id and name of that make or model.
 */
export function* getShowroomValueList(
  { main }: ApiClients,
  { id, parentId: parentIds, fieldName: fieldPath, selectedValue }: RequestAction<'getShowroomValuesRequest'>,
) {
  try {
    const { values } = yield* sendRequest(main.getShowroomsFilterValues, { id });
    const field = fieldPath.at(-1);
    // Without new options, the action only ends the loading state.
    if (!values || !field) return yield* put(AdOptionsActions.addShowroomFilterValues({}));
    const nameField = field === 'vehicle_trims' ? 'model_name' : 'make_name';
    const optionsById = nestUnderIds([...parentIds, id], { [nameField]: selectedValue, options: values });
    yield* put(AdOptionsActions.addShowroomFilterValues({ [field]: optionsById }));
  } catch (error) {
    yield* put(AdOptionsActions.getOptionsFailure(reportErrorAndGetMessage(error)));
  }
}

/** For the ids 1 and 2, returns `{ 1: { 2: options } }`. */
const nestUnderIds = (ids: readonly Id[], options: OptionTree) =>
  ids.reduceRight<OptionTree>((inner, id) => ({ [id]: inner }), options);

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

/** Loads and stores the options of the posting form for a type of property. */
export function* getPropertiesOptions(
  clients: ApiClients,
  { category_id, purpose_id, property_type_id }: RequestAction<'getPropertiesOptionsRequest'>,
) {
  try {
    const options = yield* getPropertiesFilter(clients, { category_id, purpose_id, property_type_id });
    yield* put(AdOptionsActions.getPropertiesFiltersSuccess(undefined, undefined, options));
  } catch (error) {
    yield* put(AdOptionsActions.getOptionsFailure(reportErrorAndGetMessage(error)));
  }
}

/**
 * Loads the search filters of a property category. Until the user selects a sub-category, only the filters "Category"
 * and "Type" are available.
 */
export function* getPropertiesFilterOrders(
  clients: ApiClients,
  { categoryId: topCategoryId, subcategoryIdArray }: RequestAction<'propertyFilterOrdersRequest'>,
) {
  const [subCategoryId, propertyTypeId] = subcategoryIdArray;
  try {
    const category = yield* getPropertiesCategoryFilter(Number(topCategoryId));
    if (!subCategoryId) {
      const initialOrder = lookUpByKey(INITIAL_PROPERTY_FILTER_ORDERS, Number(topCategoryId));
      return yield* put(AdOptionsActions.getPropertiesFiltersSuccess(initialOrder, topCategoryId, { category }));
    }
    const query = {
      // The properties back end calls the sub-category `category`.
      category_id: subCategoryId,
      purpose_id: yield* getZelNPropertyPurposeId(Number(topCategoryId), Number(subCategoryId)),
      property_type_id: propertyTypeId,
    };
    const { order, options } = yield* all({
      order: sendRequest(clients.properties.getPropertiesFilterOrders, query),
      options: getPropertiesFilter(clients, query, { searching: true }),
    });
    yield* put(AdOptionsActions.getPropertiesFiltersSuccess(order, topCategoryId, { ...options, category }));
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

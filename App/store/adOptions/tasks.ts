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
import type { PropertyPermission } from '@/services/records/properties';
import type { Id } from '@/services/records/readers';
import { lookUp } from '@/utils/ValueHelpers';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import { AdOptionsActions } from './slice';

// Option lists that depend on an earlier choice, loaded once that is made.

type Asked<Creator extends keyof typeof AdOptionsActions> = ReturnType<(typeof AdOptionsActions)[Creator]>;

/** A make's models, or the trims of one of its models, for filters, which know both by name. */
export function* getZelNextModelTrimsByName(
  clients: Clients,
  { makeName, modelName }: Asked<'getZelNextCarOptionsRequestByName'>,
) {
  const trims = modelName ? { 'model-name': modelName, 'vehicle-makes': makeName } : undefined;
  yield* loadCarOptions(clients, trims, { 'make-name': makeName }, true);
}

/** The same for forms, which know both by id. */
export function* getZelNextModelTrims(clients: Clients, { makeId, modelId }: Asked<'getZelNextCarOptionsRequest'>) {
  const trims = modelId ? { 'model-id': modelId, 'vehicle-makes': makeId } : undefined;
  yield* loadCarOptions(clients, trims, { 'make-id': makeId });
}

function* loadCarOptions({ vehicles }: Clients, trims: object | undefined, models: object, isSearch = false) {
  try {
    const operation = trims ? vehicles.getCarTrimOptions : vehicles.getCarModelOptions;
    const { res } = yield* callServer(operation, trims ?? models, true);
    const lists = { [trims ? 'vehicleTrims' : 'vehicleModels']: res };
    yield* put(AdOptionsActions.getZelNextCarOptionsSuccess(lists, isSearch));
  } catch (error) {
    yield* put(AdOptionsActions.getOptionsFailure(failureMessage(error)));
  }
}

/** The models of a showroom's make, or the trims of a model, stored under the choices that led there. */
export function* getShowroomValueList(
  { main }: Clients,
  { id, parentId, fieldName, selectedValue }: Asked<'getShowroomValuesRequest'>,
) {
  try {
    const { res } = yield* callServer(main.getShowroomsFilterValues, { id });
    const field = fieldName.at(-1);
    if (!res.values || !field) return yield* put(AdOptionsActions.addShowroomFilterValues({}));
    const leaf = { [field === 'vehicle_trims' ? 'model_name' : 'make_name']: selectedValue, options: res.values };
    const tree = [...parentId, id].reduceRight<OptionTree>((below, picked) => ({ [picked]: below }), leaf);
    yield* put(AdOptionsActions.addShowroomFilterValues({ [field]: tree }));
  } catch (error) {
    yield* put(AdOptionsActions.getOptionsFailure(failureMessage(error)));
  }
}

/** A type of property, as its back end counts: the category, for rent or sale, and the type in it. */
interface PropertyKind {
  category_id: Id;
  purpose_id?: Id;
  property_type_id?: Id;
}

/** The option lists of a type of property, while `searching` those of its filters, else of its posting form. */
export function* getPropertiesFilter(
  { properties }: Clients,
  kind: PropertyKind,
  searching = false,
): SagaGenerator<PropertyOptions> {
  const international = Number(kind.category_id) === PROPERTIES_CATEGORIES_SALE.INTERNATIONAL;
  const { options, places } = yield* all({
    options: callServer(properties.getPropertiesFilterOptions, kind),
    places: callServer(properties.getPropertiesFilterLocations, { international, include_zone: !international }),
  });
  return cleanPropertiesFilterOptions(options.res, places.res, international, searching);
}

/** The filters of a property category, in their order; before a sub-category is chosen, only the ways to choose one. */
export function* getPropertiesFilterOrders(
  clients: Clients,
  { categoryId, subcategoryIdArray: [category_id, property_type_id] }: Asked<'propertyFilterOrdersRequest'>,
) {
  try {
    const category = yield* getPropertiesCategoryFilter(Number(categoryId));
    if (!category_id) {
      const first = lookUp(INITIAL_PROPERTY_FILTER_ORDERS, Number(categoryId));
      return yield* put(AdOptionsActions.getPropertiesFiltersSuccess(first, categoryId, { category }));
    }
    const purpose_id = yield* getZelNPropertyPurposeId(Number(categoryId), Number(category_id));
    const kind = { category_id, purpose_id, property_type_id };
    const { order, options } = yield* all({
      order: callServer(clients.properties.getPropertiesFilterOrders, kind),
      options: getPropertiesFilter(clients, kind, true),
    });
    yield* put(AdOptionsActions.getPropertiesFiltersSuccess(order.res, categoryId, { ...options, category }));
  } catch (error) {
    yield* put(AdOptionsActions.getOptionsFailure(failureMessage(error)));
  }
}

/** The agents for whom a property company may post. */
export function* getPropertiesAgent(
  { properties }: Clients,
  { companyUserId, subscriptionTypeId }: NonNullable<PropertyPermission['subscription']>,
  defaultAgentUid?: Id,
) {
  const query = { companyUserId, subscriptionTypeId, defaultAgentUid };
  const { res } = yield* callServer(properties.getPropertiesAgents, query);
  return res;
}

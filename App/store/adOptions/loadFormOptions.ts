import { all, put, select } from 'typed-redux-saga';
import { CATEGORIES_IDS, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import { ZELNP_PROPERTIES_IDS } from '@/config/PropertiesConstants';
import { sendRequest } from '@/services/callServer';
import type { ApiOperation } from '@/services/endpoints';
import type { MainSiteFilters, MainSiteFormOptions, OptionTree } from '@/services/records/options';
import type { ApiClients } from '../apiClients';
import type { RootState } from '../RootReducers';
import { reportErrorAndGetMessage } from '../reportError';
import { AdOptionsActions, type FilterOrdersByCategory, type OptionListsByField } from './slice';
import { getAllWarrantyOptions } from './warranty';

type OptionsState = RootState['optionsList'];

const { Cars } = SUB_CATEGORIES_IDS;

/** The options of forms and filters are loaded with four requests. Returns which of these requests are still needed. */
const getMissingResponses = ({ options, filterValues, filterOrders, carFilters }: OptionsState) => ({
  site: !options?.locations,
  filters: !filterValues,
  carOrders: !filterOrders?.[Cars],
  carOptions: !carFilters?.vehicleMakes,
});

export const hasLoadedFormOptions = ({ optionsList }: RootState) =>
  !Object.values(getMissingResponses(optionsList)).includes(true);

/** Loads the options that aren't in the store yet. Returns the first error message, if any. */
export function* loadFormOptions({ main, vehicles }: ApiClients) {
  const missing = getMissingResponses(yield* select(selectOptionsState));
  // `stored` may contain filters of properties, and models and trims of cars, that a screen has loaded in the meantime.
  const errors = yield* all([
    loadIfMissing(missing.site, main.getCategoriesV2, (site) => ({ options: toFormOptions(site) })),
    loadIfMissing(missing.filters, main.getFilters, (filters, stored) => ({
      options: toGenderOptions(filters),
      filterOrders: { ...toFilterOrders(filters), ...stored.filterOrders },
      filterValues: toFilterValues(filters),
    })),
    loadIfMissing(missing.carOrders, vehicles.getCarFilterOrders, (cars, stored) => ({
      filterOrders: { ...stored.filterOrders, [Cars]: cars.data },
    })),
    loadIfMissing(missing.carOptions, vehicles.getCarFilterOptions, (cars, stored) => ({
      carFilters: { ...cars, ...getAllWarrantyOptions(), ...stored.carFilters },
    })),
  ]);
  return errors.find(Boolean);
}

const selectOptionsState = (state: RootState) => state.optionsList;

/**
 * Stores the response as soon as it arrives, whether or not the other requests succeed. `toOptions` converts it to the
 * changed fields of the store. Returns the error message if the request fails.
 */
function* loadIfMissing<ResponseData>(
  isMissing: boolean,
  operation: ApiOperation<ResponseData>,
  toOptions: (response: ResponseData, stored: OptionsState) => Partial<OptionsState>,
) {
  if (!isMissing) return undefined;
  try {
    const response = yield* sendRequest(operation, {});
    const changedFields = toOptions(response, yield* select(selectOptionsState));
    const { options: formOptions = {}, carFilters: carOptions, ...searchFilters } = changedFields;
    yield* put(AdOptionsActions.addFeatures(formOptions, searchFilters, carOptions));
  } catch (error) {
    return reportErrorAndGetMessage(error);
  }
}

const JOB_CATEGORIES: readonly number[] = [CATEGORIES_IDS.Jobs, CATEGORIES_IDS.JobSeeker];

function toFormOptions({ categories = [], options, zel_locations = [], zones = {} }: MainSiteFormOptions) {
  const jobCategory = categories.findLast(({ category_id }) => JOB_CATEGORIES.includes(category_id));
  const { job_role = [], job_role_position = {} } = jobCategory ?? {};
  return {
    ...(jobCategory && { job_role, job_role_position }),
    ...mergeOptionsOfCategories(options),
    locations: zel_locations,
    zones,
  };
}

/** If several categories have options of the same name, those of the highest category id are used. */
function mergeOptionsOfCategories(options: MainSiteFormOptions['options']): OptionListsByField {
  const seekerOptions = options[CATEGORIES_IDS.JobSeeker] ?? {};
  const optionsByCategory = { ...options, [CATEGORIES_IDS.JobSeeker]: renameSeekerLocation(seekerOptions) };
  // `Object.values` returns the categories in ascending order of their ids, and later options replace earlier ones.
  return Object.assign({}, ...Object.values(optionsByCategory));
}

/** The locations of job seekers have a name of their own, so that they don't replace those of other ads. */
const renameSeekerLocation = ({ location, ...others }: OptionListsByField) =>
  location ? { ...others, seeker_location: location } : others;

function toGenderOptions(filters: MainSiteFilters): OptionListsByField {
  const { gender, jobseeker_gender } = filters.filters_values ?? {};
  return { ...(gender && { gender }), ...(jobseeker_gender && { jobseeker_gender }) };
}

/** Filter options of the main site that are ignored, because the properties back end provides its own. */
const REPLACED_FILTERS = [
  'zel_locations',
  'property_bathrooms',
  'property_bedrooms',
  'property_furnishes',
  'property_features',
];

const toFilterValues = (filters: MainSiteFilters): Record<string, OptionTree> =>
  Object.fromEntries(Object.entries(filters.filters_values ?? {}).filter(([name]) => !REPLACED_FILTERS.includes(name)));

/**
 * Replaces the main site's filters for cars and properties, because other back ends define them. Those of a property
 * category are loaded when the user opens its filters.
 */
function toFilterOrders({ filters_order }: MainSiteFilters): FilterOrdersByCategory {
  const { [Cars]: _, ...filterOrders }: FilterOrdersByCategory = filters_order;
  for (const propertyCategoryId of ZELNP_PROPERTIES_IDS) filterOrders[propertyCategoryId] = [];
  // Not a category, so the app never reads this entry. Other users of the store may expect it.
  filterOrders.zel_locations = [];
  return filterOrders;
}

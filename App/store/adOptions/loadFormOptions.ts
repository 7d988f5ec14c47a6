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
  // During the requests, a screen may have stored filters of properties, or models and trims of cars. `stored` contains
  // them, and the responses must not replace them.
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
    const { options = {}, carFilters, ...filters } = changedFields;
    yield* put(AdOptionsActions.addFeatures(options, filters, carFilters));
  } catch (error) {
    return reportErrorAndGetMessage(error);
  }
}

const JOB_CATEGORIES: readonly number[] = [CATEGORIES_IDS.Jobs, CATEGORIES_IDS.JobSeeker];

function toFormOptions({ categories = [], options, zel_locations = [], zones = {} }: MainSiteFormOptions) {
  // The store has one list of job roles. If both job categories contain roles, the last category counts.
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

/** Removes the main site's filters for cars, properties and locations, because they are loaded with other requests. */
function toFilterOrders({ filters_order }: MainSiteFilters): FilterOrdersByCategory {
  // Cars get no entry at all, because a missing entry shows that their filters still have to be loaded.
  const { [Cars]: _, ...filterOrders }: FilterOrdersByCategory = filters_order;
  for (const key of [...ZELNP_PROPERTIES_IDS, 'zel_locations']) filterOrders[key] = [];
  return filterOrders;
}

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

/**
 * Loads the options that aren't in the store yet. Returns the first error message, if any. If a screen stores some of
 * these options during the requests, the screen's version is kept.
 */
export function* loadFormOptions({ main, vehicles }: ApiClients) {
  const missing = getMissingResponses(yield* select(selectOptionsState));
  const errors = yield* all([
    loadIfMissing(missing.site, main.getCategoriesV2, (site) => ({ options: toFormOptions(site) })),
    loadIfMissing(missing.filters, main.getFilters, (filters, { filterOrders }) => ({
      options: toGenderOptions(filters),
      filterOrders: { ...toFilterOrders(filters), ...filterOrders },
      filterValues: toFilterValues(filters),
    })),
    loadIfMissing(missing.carOrders, vehicles.getCarFilterOrders, (cars, { filterOrders }) => ({
      filterOrders: { ...filterOrders, [Cars]: cars.data },
    })),
    loadIfMissing(missing.carOptions, vehicles.getCarFilterOptions, (cars, { carFilters }) => ({
      carFilters: { ...cars, ...getAllWarrantyOptions(), ...carFilters },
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
    const { options = {}, carFilters, ...filters } = toOptions(response, yield* select(selectOptionsState));
    yield* put(AdOptionsActions.addFeatures(options, filters, carFilters));
  } catch (error) {
    return reportErrorAndGetMessage(error);
  }
}

const jobCategories: readonly number[] = [CATEGORIES_IDS.Jobs, CATEGORIES_IDS.JobSeeker];

function toFormOptions(site: MainSiteFormOptions): OptionListsByField {
  const options: OptionListsByField = {};
  for (const { category_id, job_role = [], job_role_position = {} } of site.categories ?? [])
    if (jobCategories.includes(category_id)) Object.assign(options, { job_role, job_role_position });

  // If several categories have an option list of the same name, the list of the highest category id is used: numeric
  // keys are iterated in ascending order, and later lists replace earlier ones.
  for (const [category, lists] of Object.entries(site.options)) {
    const { location, ...others } = lists;
    const isSeeker = Number(category) === CATEGORIES_IDS.JobSeeker;
    // The locations of job seekers must not replace those of other ads.
    Object.assign(options, isSeeker && location ? { ...others, seeker_location: location } : lists);
  }
  return { ...options, locations: site.zel_locations ?? [], zones: site.zones ?? {} };
}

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
 * Removes the main site's filters for cars and properties, because the vehicles and properties back ends define their
 * own. The list of property filters stays empty until the user opens the filters of a property category.
 */
const toFilterOrders = ({ filters_order: { [Cars]: _, ...orders } }: MainSiteFilters): FilterOrdersByCategory => ({
  ...orders,
  ...Object.fromEntries([...ZELNP_PROPERTIES_IDS, 'zel_locations'].map((key) => [key, []])),
});

import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { isShowroomCategory, SEARCH_PARAMS } from '@/config/FilterConstants';
import { PROPERTY_SEARCH_PARAMS_TO_CHANGE } from '@/config/PropertiesConstants';
import { MUST_SET_FILTER_KEYS, SEARCH_PARAMS_TO_CHANGE, ZEL_NEXT_SORT_API_PARAM } from '@/config/VehiclesConstants';
import { parseLocationParams } from '@/services/adapters/propertyOptions';
import { isArrayOfStrings } from '@/utils/checks';
import { lookUpByKey } from '@/utils/ValueHelpers';
import { PAGE_SIZE } from '../myAds/slice';
import type { SearchRequestParams, SearchValues } from './searchValues';

// Converts a search to the query parameters of each back end. `SearchValues` has the parameter names of the main site.

type Query = Record<string, unknown>;

/** Removes falsy values, because they don't limit the search. Parameters in `except` are never removed. */
const omitEmpty = (values: object, { except = [] }: { except?: readonly string[] } = {}): Query =>
  Object.fromEntries(Object.entries(values).filter(([name, value]) => value || except.includes(name)));

const omit = (values: Query, names: readonly string[]): Query =>
  Object.fromEntries(Object.entries(values).filter(([name]) => !names.includes(name)));

const renameKeys = (values: object, names: Readonly<Record<string, string>>): Query =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [lookUpByKey(names, name) ?? name, value]));

const trimKeyword = <Values extends { keyword?: string }>(values: Values) => ({
  ...values,
  keyword: (values.keyword ?? '').trim(),
});

const SHOWROOM_FILTER_NAMES = { vehicle_make: 'make', vehicle_make_model: 'model', vehicle_trim: 'trim' };

const renameShowroomFilters = (request: SearchRequestParams): SearchRequestParams =>
  isShowroomCategory(request.cl_category) ? renameKeys(request, SHOWROOM_FILTER_NAMES) : request;

export function createMainSiteSearchQuery(request: SearchRequestParams, page: number): Query {
  const query = { ...renameShowroomFilters(trimKeyword(request)), page };
  // `cl_category` is the sub-category. All mobile devices are in one with the same id as the top-level category.
  const { im_cl_category: topCategoryId } = query;
  if (Number(topCategoryId) === CATEGORIES_IDS.MobileDevices) query.cl_category ||= topCategoryId;
  return omitEmpty(query, { except: MUST_SET_FILTER_KEYS });
}

const MAIN_SITE_KEYS = [
  ...Object.keys(SEARCH_PARAMS),
  ...Object.keys(SEARCH_PARAMS_TO_CHANGE),
  'im_cl_category',
  'cl_category',
];

const createZelNextQuery = (request: SearchRequestParams, page: number): Query => ({
  ...omit(omitEmpty(trimKeyword(request), { except: MUST_SET_FILTER_KEYS }), MAIN_SITE_KEYS),
  per_page: PAGE_SIZE,
  sort_by: lookUpByKey(ZEL_NEXT_SORT_API_PARAM, request.createsort || request.pricesort),
  cur_page: page,
});

export function createCarSearchQuery(request: SearchRequestParams, page: number): Query {
  const { isBrandNew, isUsedCar, ...query } = createZelNextQuery(renameShowroomFilters(request), page);
  // Selecting both new and used cars is the same as selecting neither.
  return Boolean(isBrandNew) === Boolean(isUsedCar) ? query : { ...query, isBrandNew: Boolean(isBrandNew) };
}

export function createPropertySearchQuery(
  { propertySubcategories: _, locations, ...request }: SearchRequestParams,
  page: number,
): Query {
  const query = renameKeys(createZelNextQuery(request, page), PROPERTY_SEARCH_PARAMS_TO_CHANGE);
  return { ...query, ...createLocationQuery(locations) };
}

/** Each selected location is a string that contains the ids of its area, city and country. */
function createLocationQuery(locations: unknown) {
  const selectedLocations = [locations ?? []].flat();
  if (!isArrayOfStrings(selectedLocations)) return {};
  const getIds = (member: string) => [...new Set(parseLocationParams(member, selectedLocations))];
  return { areaIds: getIds('areaId'), cityIds: getIds('cityId'), countryIds: getIds('countryId') };
}

/** Maps the parameter names in `SearchValues` to those of the job search. */
export const JOB_FILTER_NAMES = {
  job_role: 'role',
  job_level: 'level',
  employment_type: 'emp_type',
  years_of_experience: 'years',
};
export const JOB_SEEKER_FILTER_NAMES = { ...JOB_FILTER_NAMES, cl_location: 'jobseeker_location' };

export type JobFilterNames = typeof JOB_FILTER_NAMES | typeof JOB_SEEKER_FILTER_NAMES;

export function createJobSearchQuery(request: SearchValues, page: number, filterNames: JobFilterNames): Query {
  return omitEmpty(renameKeys({ ...trimKeyword(request), page }, filterNames));
}

import { CATEGORIES_IDS } from '@/config/CategoryConstants';
import { SEARCH_PARAMS, SHOWROOM_SUB_IDS } from '@/config/FilterConstants';
import { PROPERTY_SEARCH_PARAMS_TO_CHANGE } from '@/config/PropertiesConstants';
import { MUST_SET_FILTER_KEYS, SEARCH_PARAMS_TO_CHANGE, ZEL_NEXT_SORT_API_PARAM } from '@/config/VehiclesConstants';
import { parseLocationParams } from '@/services/adapters/propertyOptions';
import type { Id } from '@/services/records/readers';
import { isArrayOfStrings } from '@/utils/checks';
import { lookUp } from '@/utils/ValueHelpers';
import type { SearchRequest, SearchValues } from './searchValues';

// How each back end is asked for one page of a search. The main site knows the search values by their own names.

type Query = Record<string, unknown>;

/** Nothing, 0 and false narrow no search; "0" and an empty list may. */
const filled = (values: object, kept: readonly string[] = []): Query =>
  Object.fromEntries(Object.entries(values).filter(([name, value]) => value || kept.includes(name)));

const without = (values: Query, names: readonly string[]): Query =>
  Object.fromEntries(Object.entries(values).filter(([name]) => !names.includes(name)));

const renamed = (values: object, names: Readonly<Record<string, string>>): Query =>
  Object.fromEntries(Object.entries(values).map(([name, value]) => [lookUp(names, name) ?? name, value]));

/** Half-typed words end in a blank. */
const trimmed = <Values extends { keyword?: string }>(values: Values) => ({
  ...values,
  keyword: (values.keyword ?? '').trim(),
});

const IN_SHOWROOM = { vehicle_make: 'make', vehicle_make_model: 'model', vehicle_trim: 'trim' };

const asKnownThere = (request: SearchRequest): SearchRequest =>
  SHOWROOM_SUB_IDS.includes(Number(request.cl_category)) ? renamed(request, IN_SHOWROOM) : request;

export function siteQuery(request: SearchRequest, page: number): Query {
  const query = { ...asKnownThere(trimmed(request)), page };
  // All mobile devices are a sub-category of their own there.
  if (Number(query.im_cl_category) === CATEGORIES_IDS.MobileDevices) query.cl_category ||= query.im_cl_category;
  return filled(query, MUST_SET_FILTER_KEYS);
}

const NOT_FOR_NEWER = [
  ...Object.keys(SEARCH_PARAMS),
  ...Object.keys(SEARCH_PARAMS_TO_CHANGE),
  'im_cl_category',
  'cl_category',
];

const newerQuery = (request: SearchRequest, page: number): Query => ({
  ...without(filled(trimmed(request), MUST_SET_FILTER_KEYS), NOT_FOR_NEWER),
  per_page: 20,
  sort_by: lookUp(ZEL_NEXT_SORT_API_PARAM, request.createsort || request.pricesort),
  cur_page: page,
});

export function carQuery(request: SearchRequest, page: number): Query {
  const { isBrandNew, isUsedCar, ...query } = newerQuery(asKnownThere(request), page);
  // Both together are all cars.
  return Boolean(isBrandNew) === Boolean(isUsedCar) ? query : { ...query, isBrandNew: Boolean(isBrandNew) };
}

/** `childrenOf` lists what stands below a sub-category, or below the whole category, as far as that is known. */
export function propertyQuery(
  { propertySubcategories = [], locations, ...request }: SearchRequest,
  page: number,
  childrenOf: (sub?: Id) => readonly Id[],
): Query {
  const [category, type] = propertySubcategories;
  return {
    ...renamed(newerQuery(request, page), PROPERTY_SEARCH_PARAMS_TO_CHANGE),
    ...placeQuery(locations),
    category: category ?? childrenOf(),
    propertyTypeIds: type ?? (category && childrenOf(category)),
  };
}

/** A picked place is a text that holds the ids of its area, city and country. */
function placeQuery(locations: unknown) {
  const picked = [locations ?? []].flat();
  if (!isArrayOfStrings(picked)) return {};
  const idsOf = (member: string) => [...new Set(parseLocationParams(member, picked))];
  return { areaIds: idsOf('areaId'), cityIds: idsOf('cityId'), countryIds: idsOf('countryId') };
}

const OF_JOBS = { job_role: 'role', job_level: 'level', employment_type: 'emp_type', years_of_experience: 'years' };
const OF_SEEKERS = { ...OF_JOBS, cl_location: 'jobseeker_location' };

export const jobQuery = (request: SearchValues, page: number, forSeekers = false): Query =>
  filled(renamed({ ...trimmed(request), page }, forSeekers ? OF_SEEKERS : OF_JOBS));

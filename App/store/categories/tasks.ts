import { all, put, select } from 'typed-redux-saga';
import { CATEGORIES_IDS, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import { ZELNP_PROPERTIES_IDS } from '@/config/PropertiesConstants';
import { callServer } from '@/services/callServer';
import { somethingWentWrong } from '@/services/failures';
import { initiateQuery } from '@/services/initiateQuery';
import { isRecord, itemsOf } from '@/services/params';
import type { Id } from '@/services/records';
import type { CategoriesReply, CategoryNode, FiltersReply, SentOptions } from '@/services/replies';
import { SharedApi } from '@/services/SharedApi';
import { AdOptionsActions, type FilterOrders, type FormOptions } from '../adOptions/slice';
import { allWarrantyOptions } from '../adOptions/warranty';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import type { RootState } from '../RootReducers';
import { CategoryActions } from './slice';

const { getCategoriesData } = SharedApi.endpoints;

/** A query cache's answer. After a failure it may still hold the last good one. */
interface Counted {
  data?: CategoryNode[];
  error?: object;
}

const failed = ({ error }: Counted) =>
  CategoryActions.getCategoryFailure(error && 'data' in error ? String(error.data) : somethingWentWrong());

/** At the start the whole of what browsing, filters and forms need; later the numbers of ads. */
export function* getCategory(clients: Clients, { refreshing }: ReturnType<typeof CategoryActions.getCategories>) {
  try {
    if (refreshing) {
      const counts = yield* initiateQuery(getCategoriesData, {}, { forceRefetch: true });
      yield* put(counts.data ? CategoryActions.getCategorySuccess(counts.data, true) : failed(counts));
      // A start without a connection had to leave them out.
      if (!(yield* select((state: RootState) => state.optionsList.options))) yield* put(yield* loadOptions(clients));
      return;
    }
    const { counts, options } = yield* all({
      counts: initiateQuery(getCategoriesData, {}),
      options: loadOptions(clients),
    });
    yield* put(counts.data ? CategoryActions.getCategorySuccess(counts.data) : failed(counts));
    yield* put(options);
  } catch (error) {
    yield* put(CategoryActions.getCategoryFailure(failureMessage(error)));
  }
}

function* loadOptions({ main, vehicles }: Clients) {
  const { site, filters, carOptions, carOrders } = yield* all({
    site: callServer(main.getCategoriesV2, {}),
    filters: callServer(main.getFilters, {}),
    carOptions: callServer(vehicles.getCarFilterOptions, {}),
    carOrders: callServer(vehicles.getCarFilterOrders, {}),
  });
  return AdOptionsActions.addFeatures(
    formOptions(site.res, filters.res),
    { filterOrders: filterOrders(filters.res, carOrders.res?.data ?? []), filterValues: filterValues(filters.res) },
    { ...carOptions.res, ...allWarrantyOptions() },
  );
}

const jobCategories: readonly number[] = [CATEGORIES_IDS.Jobs, CATEGORIES_IDS.JobSeeker];

function formOptions(site: CategoriesReply | undefined, filters: FiltersReply | undefined): FormOptions {
  const options: FormOptions = {};
  for (const { category_id, job_role = [], job_role_position = {} } of itemsOf(site?.categories))
    if (jobCategories.includes(category_id)) Object.assign(options, { job_role, job_role_position });

  // Number-like keys come in ascending order, so the last category's list wins.
  for (const [category, lists] of Object.entries(site?.options ?? {})) {
    if (!isRecord(lists)) continue;
    const { location, ...others } = lists;
    const isSeeker = Number(category) === CATEGORIES_IDS.JobSeeker;
    Object.assign(options, isSeeker && location ? { ...others, seeker_location: location } : lists);
  }

  for (const name of ['gender', 'jobseeker_gender']) {
    const offered = filters?.filters_values?.[name];
    if (offered) options[name] = offered;
  }
  return { ...options, locations: site?.zel_locations ?? [], zones: site?.zones ?? {} };
}

/** The properties back end has lists of its own for these. */
const notOffered = [
  'zel_locations',
  'property_bathrooms',
  'property_bedrooms',
  'property_furnishes',
  'property_features',
];

const filterValues = (filters: FiltersReply | undefined): Record<string, SentOptions> =>
  Object.fromEntries(Object.entries(filters?.filters_values ?? {}).filter(([name]) => !notOffered.includes(name)));

/** Cars and properties are filtered as their own back ends say; those of properties load with the category. */
const filterOrders = (filters: FiltersReply | undefined, cars: FilterOrders[string]): FilterOrders =>
  filters
    ? {
        ...filters.filters_order,
        [SUB_CATEGORIES_IDS.Cars]: cars,
        ...Object.fromEntries([...ZELNP_PROPERTIES_IDS, 'zel_locations'].map((key) => [key, []])),
      }
    : {};

export function* getSubCategory(_: Clients, { category, parentId }: ReturnType<typeof CategoryActions.getSubCategory>) {
  const categories = yield* select((state: RootState) => state.categoryData.categories);
  const top = categories.find(({ id }) => id === Number(parentId));
  const isDrupal8 = top?.isDrupal8 === 1 && !ZELNP_PROPERTIES_IDS.includes(top.id) ? 1 : undefined;
  const query = { categoryId: parentId, subCategoryId: category, forceRefetch: true, isDrupal8 };
  yield* storeLevel(category, parentId, yield* initiateQuery(getCategoriesData, query));
}

/** Job roles do not change within a run: the first good answer serves for all of it. */
export function* getJobSubCategory(_: Clients, request: ReturnType<typeof CategoryActions.getJobSubCategory>) {
  const { category, bundle, field_name: fieldName } = request;
  const counts = yield* initiateQuery(getCategoriesData, { categoryId: category, bundle, fieldName });
  yield* storeLevel(category, category, counts);
}

function* storeLevel(level: Id, categoryId: Id, counts: Counted) {
  yield* put(
    counts.data ? CategoryActions.getSubCategorySuccess({ [level]: counts.data }, categoryId) : failed(counts),
  );
}

export function* getShowroomsListing(
  { main }: Clients,
  { category, subCategory, keyword }: ReturnType<typeof CategoryActions.getShowrooms>,
) {
  try {
    const query = { im_cl_category: category, cl_category: subCategory, keyword: keyword || undefined };
    const { res } = yield* callServer(main.getShowrooms, query, false, true);
    // They come as a list, or as a record that holds them.
    const showrooms = itemsOf(Object.values(res?.items ?? {}));
    yield* put(CategoryActions.getSubCategorySuccess({ [subCategory]: showrooms }, category));
  } catch (error) {
    yield* put(CategoryActions.getCategoryFailure(failureMessage(error)));
  }
}

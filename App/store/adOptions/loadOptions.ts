import { all, put, select } from 'typed-redux-saga';
import { CATEGORIES_IDS, SUB_CATEGORIES_IDS } from '@/config/CategoryConstants';
import { ZELNP_PROPERTIES_IDS } from '@/config/PropertiesConstants';
import { callServer } from '@/services/callServer';
import type { Operation } from '@/services/endpoints';
import type { OptionTree, SiteFilters, SiteOptions } from '@/services/records/options';
import type { Clients } from '../clients';
import { failureMessage } from '../failureMessage';
import type { RootState } from '../RootReducers';
import { AdOptionsActions, type FilterOrders, type FormOptions } from './slice';
import { allWarrantyOptions } from './warranty';

type Held = RootState['optionsList'];

const { Cars } = SUB_CATEGORIES_IDS;
const { addFeatures } = AdOptionsActions;

/** What forms and filters offer comes in four replies. */
const missingReplies = ({ options, filterValues, filterOrders, carFilters }: Held) => ({
  site: !options?.locations,
  filters: !filterValues,
  carOrders: !filterOrders?.[Cars],
  carOptions: !carFilters?.vehicleMakes,
});

export const hasOptions = ({ optionsList }: RootState) => !Object.values(missingReplies(optionsList)).includes(true);

/** Asks for what is missing. Returns why something still is; what screens have loaded for themselves stays. */
export function* loadOptions({ main, vehicles }: Clients) {
  const missing = missingReplies(yield* select(held));
  const failures = yield* all([
    load(missing.site, main.getCategoriesV2, (site) => addFeatures(formOptions(site))),
    load(missing.filters, main.getFilters, (filters, { filterOrders }) =>
      addFeatures(genders(filters), {
        filterOrders: { ...siteOrders(filters), ...filterOrders },
        filterValues: filterValues(filters),
      }),
    ),
    load(missing.carOrders, vehicles.getCarFilterOrders, (cars, { filterOrders }) =>
      addFeatures({}, { filterOrders: { ...filterOrders, [Cars]: cars.data } }),
    ),
    load(missing.carOptions, vehicles.getCarFilterOptions, (cars, { carFilters }) =>
      addFeatures({}, {}, { ...cars, ...allWarrantyOptions(), ...carFilters }),
    ),
  ]);
  return failures.find(Boolean);
}

const held = (state: RootState) => state.optionsList;

/** Whatever becomes of the others, a reply counts as soon as it comes. */
function* load<Reply>(
  isMissing: boolean,
  operation: Operation<Reply>,
  read: (reply: Reply, held: Held) => ReturnType<typeof addFeatures>,
) {
  if (!isMissing) return undefined;
  try {
    const { res } = yield* callServer(operation, {});
    yield* put(read(res, yield* select(held)));
  } catch (error) {
    return failureMessage(error);
  }
}

const jobCategories: readonly number[] = [CATEGORIES_IDS.Jobs, CATEGORIES_IDS.JobSeeker];

function formOptions(site: SiteOptions): FormOptions {
  const options: FormOptions = {};
  for (const { category_id, job_role = [], job_role_position = {} } of site.categories ?? [])
    if (jobCategories.includes(category_id)) Object.assign(options, { job_role, job_role_position });

  // Number-like keys come in ascending order, so the last category's list wins.
  for (const [category, lists] of Object.entries(site.options)) {
    const { location, ...others } = lists;
    const isSeeker = Number(category) === CATEGORIES_IDS.JobSeeker;
    Object.assign(options, isSeeker && location ? { ...others, seeker_location: location } : lists);
  }
  return { ...options, locations: site.zel_locations ?? [], zones: site.zones ?? {} };
}

function genders(filters: SiteFilters): FormOptions {
  const { gender, jobseeker_gender } = filters.filters_values ?? {};
  return { ...(gender && { gender }), ...(jobseeker_gender && { jobseeker_gender }) };
}

/** The properties back end has lists of its own for these. */
const notOffered = [
  'zel_locations',
  'property_bathrooms',
  'property_bedrooms',
  'property_furnishes',
  'property_features',
];

const filterValues = (filters: SiteFilters): Record<string, OptionTree> =>
  Object.fromEntries(Object.entries(filters.filters_values ?? {}).filter(([name]) => !notOffered.includes(name)));

/** Cars and properties are filtered as their own back ends say; those of properties load with the category. */
const siteOrders = ({ filters_order: { [Cars]: _, ...orders } }: SiteFilters): FilterOrders => ({
  ...orders,
  ...Object.fromEntries([...ZELNP_PROPERTIES_IDS, 'zel_locations'].map((key) => [key, []])),
});

import { Hono } from 'hono';
import { isShowroomCategory } from '@/config/FilterConstants';
import type { mainSiteAdListSchema } from '@/services/records/mainSiteAds';
import type { Infer } from '@/services/records/schema';
import { subCategories } from '../data/categories';
import { showroomFilters } from '../data/filters';
import { getJobFields, getJobSeekerFields } from '../data/jobFields';
import { vehicleMakes } from '../data/otherVehicles';
import { SHOWROOM_NAMES, type StoredSiteAd } from '../data/siteAd';
import { toLocalizedText } from '../localization';
import { type ApiRequest, type Env, getPage, matchesKeywords, sortByNewest } from '../request';
import { toSiteAdSummary } from '../responseRecords';
import { getActiveAds } from './siteAdLookups';

const getPrice = (ad: StoredSiteAd) => Number(ad.price) || 0;

function sortAds(request: ApiRequest, items: readonly StoredSiteAd[]): StoredSiteAd[] {
  const byDate = sortByNewest(items, (ad) => ad.publishDate);
  const order = request.text('pricesort');
  if (order === 'lowToHighPrice') return byDate.sort((a, b) => getPrice(a) - getPrice(b));
  if (order === 'highToLowPrice') return byDate.sort((a, b) => getPrice(b) - getPrice(a));
  if (request.flag('show_pined') && request.text('createsort') !== 'desc')
    return byDate.sort((a, b) => Number(b.internal.promoted) - Number(a.internal.promoted));
  return byDate;
}

const findDetail = (ad: StoredSiteAd, name: string) => ad.internal.facts.find(({ field }) => field === name);

/** The value of an ad, or its list of values, that each field of a search is compared with. */
const optionFilters: Record<string, (ad: StoredSiteAd) => unknown> = {
  vehicle_make: (ad) => findDetail(ad, 'vehicle_make')?.id,
  vehicle_make_model: (ad) => findDetail(ad, 'vehicle_model')?.id,
  vehicle_trim: (ad) => findDetail(ad, 'vehicle_trim')?.id,
  make: (ad) => findDetail(ad, 'vehicle_make')?.id,
  model: (ad) => findDetail(ad, 'vehicle_model')?.id,
  trim: (ad) => findDetail(ad, 'vehicle_trim')?.id,
  device_make: (ad) => findDetail(ad, 'device_make')?.id,
  device_make_model: (ad) => findDetail(ad, 'device_model')?.id,
  cl_location: (ad) => ad.internal.district.area[0],
  jobseeker_location: (ad) => ad.internal.district.area[0],
  gender: (ad) => getJobFields(ad).gender_id,
  jobseeker_gender: (ad) => getJobSeekerFields(ad).jobseeker_gender_id,
  nationality: (ad) => getJobSeekerFields(ad).jobseeker_nationality_id,
  uid: (ad) => ad.user_id,
  role: (ad) => ad.subcategory_id,
  job_role_position: (ad) => getJobFields(ad).position_id,
  emp_type: (ad) => getJobFields(ad).employment_type_id,
  level: (ad) => getJobFields(ad).job_level_id,
  years: (ad) => getJobFields(ad).years_of_experience_id,
  salary_range: (ad) => getJobFields(ad).salary_range_id,
  // All ads offer something: a search for "wanted" finds nothing.
  cl_type: () => 'advert',
};

/** The same for the fields with a minimum and a maximum, such as `cl_price_min` and `cl_price_max`. */
const rangeFilters: Record<string, (ad: StoredSiteAd) => unknown> = {
  cl_price: getPrice,
  mileage: (ad) => findDetail(ad, 'kilometers')?.value,
  year_model: (ad) => findDetail(ad, 'vehicle_year')?.value,
};

/** A minimum or maximum of 0 means no limit. With a limit, ads without the amount are left out. */
function createRangeFilter(
  request: ApiRequest,
  name: string,
  getAmount: (ad: StoredSiteAd) => unknown,
): (ad: StoredSiteAd) => boolean {
  const [min, max] = [request.number(`${name}_min`), request.number(`${name}_max`)];
  if (!min && !max) return () => true;
  return (ad) => {
    // Comparisons with NaN are false.
    const amount = Number(getAmount(ad) ?? Number.NaN);
    return amount >= (min ?? 0) && amount <= (max || Number.POSITIVE_INFINITY);
  };
}

function createFilter(request: ApiRequest): (ad: StoredSiteAd) => boolean {
  const category = request.number('im_cl_category');
  // Showroom categories are skipped: a showroom sells ads of other sub-categories.
  const subcategory = request.numbers('cl_category').findLast((id) => id !== category && !isShowroomCategory(id));
  const selectedOptions = Object.entries(optionFilters)
    .map(([name, getOption]) => ({ getOption, wantedIds: request.texts(name) }))
    .filter(({ wantedIds }) => wantedIds.length > 0);
  const ranges = Object.entries(rangeFilters).map(([name, getAmount]) => createRangeFilter(request, name, getAmount));
  const keyword = request.text('keyword');
  return (ad) =>
    (!category || ad.category_id === category) &&
    (!subcategory || ad.subcategory_id === subcategory) &&
    (request.flag('show_sold') !== false || !ad.internal.sold) &&
    (!request.flag('brand_new') || ad.internal.brandNew) &&
    ranges.every((isInRange) => isInRange(ad)) &&
    selectedOptions.every(({ getOption, wantedIds }) =>
      [getOption(ad)].flat().some((id) => wantedIds.includes(String(id))),
    ) &&
    matchesKeywords(keyword, ad.title, ad.internal.body, ad.position, ad.location);
}

function replyWithResults(request: ApiRequest, type: StoredSiteAd['type']): Response {
  const matchesSearch = createFilter(request);
  const matchingAds = getActiveAds(request).filter((ad) => ad.type === type && matchesSearch(ad));
  const results = sortAds(request, matchingAds);
  return request.respond<Infer<typeof mainSiteAdListSchema>>({
    items: getPage(results, request.number('page')).rows.map((ad) => toSiteAdSummary(request, ad)),
    count: results.length,
    ...(isShowroomCategory(request.number('cl_category')) ? getShowroomFields(request) : {}),
  });
}

/** Searches within a showroom also return the filters for its ads. */
function getShowroomFields(request: ApiRequest) {
  const seller = request.market.people.find(({ uid }) => uid === request.number('uid'));
  const subcategory = Object.entries(SHOWROOM_NAMES).find(([, name]) => name === seller?.name)?.[0];
  const subcategoryRow = subCategories.vehicles.find(([id]) => id === Number(subcategory));
  return {
    cl_category: request.number('cl_category'),
    showroom: { subcategory: subcategoryRow && toLocalizedText(subcategoryRow) },
    filters: {
      filters_order: showroomFilters,
      filters_value: { makes: getMakes(subcategory).map(({ make }) => make) },
    },
  };
}

const getMakes = (subcategory: string | undefined) => vehicleMakes[Number(subcategory)] ?? [];

/** Returns the models if `id` is a make, or the trims if it is a model. */
function getModelsOrTrims(id: string) {
  const showroomMakes = Object.keys(SHOWROOM_NAMES).flatMap(getMakes);
  const make = showroomMakes.find((candidate) => String(candidate.make.id) === id);
  if (make) return make.models.map(({ model }) => model);
  const allModels = showroomMakes.flatMap(({ models }) => models);
  return allModels.find(({ model }) => String(model.id) === id)?.trims;
}

export const siteSearchRoutes = new Hono<Env>()
  .get('/search', (c) => replyWithResults(c.var.request, 'classified'))
  .get('/search-jobs', (c) => replyWithResults(c.var.request, 'job'))
  .get('/search-jobseekers', (c) => replyWithResults(c.var.request, 'jobseeker'))
  .post('/get-models-trims', (c) =>
    c.var.request.respond({ values: getModelsOrTrims(c.var.request.requireText('id')) }),
  );

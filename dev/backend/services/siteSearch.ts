import { Hono } from 'hono';
import { SHOWROOM_SUB_IDS } from '@/config/FilterConstants';
import type { Infer } from '@/services/records/schema';
import type { siteAdListSchema } from '@/services/records/siteAds';
import { subCategories } from '../data/categories';
import { showroomFilters } from '../data/filters';
import { type Item, showroomOf } from '../data/item';
import { jobChoicesOf, seekerChoicesOf } from '../data/jobChoices';
import { vehicleMakes } from '../data/otherVehicles';
import { type Asked, type Env, matches, newest, page } from '../request';
import { sendItem } from '../sends';
import { words } from '../words';
import { active } from './siteItems';

const priceOf = (item: Item) => Number(item.price) || 0;

function sorted(asked: Asked, items: readonly Item[]): Item[] {
  const byDate = newest(items, (item) => item.publishDate);
  const by = asked.text('pricesort');
  if (by === 'lowToHighPrice') return byDate.sort((one, other) => priceOf(one) - priceOf(other));
  if (by === 'highToLowPrice') return byDate.sort((one, other) => priceOf(other) - priceOf(one));
  if (asked.flag('show_pined') && asked.text('createsort') !== 'desc')
    return byDate.sort((one, other) => Number(other.hidden.promoted) - Number(one.hidden.promoted));
  return byDate;
}

const fact = (item: Item, name: string) => item.hidden.facts.find(({ field }) => field === name);

/** What an ad says to each search parameter of its category. */
const answers: Record<string, (item: Item) => unknown> = {
  vehicle_make: (item) => fact(item, 'vehicle_make')?.id,
  vehicle_make_model: (item) => fact(item, 'vehicle_model')?.id,
  vehicle_trim: (item) => fact(item, 'vehicle_trim')?.id,
  make: (item) => fact(item, 'vehicle_make')?.id,
  model: (item) => fact(item, 'vehicle_model')?.id,
  trim: (item) => fact(item, 'vehicle_trim')?.id,
  cl_location: (item) => item.hidden.place.area[0],
  jobseeker_location: (item) => item.hidden.place.area[0],
  gender: (item) => jobChoicesOf(item).gender_id,
  jobseeker_gender: (item) => seekerChoicesOf(item).jobseeker_gender_id,
  nationality: (item) => seekerChoicesOf(item).jobseeker_nationality_id,
  uid: (item) => item.user_id,
  cl_type: () => 'advert',
  ...Object.fromEntries(
    ['device_make', 'device_make_model', 'role', 'job_role_position', 'emp_type', 'level', 'years', 'salary_range'].map(
      (name) => [name, (item: Item) => item.hidden.choices[name]],
    ),
  ),
};

const amounts: Record<string, (item: Item) => unknown> = {
  cl_price: priceOf,
  mileage: (item) => fact(item, 'kilometers')?.value,
  year_model: (item) => fact(item, 'vehicle_year')?.value,
};

/** A bound of 0 is none. */
function within(asked: Asked, name: string, amountOf: (item: Item) => unknown): (item: Item) => boolean {
  const [from, to] = [asked.number(`${name}_min`), asked.number(`${name}_max`)];
  if (!from && !to) return () => true;
  return (item) => {
    const amount = Number(amountOf(item) ?? Number.NaN);
    return amount >= (from ?? 0) && amount <= (to || Number.POSITIVE_INFINITY);
  };
}

const isShowrooms = (id?: number) => id !== undefined && SHOWROOM_SUB_IDS.includes(id);

function fits(asked: Asked): (item: Item) => boolean {
  const category = asked.number('im_cl_category');
  // A showroom sells things of any sub-category.
  const sub = asked.numbers('cl_category').findLast((id) => id !== category && !isShowrooms(id));
  const chosen = Object.entries(answers)
    .map(([name, answer]) => ({ answer, wanted: asked.texts(name) }))
    .filter(({ wanted }) => wanted.length > 0);
  const ranges = Object.entries(amounts).map(([name, amountOf]) => within(asked, name, amountOf));
  const keyword = asked.text('keyword');
  return (item) =>
    (!category || item.category_id === category) &&
    (!sub || item.subcategory_id === sub) &&
    (asked.flag('show_sold') !== false || !item.hidden.sold) &&
    (!asked.flag('brand_new') || item.hidden.brandNew) &&
    ranges.every((range) => range(item)) &&
    chosen.every(({ answer, wanted }) => wanted.includes(String(answer(item)))) &&
    matches(keyword, item.title, item.hidden.body, item.position, item.location);
}

function search(asked: Asked, type: Item['type']): Response {
  const rows = sorted(
    asked,
    active(asked).filter((item) => item.type === type && fits(asked)(item)),
  );
  return asked.reply<Infer<typeof siteAdListSchema>>({
    items: page(rows, asked.number('page'), 20).rows.map((item) => sendItem(asked, item)),
    count: rows.length,
    ...(isShowrooms(asked.number('cl_category')) ? showroom(asked) : {}),
  });
}

/** The search in a showroom brings the filters of what that sells. */
function showroom(asked: Asked) {
  const seller = asked.market.people.find(({ uid }) => uid === asked.number('uid'));
  const sub = Object.entries(showroomOf).find(([, name]) => name === seller?.name)?.[0];
  const row = subCategories.vehicles.find(([id]) => id === Number(sub));
  return {
    cl_category: asked.number('cl_category'),
    showroom: { subcategory: row && words(row) },
    filters: {
      filters_order: showroomFilters,
      filters_value: { makes: makesOf(sub).map(({ make }) => make) },
    },
  };
}

const makesOf = (sub: string | undefined) => vehicleMakes[Number(sub)] ?? [];

/** The models of a make that showrooms sell, or the trims of a model. */
function modelsOrTrims(id: string) {
  const sold = Object.keys(showroomOf).flatMap(makesOf);
  const make = sold.find((one) => String(one.make.id) === id);
  if (make) return make.models.map(({ model }) => model);
  return sold.flatMap(({ models }) => models).find(({ model }) => String(model.id) === id)?.trims;
}

export const siteSearch = new Hono<Env>()
  .get('/search', (c) => search(c.var.asked, 'classified'))
  .get('/search-jobs', (c) => search(c.var.asked, 'job'))
  .get('/search-jobseekers', (c) => search(c.var.asked, 'jobseeker'))
  .post('/get-models-trims', (c) => c.var.asked.reply({ values: modelsOrTrims(c.var.asked.needed('id')) }));

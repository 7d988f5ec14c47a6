import { adAction, address, adLabel, adPlace, adUser, logo } from './ads';
import { filterOrderEntry, optionTree } from './options';
import {
  either,
  flag,
  id,
  list,
  listOrMap,
  listOrOne,
  needed,
  number,
  orEmpty,
  page,
  type Read,
  type Reader,
  record,
  text,
  turned,
  value,
} from './readers';

// Ads of the main site, which serves all categories without a newer back end.

const commonFields = {
  type: text,
  category_id: number,
  title: text,
  price: value,
  price_measure: text,
  price_visibility: text,
  cover_picture: text,
  picture: text,
  image_count: number,
  company_logo: logo,
  jobseeker_photo: logo,
  favorite: flag,
  isFavorite: flag,
  is_sold: flag,
  location: either(text, adPlace),
  jobseeker_location: text,
  position: text,
  employment_type: text,
  years_of_experience: text,
  duvazo_shop_url: text,
  labels: list(adLabel),
  actions: list(adAction),
};

/** An id that may be sent as a list, such as a category path: the last one counts. */
const lastIdSchema = turned(listOrOne(id), (ids) => ids.at(-1));

export const siteItem = record({
  ...commonFields,
  id: needed(id),
  subcategory_id: lastIdSchema,
  user_id: id,
  user: adUser,
  pictures: listOrOne(address),
  images: listOrOne(address),
  poster: either(text, record({ uid: id, name: text })),
  posert_name: text,
  username: text,
  name: text,
  year: text,
  km: value,
  publishDate: text,
  unpublished: flag,
});
export interface SiteItem extends Read<typeof siteItem> {
  zelNextCategory?: undefined;
}

export const siteItems = page('items', { items: orEmpty(listOrMap(siteItem)), count: number });

/** A page of search results. For a showroom, it also has the filters for its ads. */
export const siteResults = page('items', {
  items: needed(listOrMap(siteItem)),
  count: number,
  showroom: record({ subcategory: text }),
  filters: record({
    filters_order: list(filterOrderEntry),
    filters_value: record({ makes: optionTree }),
  }),
});
export type SiteResults = Read<typeof siteResults>;

const siteAdOwnerSchema = record({
  uid: id,
  name: text,
  phone: text,
  mail: text,
  created: value,
  picture: text,
  subscription: value,
  subscription_type: text,
});
export type SitePoster = Read<typeof siteAdOwnerSchema>;

const detailRowSchema = record({ id, label: needed(text), field: text, value, link: text });
export type DetailTableRow = Read<typeof detailRowSchema>;

/** A stored picture; `weight` is its position, starting at "1". */
const adPictureSchema = record({ id, url: needed(text), weight: text });
export type AdPicture = Read<typeof adPictureSchema>;

export const placePart = record({ id, field: text, value });
export type PlacePart = Read<typeof placePart>;

/** Ids of a job's selected options. For each such field, a second one without "_id" has their names. */
const optionIdsSchema = listOrOne(id);

const detailFields = {
  ...commonFields,
  id,
  draft_id: id,
  /** Path of sub-category ids; the last one is that of the ad. */
  subcategory_id: listOrOne(number),
  category: text,
  subcategory: either(text, list(text)),
  category_list: list(record({ id, name: text })),
  url: text,
  details: list(detailRowSchema),
  body: text,
  phone: text,
  ad_type: text,
  price_type: id,
  updated_time: value,
  location_id: lastIdSchema,
  map_location: text,
  zones: placePart,
  street: placePart,
  building: placePart,
  /** For a job only the owner's name; `user` has the other data. */
  poster: either(siteAdOwnerSchema, text),
  posert_name: text,
  user: siteAdOwnerSchema,
  pictures: list(adPictureSchema),
  pay_to_publish: flag,
  application_url: text,
  company_name: text,
  company_url: text,
  content: text,
  cv: text,
  desired_skills: text,
  email_address: text,
  employer_industry: text,
  employer_industry_id: optionIdsSchema,
  employer_location: text,
  employer_location_id: lastIdSchema,
  employer_map_location: text,
  employer_size: text,
  employer_size_id: optionIdsSchema,
  employer_type: text,
  employer_type_id: optionIdsSchema,
  employment_type_id: optionIdsSchema,
  gender: text,
  gender_id: optionIdsSchema,
  job_category: text,
  job_category_id: lastIdSchema,
  job_level: text,
  job_level_id: optionIdsSchema,
  jobseeker_gender: text,
  jobseeker_gender_id: optionIdsSchema,
  jobseeker_location_id: optionIdsSchema,
  jobseeker_nationality: text,
  jobseeker_nationality_id: optionIdsSchema,
  language: text,
  language_id: optionIdsSchema,
  position_id: optionIdsSchema,
  role: text,
  role_id: lastIdSchema,
  salary_range: text,
  salary_range_id: optionIdsSchema,
  years_of_experience_id: optionIdsSchema,
};
const siteAdFieldsSchema = record(detailFields);

export interface SentSiteAd extends Read<typeof siteAdFieldsSchema> {
  /** Changes to a published ad that are waiting for approval. */
  latest_revision?: SentSiteAd;
}
const siteAdSchema: Reader<SentSiteAd> = record({
  ...detailFields,
  latest_revision: (input: unknown) => siteAdSchema(input),
});

/**
 * Response for one ad with its related ads, which are in `related` for jobs and job seekers. There is no `item` if the
 * ad was deleted.
 */
export const siteAdPage = record({
  item: siteAdSchema,
  related_ads: listOrMap(siteItem),
  related: listOrMap(siteItem),
});
export type SiteAdPage = Read<typeof siteAdPage>;

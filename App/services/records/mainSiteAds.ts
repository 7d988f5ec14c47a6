import {
  adLabelSchema,
  adLocationSchema,
  adOwnerSchema,
  imageObjectSchema,
  imageUrlSchema,
  ownerActionSchema,
} from './ads';
import { filterOrderEntrySchema, optionTreeSchema } from './options';
import {
  array,
  arrayOrKeyedObject,
  arrayOrSingle,
  boolean,
  date,
  defaultToEmpty,
  type Infer,
  id,
  number,
  object,
  page,
  required,
  type Schema,
  string,
  stringOrNumber,
  transform,
  union,
} from './schema';

const commonFields = {
  type: string,
  category_id: number,
  title: string,
  price: stringOrNumber,
  price_measure: string,
  price_visibility: string,
  cover_picture: string,
  picture: string,
  image_count: number,
  company_logo: imageObjectSchema,
  jobseeker_photo: imageObjectSchema,
  favorite: boolean,
  isFavorite: boolean,
  is_sold: boolean,
  location: union(string, adLocationSchema),
  jobseeker_location: string,
  position: string,
  employment_type: string,
  years_of_experience: string,
  duvazo_shop_url: string,
  labels: array(adLabelSchema),
  actions: array(ownerActionSchema),
};

/** Accepts one id, or a list of ids from the top level down, such as a category path. Returns the last id. */
const lastIdSchema = transform(arrayOrSingle(id), (ids) => ids.at(-1));

export const listedMainSiteAdSchema = object({
  ...commonFields,
  id: required(id),
  subcategory_id: lastIdSchema,
  user_id: id,
  /** Has no name: that is in `poster`, `posert_name` or `username`. */
  user: adOwnerSchema,
  pictures: arrayOrSingle(imageUrlSchema),
  images: arrayOrSingle(imageUrlSchema),
  poster: union(string, object({ uid: id, name: string })),
  posert_name: string,
  username: string,
  name: string,
  year: string,
  km: stringOrNumber,
  publishDate: string,
  unpublished: boolean,
});
export interface ListedMainSiteAd extends Infer<typeof listedMainSiteAdSchema> {
  zelNextCategory?: undefined;
}

export const mainSiteAdListSchema = page('items', {
  items: defaultToEmpty(arrayOrKeyedObject(listedMainSiteAdSchema)),
  count: number,
});

/** One page of search results. `showroom` and `filters` are only sent for the ads of a showroom. */
export const mainSiteSearchResultsSchema = page('items', {
  items: required(arrayOrKeyedObject(listedMainSiteAdSchema)),
  count: number,
  showroom: object({ subcategory: string }),
  filters: object({
    filters_order: array(filterOrderEntrySchema),
    filters_value: object({ makes: optionTreeSchema }),
  }),
});
export type MainSiteSearchResults = Infer<typeof mainSiteSearchResultsSchema>;

const mainSiteAdOwnerSchema = object({
  uid: id,
  name: string,
  phone: string,
  mail: string,
  created: stringOrNumber,
  picture: string,
  subscription: stringOrNumber,
  subscription_type: string,
});
export type MainSiteAdOwner = Infer<typeof mainSiteAdOwnerSchema>;

export const detailRowSchema = object({
  id,
  label: required(string),
  field: string,
  value: stringOrNumber,
  link: string,
});
export type DetailTableRow = Infer<typeof detailRowSchema>;

/** A picture of an ad. `weight` is its position among the ad's pictures, starting at "1". */
const adPictureSchema = object({ id, url: required(string), weight: string });
export type AdPictureRecord = Infer<typeof adPictureSchema>;

export const addressPartSchema = object({ id, field: string, value: stringOrNumber });
export type AddressPart = Infer<typeof addressPartSchema>;

/**
 * Ids of the selected options in a field of a job. For example, `job_level_id` contains the ids, and `job_level` the
 * names.
 */
const optionIdsSchema = arrayOrSingle(id);

const detailFields = {
  ...commonFields,
  id,
  draft_id: id,
  /** Ids of the sub-categories from the top level down. The last one is the ad's own sub-category. */
  subcategory_id: arrayOrSingle(number),
  category: string,
  subcategory: union(string, array(string)),
  category_list: array(object({ id, name: string })),
  url: string,
  details: array(detailRowSchema),
  body: string,
  phone: string,
  ad_type: string,
  price_type: id,
  updated_time: date,
  location_id: lastIdSchema,
  map_location: string,
  zones: addressPartSchema,
  street: addressPartSchema,
  building: addressPartSchema,
  /** The ad's owner. For a job, this is only a name, and the owner's other data is in `user`. */
  poster: union(mainSiteAdOwnerSchema, string),
  posert_name: string,
  user: mainSiteAdOwnerSchema,
  pictures: array(adPictureSchema),
  pay_to_publish: boolean,
  application_url: string,
  company_name: string,
  company_url: string,
  content: string,
  cv: string,
  desired_skills: string,
  email_address: string,
  employer_industry: string,
  employer_industry_id: optionIdsSchema,
  employer_location: string,
  employer_location_id: lastIdSchema,
  employer_map_location: string,
  employer_size: string,
  employer_size_id: optionIdsSchema,
  employer_type: string,
  employer_type_id: optionIdsSchema,
  employment_type_id: optionIdsSchema,
  gender: string,
  gender_id: optionIdsSchema,
  job_category: string,
  job_category_id: lastIdSchema,
  job_level: string,
  job_level_id: optionIdsSchema,
  jobseeker_gender: string,
  jobseeker_gender_id: optionIdsSchema,
  jobseeker_location_id: optionIdsSchema,
  jobseeker_nationality: string,
  jobseeker_nationality_id: optionIdsSchema,
  language: string,
  language_id: optionIdsSchema,
  position_id: optionIdsSchema,
  role: string,
  role_id: lastIdSchema,
  salary_range: string,
  salary_range_id: optionIdsSchema,
  years_of_experience_id: optionIdsSchema,
};
const mainSiteAdFieldsSchema = object(detailFields);

export interface MainSiteAd extends Infer<typeof mainSiteAdFieldsSchema> {
  /** The edited version of a published ad, while it is waiting for approval. */
  latest_revision?: MainSiteAd;
}
const latestRevisionSchema: Schema<MainSiteAd> = (input) => mainSiteAdSchema(input);
export const mainSiteAdFields = { ...detailFields, latest_revision: latestRevisionSchema };
const mainSiteAdSchema: Schema<MainSiteAd> = object(mainSiteAdFields);

const foundOrDeletedAdSchema = object({
  // Required, so that a text isn't accepted as a response without an ad: the ad may exist.
  item: required<MainSiteAd | null>((input) => mainSiteAdSchema(input) ?? null),
  related_ads: arrayOrKeyedObject(listedMainSiteAdSchema),
  related: arrayOrKeyedObject(listedMainSiteAdSchema),
});
export type MainSiteAdResponse = Infer<typeof foundOrDeletedAdSchema>;

/**
 * Response for one ad and its related ads. If the ad was deleted, the server sends false or leaves out `item`, which is
 * then null. The related ads of jobs and job seekers are in `related`, those of other ads in `related_ads`.
 */
export const mainSiteAdResponseSchema: Schema<MainSiteAdResponse> = (input) =>
  foundOrDeletedAdSchema(input === false ? {} : input);

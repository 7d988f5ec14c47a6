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

// The main site serves every ad that no newer back end does.

const ofEveryAd = {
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

/** An id that may come as a list, such as the whole path to it. */
const lastId = turned(listOrOne(id), (ids) => ids.at(-1));

/** One ad of a list. */
export const siteItem = record({
  ...ofEveryAd,
  id: needed(id),
  subcategory_id: lastId,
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

/** A page of a search. With the ads of a showroom come the filters of what it sells. */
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

/** The owner of an ad. */
const sitePoster = record({
  uid: id,
  name: text,
  phone: text,
  mail: text,
  created: value,
  picture: text,
  subscription: value,
  subscription_type: text,
});
export type SitePoster = Read<typeof sitePoster>;

/** One label-and-value row of an ad's details. */
const detailRow = record({ id, label: needed(text), field: text, value, link: text });
export type DetailTableRow = Read<typeof detailRow>;

/** A stored picture; `weight` is its position from 1, as text. */
const adPicture = record({ id, url: needed(text), weight: text });
export type AdPicture = Read<typeof adPicture>;

/** A part of an address, such as the number of its street. */
export const placePart = record({ id, field: text, value });
export type PlacePart = Read<typeof placePart>;

/** What was chosen for a job comes in words under a name, and by its ids under the same name with "_id". */
const choice = listOrOne(id);

const ofOpenedAd = {
  ...ofEveryAd,
  id,
  draft_id: id,
  /** The path to the ad's category; the last one is its own. */
  subcategory_id: listOrOne(number),
  category: text,
  subcategory: either(text, list(text)),
  /** The same path with the names of its levels. */
  category_list: list(record({ id, name: text })),
  url: text,
  details: list(detailRow),
  body: text,
  phone: text,
  ad_type: text,
  price_type: id,
  updated_time: value,
  location_id: lastId,
  map_location: text,
  zones: placePart,
  street: placePart,
  building: placePart,
  /** A job gives the owner's name alone here, and the rest in `user`. */
  poster: either(sitePoster, text),
  posert_name: text,
  user: sitePoster,
  pictures: list(adPicture),
  pay_to_publish: flag,
  application_url: text,
  company_name: text,
  company_url: text,
  content: text,
  cv: text,
  desired_skills: text,
  email_address: text,
  employer_industry: text,
  employer_industry_id: choice,
  employer_location: text,
  employer_location_id: lastId,
  employer_map_location: text,
  employer_size: text,
  employer_size_id: choice,
  employer_type: text,
  employer_type_id: choice,
  employment_type_id: choice,
  gender: text,
  gender_id: choice,
  job_category: text,
  job_category_id: lastId,
  job_level: text,
  job_level_id: choice,
  jobseeker_gender: text,
  jobseeker_gender_id: choice,
  jobseeker_location_id: choice,
  jobseeker_nationality: text,
  jobseeker_nationality_id: choice,
  language: text,
  language_id: choice,
  position_id: choice,
  role: text,
  role_id: lastId,
  salary_range: text,
  salary_range_id: choice,
  years_of_experience_id: choice,
};
const openedAd = record(ofOpenedAd);

/** An opened ad, job, job seeker or draft, as the site sends it. */
export interface SentSiteAd extends Read<typeof openedAd> {
  /** The pending revision of a published ad. */
  latest_revision?: SentSiteAd;
}
const siteAd: Reader<SentSiteAd> = record({ ...ofOpenedAd, latest_revision: (sent: unknown) => siteAd(sent) });

/** One ad with its related ones, which jobs and job seekers have under `related`. Of an ad that is gone nothing comes. */
export const siteAdPage = record({
  item: siteAd,
  related_ads: listOrMap(siteItem),
  related: listOrMap(siteItem),
});
export type SiteAdPage = Read<typeof siteAdPage>;

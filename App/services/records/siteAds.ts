import { adAction, address, adLabel, adPlace, adUser, logo } from './ads';
import { filterOption, filterOrderEntry } from './options';
import {
  either,
  flag,
  id,
  list,
  listOrMap,
  listOrOne,
  needed,
  number,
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

/** One ad of a list. */
export const siteItem = record({
  ...ofEveryAd,
  id: needed(id),
  /** May come as the whole path to it. */
  subcategory_id: turned(listOrOne(id), (path) => path.at(-1)),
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

export const siteItems = record({ items: listOrMap(siteItem), count: number });

/** A page of a search. With the ads of a showroom come the filters of what it sells. */
export const siteResults = record({
  items: needed(listOrMap(siteItem)),
  count: number,
  cl_category: id,
  showroom: record({ subcategory: text }),
  filters: record({
    filters_order: list(filterOrderEntry),
    filters_value: record({ makes: list(filterOption) }),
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

const ofOpenedAd = {
  ...ofEveryAd,
  id,
  draft_id: id,
  /** The path to the ad's category; the last one is its own. */
  subcategory_id: listOrOne(number),
  category: text,
  subcategory: either(text, list(text)),
  url: text,
  details: list(detailRow),
  body: text,
  phone: text,
  ad_type: text,
  updated_time: value,
  map_location: text,
  zones: placePart,
  street: placePart,
  building: placePart,
  /** A job gives the owner's name alone here, and the rest in `user`. */
  poster: either(sitePoster, text),
  user: sitePoster,
  pictures: list(adPicture),
  pay_to_publish: flag,
  application_url: text,
  company_name: text,
  content: text,
  cv: text,
  desired_skills: text,
  email_address: text,
  employer_industry: text,
  employer_location: text,
  employer_map_location: text,
  employer_size: text,
  employer_type: text,
  gender: text,
  job_category: text,
  job_category_id: id,
  job_level: text,
  jobseeker_gender: text,
  jobseeker_nationality: text,
  language: text,
  role: text,
  role_id: id,
  salary_range: text,
};
const openedAd = record(ofOpenedAd);

/** An opened ad, job, job seeker or draft, as the site sends it. */
export interface SentSiteAd extends Read<typeof openedAd> {
  /** The pending revision of a published ad. */
  latest_revision?: SentSiteAd;
}
export const siteAd: Reader<SentSiteAd> = record({ ...ofOpenedAd, latest_revision: (sent: unknown) => siteAd(sent) });

/** One ad with its related ones, which jobs and job seekers have under `related`. Of an ad that is gone nothing comes. */
export const siteAdPage = record({
  item: siteAd,
  related_ads: listOrMap(siteItem),
  related: listOrMap(siteItem),
});
export type SiteAdPage = Read<typeof siteAdPage>;

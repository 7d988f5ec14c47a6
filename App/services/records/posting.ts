import type { AdUser } from './ads';
import type { FilterOption } from './options';
import type { Named } from './properties';
import { either, flag, type Id, id, list, number, type Read, record, text, value } from './readers';
import type { AdPicture } from './siteAds';

/** Whether the user may post in a category; `verification_status` comes with a refusal. */
export const permission = record({ status: flag, message: text, subscription_status: either(flag, value) });

/** A file just uploaded to the main site, which later requests name by its `fid`. */
export const uploadedFile = record({ fid: id, width: value, height: value, order: number });

/** What became of a posted ad. */
export const postedAd = record({
  status: flag,
  message: text,
  link: text,
  nid: id,
  publish_status: value,
  is_draft: flag,
  draft: flag,
});

/** The same from the vehicles and properties back ends. */
export const nextPostedAd = record({ adId: id, status: value, userId: id, message: text });

/** Where files may be put, in the order in which their addresses were asked for. */
export const signedAddresses = list(record({ signedUrl: text }));
export type SignedAddresses = Read<typeof signedAddresses>;

/** The place of one picture among all pictures of an ad, counted from 1. */
export interface ImageOrderEntry {
  sortOrder: number;
  id?: number;
  imageId?: number;
  uri?: string;
  viewpoint?: 'front_view' | null;
}

/** A picture or document of a form: with an `id` it lies on the back end already. */
export interface FormFile {
  id?: Id;
  name?: string;
  label?: string;
  uri?: string;
  url?: string;
  type?: string;
  size?: number;
}

/** Where the new files of an ad go, and how the ad's request names them. */
export interface MediaUploadPlan {
  /** Storage paths of the new files, in the order in which signed addresses are asked for. */
  generatedPathArray: string[];
  /** The local files, one for each path. */
  storedPathArray: string[];
  imageOrders?: ImageOrderEntry[];
  generatedPathImages?: { uri: string; label?: string; type?: string; sortOrder?: number }[];
  generatedPathReports?: { uri: string; label: string; type: string; size: number }[];
}

/** The values that fill the edit form of a property. */
export interface PropertyEditValues {
  adId?: number;
  title?: string;
  description?: string;
  price?: Id;
  categoryId?: number;
  categoryName?: string;
  /** The app's sub-category for the purpose, then the property type. */
  subcategoryId: readonly [number | undefined, number | undefined];
  subcategoryName: readonly [string | undefined, string | undefined];
  readyToMove?: boolean;
  originalImages: readonly AdPicture[];
  feature: readonly Id[];
  kahramaa?: FilterOption;
  internet?: FilterOption;
  downpayment?: Named;
  location?: { id: string; name: string; coordinates: readonly string[] };
  city?: { id?: Id; name?: string; coordinates: readonly string[] };
  user?: AdUser;
  isPublish?: boolean;
  status?: Id;
  /** Other form fields, under the back end's own names. */
  [member: string]: unknown;
}

import type { PropertyAd } from './properties';
import { either, flag, type Id, id, list, number, record, said, text, value } from './readers';
import type { AdPicture } from './siteAds';

/** Whether the user may post in a category; `verification_status` comes with a refusal. */
export const permission = record({ status: said, message: text, subscription_status: either(flag, value) });

/** A file just uploaded to the main site, which later requests name by its `fid`. */
export const uploadedFile = record({ fid: id, width: value, height: value, order: number });

/** What became of a posted ad. */
export const postedAd = record({
  status: said,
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

/** A property as its owner's form takes it: as it was sent, with its place among the app's categories. */
export interface EditedHome extends PropertyAd {
  zelNextCategory: 'properties';
  categoryId: number;
  /** Below it: the back end's own category, then the type. */
  subcategoryId: readonly [category: number, type: number];
  subcategoryName: readonly [purpose: string, type: string];
  originalImages: readonly AdPicture[];
}

import type { AdPictureRecord } from './mainSiteAds';
import type { PropertyAd } from './properties';
import { array, boolean, type Id, id, number, object, string, stringOrNumber, successFlag, union } from './schema';

/** Response that says whether the user may post in a category. A rejection also has a `verification_status`. */
export const postingPermissionSchema = object({
  status: successFlag,
  message: string,
  subscription_status: union(boolean, stringOrNumber),
});

/** A file that was uploaded to the main site; later requests refer to it by its `fid`. */
export const uploadedFileSchema = object({ fid: id, width: stringOrNumber, height: stringOrNumber, order: number });

export const mainSitePostedAdSchema = object({
  status: successFlag,
  message: string,
  link: string,
  nid: id,
  publish_status: stringOrNumber,
  is_draft: boolean,
  draft: boolean,
});

export const zelNextPostedAdSchema = object({ adId: id, status: stringOrNumber, userId: id, message: string });

/** Signed URLs for uploads, in the order of the paths in the request. */
export const signedUrlsSchema = array(object({ signedUrl: string }));

/**
 * A picture in the payload of an ad, with its position, starting at 1. Uploaded pictures that the ad already has are
 * identified by `imageId` (cars) or `id` (properties and offers).
 */
export interface ImageOrderEntry {
  sortOrder: number;
  id?: number;
  imageId?: number;
  uri?: string;
  viewpoint?: 'front_view' | null;
}

/** A picture or document in a form. It has an `id` if it is on the back end already. */
export interface FormFile {
  id?: Id;
  name?: string;
  label?: string;
  uri?: string;
  url?: string;
  type?: string;
  size?: number;
}

/** Storage paths for the new files of an ad, and the file entries for the ad's payload. */
export interface MediaUploadPlan {
  /** Storage paths of the new files, for the request of signed URLs. */
  generatedPathArray: string[];
  /** URIs of the local files, one for each path. */
  storedPathArray: string[];
  imageOrders?: ImageOrderEntry[];
  generatedPathImages?: { uri: string; label?: string; type?: string; sortOrder?: number }[];
  generatedPathReports?: { uri: string; label: string; type: string; size: number }[];
}

export interface EditableProperty extends PropertyAd {
  zelNextCategory: 'properties';
  categoryId: number;
  /** Ids that the properties back end uses for the property's category and type. */
  subcategoryId: readonly [category: number, type: number];
  subcategoryName: readonly [purpose: string, type: string];
  originalImages: readonly AdPictureRecord[];
}

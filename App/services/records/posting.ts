import type { AdPictureRecord } from './mainSiteAds';
import type { PropertyAd } from './properties';
import {
  array,
  boolean,
  type Id,
  id,
  number,
  object,
  string,
  stringOrNumber,
  successFlagSchema,
  union,
} from './schema';

export const postingPermissionSchema = object({
  status: successFlagSchema,
  message: string,
  subscription_status: union(boolean, stringOrNumber),
});

/** Response to a file upload to the main site. The ad's payload refers to the file by its `fid`. */
export const uploadedFileSchema = object({ fid: id, width: stringOrNumber, height: stringOrNumber, order: number });

export const mainSitePostingResponseSchema = object({
  status: successFlagSchema,
  message: string,
  link: string,
  nid: id,
  publish_status: stringOrNumber,
  is_draft: boolean,
  draft: boolean,
});

export const zelNextPostingResponseSchema = object({ adId: id, status: stringOrNumber, userId: id, message: string });

/** URLs for uploading files, in the same order as the storage paths in the request. */
export const signedUrlsSchema = array(object({ signedUrl: string }));

/**
 * A picture in the payload of an ad. `sortOrder` is its position, starting at 1. A new picture has a `uri`. One that
 * the ad already has is identified by its `imageId` (for a car) or `id` (for a property or offer).
 */
export interface ImageOrderEntry {
  sortOrder: number;
  id?: number;
  imageId?: number;
  uri?: string;
  viewpoint?: 'front_view' | null;
}

/** A picture or document that the user has added to a form. It only has an `id` if it was uploaded earlier. */
export interface FormFile {
  id?: Id;
  name?: string;
  label?: string;
  uri?: string;
  url?: string;
  type?: string;
  size?: number;
}

export interface MediaUploadPlan {
  /** Storage paths of the files to upload. The back end returns a signed URL for each path. */
  generatedPathArray: string[];
  /** URIs of the local files to upload, in the same order as `generatedPathArray`. */
  storedPathArray: string[];
  imageOrders?: ImageOrderEntry[];
  generatedPathImages?: { uri: string; label?: string; type?: string; sortOrder?: number }[];
  generatedPathReports?: { uri: string; label: string; type: string; size: number }[];
}

export interface EditableProperty extends PropertyAd {
  zelNextCategory: 'properties';
  categoryId: number;
  /** Ids of the category and of the property type on the properties back end. The app's category id is `categoryId`. */
  subcategoryId: readonly [category: number, type: number];
  subcategoryName: readonly [purpose: string, type: string];
  originalImages: readonly AdPictureRecord[];
}

import type { FormFile } from '@/services/records/posting';
import type { Id } from '@/services/records/readers';

/** An ad as its form hands it over: what the posting reads of it. Its back end gets all else as it is. */
export interface AdPayload {
  /** The ad that is changed. */
  nid?: Id;
  /** The draft that becomes an ad. */
  draft_nid?: Id;
  from_draft?: '1';
  is_draft?: '1';
  author_id?: Id;
  title?: string;
  phone?: string;
  /** Of a property, its back end's own. */
  categoryId?: Id;
  categoryName?: string;
  subcategoryId?: Id;
  subCategoryName?: string;
  isJob?: boolean;
  isJobSeeker?: boolean;
  /** Whether the property is still being built: the form asks so, and its back end is told the contrary. */
  readyToMove?: boolean;
  purposeId?: number;
  images?: readonly FormFile[];
  reports?: readonly FormFile[];
  carFeatures?: readonly Id[];
  cv?: FormFile;
}

/** Whatever was saved before, a draft is created anew, and so is the ad that a draft becomes. */
export const isNewAd = ({ nid, is_draft }: AdPayload) => !nid || Boolean(is_draft);

/** The ad without what the app alone needs to know of it. */
export const sentPart = ({
  isJob,
  isJobSeeker,
  categoryId,
  categoryName,
  subCategoryName,
  cv,
  ...sent
}: AdPayload): Partial<AdPayload> => sent;

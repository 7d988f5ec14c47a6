import type { FormFile } from '@/services/records/posting';
import type { Id } from '@/services/records/schema';

/** An ad as its form submits it. Lists only the fields that the posting code reads; all others are sent unchanged. */
export interface AdPayload {
  /** Id of an existing ad that is being changed. */
  nid?: Id;
  /** Id of the draft that is being published. */
  draft_nid?: Id;
  from_draft?: '1';
  is_draft?: '1';
  author_id?: Id;
  title?: string;
  phone?: string;
  /** For a property, the category id of the properties back end. */
  categoryId?: Id;
  categoryName?: string;
  subcategoryId?: Id;
  subCategoryName?: string;
  isJob?: boolean;
  isJobSeeker?: boolean;
  /** True if the property is still under construction: the form's field has the opposite meaning of the back end's. */
  readyToMove?: boolean;
  purposeId?: number;
  images?: readonly FormFile[];
  reports?: readonly FormFile[];
  carFeatures?: readonly Id[];
  cv?: FormFile;
}

/** Saving a draft or publishing it always creates a new ad, even if the draft was saved before. */
export const isNewAd = ({ nid, is_draft }: AdPayload) => !nid || Boolean(is_draft);

export const omitAppOnlyFields = ({
  isJob,
  isJobSeeker,
  categoryId,
  categoryName,
  subCategoryName,
  cv,
  ...requestFields
}: AdPayload): Partial<AdPayload> => requestFields;

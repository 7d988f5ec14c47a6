import type { FormFile } from '@/services/records/posting';
import type { Id } from '@/services/records/schema';

/** An ad as its form submits it. The form's other fields aren't listed, because they are sent unchanged. */
export interface AdPayload {
  /** Id of the existing ad that is being edited. */
  nid?: Id;
  /** Id of the draft that is being published. */
  draft_nid?: Id;
  from_draft?: '1';
  is_draft?: '1';
  author_id?: Id;
  title?: string;
  phone?: string;
  /** The id of the top-level category or, for a property, of the first sub-category. */
  categoryId?: Id;
  categoryName?: string;
  subcategoryId?: Id;
  subCategoryName?: string;
  isJob?: boolean;
  isJobSeeker?: boolean;
  /** True if the property is NOT ready to move in. The back end's field has the same name, but the opposite meaning. */
  readyToMove?: boolean;
  purposeId?: number;
  images?: readonly FormFile[];
  reports?: readonly FormFile[];
  carFeatures?: readonly Id[];
  cv?: FormFile;
}

/** A draft is never updated: saving it again or publishing it creates a new ad. */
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

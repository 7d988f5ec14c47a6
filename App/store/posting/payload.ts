import { flag, id, list, number, type Read, record, text } from '@/services/records/readers';

const formFile = record({ id, name: text, label: text, uri: text, url: text, type: text, size: number });

/** What the posting itself reads of an ad; all else goes to its back end as the form gives it. */
export const adPayload = record({
  nid: id,
  draft_nid: id,
  from_draft: text,
  is_draft: text,
  title: text,
  phone: text,
  categoryId: id,
  categoryName: text,
  subcategoryId: id,
  subCategoryName: text,
  isJob: flag,
  isJobSeeker: flag,
  readyToMove: flag,
  images: list(formFile),
  reports: list(formFile),
  cv: formFile,
});
export type AdPayload = Read<typeof adPayload>;

/** What the app alone needs to know of an ad. */
export const OWN_FIELDS = ['isJob', 'isJobSeeker', 'categoryId', 'categoryName', 'subCategoryName', 'cv'];

export const without = (ad: object, names: readonly string[]) =>
  Object.fromEntries(Object.entries(ad).filter(([name]) => !names.includes(name)));

/** Whether this is the ad that a draft becomes. */
export const isFromDraft = ({ draft_nid, from_draft }: AdPayload) => Boolean(draft_nid) && from_draft === '1';

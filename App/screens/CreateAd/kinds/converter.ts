import type { AdKind } from '@/forms/ads/adKind';
import type { Form } from '@/forms/Form';
import { entriesOf, type FormFieldSpec, filesOf, type NameOf, type PickedOption } from '@/forms/formSpec';
import type { HeldValues } from '@/forms/heldValues';
import { t } from '@/i18n/translate';
import type { PropertyDetail, SiteAdDetail, VehicleDetail } from '@/services/records/adDetails';
import type { Id } from '@/services/records/readers';
import type { UserRecord } from '@/services/records/users';
import { type EditedAd, picturesOf } from '@/store/adDetail/selectors';
import type { AdPayload } from '@/store/posting/payload';

/** How the ads of one kind get into their form, and out of it. Each kind has a file beside this one. */
export interface AdConverter {
  /** What the edited ad holds for each field. */
  values?: HeldValues;
  /** The ad as its back end takes it: a new one, or the changes of the edited one. */
  payloadOf: (form: Form) => AdPayload;
  /** The ad as its page will show it. */
  previewOf: (form: Form) => PreviewedAd;
}

export type PreviewedAd = SiteAdDetail | VehicleDetail | PropertyDetail;

/** What is known of an ad beside its form. */
export interface About {
  kind: AdKind;
  user: UserRecord | null;
  /** The top category, as the user reads it. */
  category?: string;
  /** What a price of the category may be for: an hour, or a visit. */
  priceTypes: readonly { id: Id; name: string }[];
}

/** Reads a form by the names of its own fields. */
export function answersIn<Field extends FormFieldSpec>(form: Form) {
  const { values } = form.state;
  type Name = NameOf<Field>;
  const picked = (name: Name) => entriesOf(values[name]);
  return {
    picked,
    first: (name: Name) => picked(name)[0]?.value,
    all: (name: Name) =>
      picked(name)
        .map(({ value }) => value)
        .join(', '),
    typed: (name: Name) => form.text(name).trim(),
    flag: (name: Name) => values[name] === true,
  };
}

export const imagesIn = ({ state }: Form) => filesOf(state.values.images);

/** The pictures of an edited ad, as its form holds them. */
export const imagesOf = (ad: EditedAd) => picturesOf(ad).map((image) => ({ ...image, id: String(image.id ?? '') }));

export const idsOf = (items: readonly { id?: Id }[] = []) => items.flatMap(({ id }) => id ?? []);

/** Those that the others do not hold. */
export const missingFrom = (others: readonly Id[], ids: readonly Id[]) =>
  ids.filter((id) => !others.some((other) => String(other) === String(id)));

/** A list that says nothing is left out. */
export const listed = (name: string, ids: readonly Id[]) => (ids.length ? { [name]: ids } : {});

export const removedImages = (form: Form, before: EditedAd) =>
  listed('removeImages', missingFrom(idsOf(imagesIn(form)), idsOf(imagesOf(before))).map(Number));

/** Where the ad belongs, and which one it changes or comes from. */
export function factsFor({ kind, user, category }: About): AdPayload {
  const { categoryId, subCategoryId, subCategoryName, isJob, isJobSeeker, isDraft, editAdId } = kind;
  const facts: AdPayload = {
    categoryId,
    categoryName: category,
    subcategoryId: subCategoryId.at(-1),
    subCategoryName: subCategoryName.at(-1),
    isJob,
    isJobSeeker,
  };
  if (!editAdId) return facts;
  return isDraft
    ? { ...facts, draft_nid: editAdId, from_draft: '1' }
    : { ...facts, nid: editAdId, author_id: user?.uid };
}

/** What all pages begin with. */
export const pageOf = ({ kind, category }: About, price_measure = priceMeasure()) => ({
  category_id: kind.categoryId,
  category,
  subcategory_id: kind.subCategoryId.map(Number),
  subcategory: kind.subCategoryName,
  price_measure,
  labels: [],
  actions: [],
});

export const shownImages = (form: Form) =>
  imagesIn(form).map(({ id, uri, url }, index) => ({ id: String(id ?? index), url: uri || url || '', weight: '0' }));

/** "QAR / Month", out of "Per Month". */
export const priceMeasure = (unit = '') => `${t('common:currency')} ${unit}`.replace('Per', '/').trim();

export const pointOf = ({ coordinates }: Partial<PickedOption> = {}) =>
  coordinates?.length ? `POINT (${coordinates[0]} ${coordinates.at(-1)})` : '';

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

/**
 * Converts ads of one kind to form values, and the form to a request or a preview. Each kind has a file in this folder.
 */
export interface AdConverter {
  values?: HeldValues;
  /** Creates the request body: a new ad, or the changes to the edited one. */
  payloadOf: (form: Form) => AdPayload;
  previewOf: (form: Form) => PreviewedAd;
}

export type PreviewedAd = SiteAdDetail | VehicleDetail | PropertyDetail;

/** What a converter needs to know besides the form. */
export interface About {
  kind: AdKind;
  user: UserRecord | null;
  category?: string;
  /** The units that a price can have in this category, such as "Per Hour". */
  priceTypes: readonly { id: Id; name: string }[];
}

/** Reads the values of a form by field name. The compiler checks the names. */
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

export const imagesOf = (ad: EditedAd) => picturesOf(ad).map((image) => ({ ...image, id: String(image.id ?? '') }));

export const idsOf = (items: readonly { id?: Id }[] = []) => items.flatMap(({ id }) => id ?? []);

export const missingFrom = (others: readonly Id[], ids: readonly Id[]) =>
  ids.filter((id) => !others.some((otherId) => String(otherId) === String(id)));

export const listed = (name: string, ids: readonly Id[]) => (ids.length ? { [name]: ids } : {});

export const removedImages = (form: Form, editedAd: EditedAd) =>
  listed('removeImages', missingFrom(idsOf(imagesIn(form)), idsOf(imagesOf(editedAd))).map(Number));

/** The ad's category, and the id of the ad or draft that is being edited. */
export function factsFor({ kind, user, category }: About): AdPayload {
  const { categoryId, subCategoryId, subCategoryName, isJob, isJobSeeker, isDraft, editAdId } = kind;
  const payload: AdPayload = {
    categoryId,
    categoryName: category,
    subcategoryId: subCategoryId.at(-1),
    subCategoryName: subCategoryName.at(-1),
    isJob,
    isJobSeeker,
  };
  if (!editAdId) return payload;
  return isDraft
    ? { ...payload, draft_nid: editAdId, from_draft: '1' }
    : { ...payload, nid: editAdId, author_id: user?.uid };
}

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

/** Converts "Per Month" to "QAR / Month". */
export const priceMeasure = (unit = '') => `${t('common:currency')} ${unit}`.replace('Per', '/').trim();

export const pointOf = ({ coordinates }: Partial<PickedOption> = {}) =>
  coordinates?.length ? `POINT (${coordinates[0]} ${coordinates.at(-1)})` : '';

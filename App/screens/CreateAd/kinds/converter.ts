import type { AdIdAndCategory } from '@/forms/ads/adIdAndCategory';
import type { FormModel } from '@/forms/FormModel';
import {
  type FieldName,
  type FormFieldSpec,
  getFiles,
  getSelectedOptions,
  type SelectedOption,
} from '@/forms/formSpec';
import type { InitialValues } from '@/forms/initialValues';
import { t } from '@/i18n/translate';
import type { MainSiteAdDetail, PropertyDetail, VehicleDetail } from '@/services/records/adDetails';
import type { Id } from '@/services/records/schema';
import type { UserRecord } from '@/services/records/users';
import { type EditableAd, getUploadedPictures } from '@/store/adDetail/selectors';
import type { AdPayload } from '@/store/posting/payload';

/**
 * Converts an edited ad to initial form values, and the form to a request or a preview. Each kind of ad has a converter
 * in this folder.
 */
export interface FormToAdConverter {
  values?: InitialValues;
  /** Creates the request body, which contains either a new ad or the changes to the edited ad. */
  toPayload: (form: FormModel) => AdPayload;
  toPreview: (form: FormModel) => AdPreview;
}

export type AdPreview = MainSiteAdDetail | VehicleDetail | PropertyDetail;

export interface AdConverterContext {
  ad: AdIdAndCategory;
  user: UserRecord | null;
  /** The top-level category's name in the category tree. Undefined until the tree has loaded. */
  category?: string;
  /** The units that a price can have in this category, such as "Per Hour". */
  priceTypes: readonly { id: Id; name: string }[];
}

/** Returns functions that read the form's values by field name. The compiler checks the names. */
export function createFormReader<Field extends FormFieldSpec>(form: FormModel) {
  const { values } = form.state;
  type Name = FieldName<Field>;
  const selectedOptions = (name: Name) => getSelectedOptions(values[name]);
  return {
    selectedOptions,
    selectedName: (name: Name) => selectedOptions(name)[0]?.value,
    selectedNames: (name: Name) =>
      selectedOptions(name)
        .map(({ value }) => value)
        .join(', '),
    text: (name: Name) => form.text(name).trim(),
    isTicked: (name: Name) => values[name] === true,
  };
}

export const getFormImages = ({ state }: FormModel) => getFiles(state.values.images);

export const getAdImages = (ad: EditableAd) =>
  getUploadedPictures(ad).map((image) => ({ ...image, id: String(image.id ?? '') }));

export const getIds = (items: readonly { id?: Id }[] = []) => items.flatMap(({ id }) => id ?? []);

type ItemsWithId = readonly { id?: Id }[];

/** Compares a list before and after editing. Returns the ids of the items that were added, and of those removed. */
export function getListChanges({ before = [], after }: { before: ItemsWithId | undefined; after: ItemsWithId }) {
  const contains = (items: ItemsWithId, id: Id) => items.some((item) => String(item.id) === String(id));
  return {
    added: getIds(after).filter((id) => !contains(before, id)),
    removed: getIds(before).filter((id) => !contains(after, id)),
  };
}

export const toParamUnlessEmpty = (name: string, ids: readonly Id[]) => (ids.length ? { [name]: ids } : {});

export function toRemovedImagesParam(form: FormModel, editedAd: EditableAd) {
  const { removed } = getListChanges({ before: getAdImages(editedAd), after: getFormImages(form) });
  return toParamUnlessEmpty('removeImages', removed.map(Number));
}

export function createBasePayload({ ad, user, category }: AdConverterContext): AdPayload {
  const { categoryId, subCategoryId, subCategoryName, isJob, isJobSeeker, isDraft, editAdId } = ad;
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

export const createBasePreview = ({ ad, category }: AdConverterContext, price_measure = formatPriceUnit()) => ({
  category_id: ad.categoryId,
  category,
  subcategory_id: ad.subCategoryId.map(Number),
  subcategory: ad.subCategoryName,
  price_measure,
  labels: [],
  actions: [],
});

export const getPreviewImages = (form: FormModel) =>
  getFormImages(form).map(({ id, uri, url }, index) => ({
    id: String(id ?? index),
    url: uri || url || '',
    // The pictures are already in order, so none needs a position.
    weight: '0',
  }));

/** Converts "Per Month" to "QAR / Month". */
export const formatPriceUnit = (unit = '') => `${t('common:currency')} ${unit}`.replace('Per', '/').trim();

/** Formats a location's coordinates as "POINT (51.5 25.3)": longitude, then latitude. */
export const toWktPoint = ({ coordinates }: Partial<SelectedOption> = {}) =>
  coordinates?.length ? `POINT (${coordinates.join(' ')})` : '';

import {
  type KEY_NAME_TO_LABEL,
  MONTHS,
  MUST_SET_ADDITIONAL_FIELD_KEYS,
  MUST_SET_BASIC_FIELD_KEYS,
  MUST_SET_SELLER_FIELD_KEYS,
} from '@/config/VehiclesConstants';
import type { CarField } from '@/forms/ads/formSteps';
import { getWarrantyEndMonth } from '@/forms/ads/vehicleForms';
import type { FormModel } from '@/forms/FormModel';
import { omitEmptyValues, toFormPayload } from '@/forms/formPayload';
import { type FieldName, getFiles, getSelectedOptions } from '@/forms/formSpec';
import { type InitialValuesFor, toInitialPickerValue } from '@/forms/initialValues';
import { currentLanguage } from '@/i18n/translate';
import type { VehicleDetail } from '@/services/records/adDetails';
import { removeHtmlTags, removeSpaces } from '@/services/sharedHelpers';
import {
  type AdConverterContext,
  createBasePayload,
  createBasePreview,
  createFormReader,
  type FormToAdConverter,
  getAdImages,
  getFormImages,
  getListChanges,
  getPreviewImages,
  toParamUnlessEmpty,
  toRemovedImagesParam,
} from './converter';
import { getPreviewRows } from './getPreviewRows';

const toPhoneNumbers = (...numbers: (string | undefined)[]) => {
  const nonEmptyNumbers = numbers.flatMap((number = '') => removeSpaces(number) || []);
  return nonEmptyNumbers.length ? nonEmptyNumbers : undefined;
};

const getReports = ({ reports = [] }: VehicleDetail) =>
  reports.flatMap(({ image }) => (image ? [{ ...image, id: String(image.imageId ?? '') }] : []));

export function getCarInitialValues(car: VehicleDetail): InitialValuesFor<CarField> {
  const findRow = (field: keyof typeof KEY_NAME_TO_LABEL) => car.details?.find((detail) => detail.field === field);
  const getOption = (field: keyof typeof KEY_NAME_TO_LABEL) => {
    const { id, value: name } = findRow(field) ?? {};
    // If no option is selected, `id` contains the name of the field instead of an option's id.
    return id === undefined || id === field ? undefined : toInitialPickerValue({ id, name });
  };
  const warrantyEnd = car.underWarranty ? car.warrantyExpireDate : undefined;
  const [warrantyYear, warrantyMonth] = warrantyEnd?.split('-') ?? [];
  const hasWarrantyEnd = Boolean(warrantyYear && warrantyMonth);
  // The option lists may not have loaded yet, so take the name from the app's own list of months.
  const monthName = MONTHS.find(({ id }) => id === Number(warrantyMonth))?.translation[currentLanguage()];
  return {
    title: car.title,
    description: removeHtmlTags(car.description),
    price: car.price,
    makeId: getOption('vehicleMake'),
    modelId: getOption('vehicleModel'),
    trimId: getOption('vehicleTrim'),
    yearId: getOption('year'),
    isBrandNew: car.isBrandNew ?? false,
    // The details have no row for a mileage of 0, so a missing row means 0.
    milage: findRow('milage')?.value ?? 0,
    serviceHistoryId: getOption('serviceHistory'),
    doorId: getOption('door'),
    seatsId: getOption('seat'),
    colorId: getOption('color'),
    insideColorId: getOption('insideColor'),
    seatTypeId: getOption('seatType'),
    fuelTypeId: getOption('fuelType'),
    gearTypeId: getOption('gearType'),
    wheelDriveId: getOption('wheelDrive'),
    cylinderId: getOption('cylinder'),
    engineSize: findRow('engineSize')?.value,
    importedId: getOption('imported'),
    carFeatures: toInitialPickerValue(...(car.featureArray ?? []).map(({ id, value: name }) => ({ id, name }))),
    insuranceTypeId: getOption('insuranceType'),
    underWarranty: car.underWarranty ?? false,
    warrantyExpireMonth: hasWarrantyEnd
      ? toInitialPickerValue({ id: Number(warrantyMonth), name: monthName })
      : undefined,
    // The year is also passed as the option's name, because the option list has no past years.
    warrantyExpireYear: hasWarrantyEnd
      ? toInitialPickerValue({ id: Number(warrantyYear), name: warrantyYear })
      : undefined,
    isComputerChecked: car.isComputerChecked ?? false,
    reports: getReports(car),
    locationId: toInitialPickerValue({ id: car.location?.locationId, name: car.location?.locationName }),
    // If the car lacks one of these contact details, pass undefined. The form then keeps the one from the seller's
    // account.
    name: car.user?.username || undefined,
    contactMobile: toPhoneNumbers(car.contactMobile_1, car.contactMobile_2, car.contactMobile_3),
    contactWhatsapp: toPhoneNumbers(car.contactWhatsapp_1, car.contactWhatsapp_2, car.contactWhatsapp_3),
    contactEmail: car.contactEmail || car.user?.email || undefined,
    images: getAdImages(car),
  };
}

type SentField = FieldName<CarField> | 'priceFrequency' | (typeof MUST_SET_SELLER_FIELD_KEYS)[number];
const SENT_EVEN_IF_EMPTY: readonly SentField[] = [
  ...MUST_SET_BASIC_FIELD_KEYS,
  ...MUST_SET_ADDITIONAL_FIELD_KEYS,
  ...MUST_SET_SELLER_FIELD_KEYS,
];

/**
 * Returns the parameters that tell the server how the lists of an edited car have changed. New reports and pictures
 * aren't among them, because they are uploaded as files.
 */
function toListChangeParams(form: FormModel, car: VehicleDetail) {
  const { carFeatures, reports } = form.state.values;
  const featureChanges = getListChanges({ before: car.featureArray, after: getSelectedOptions(carFeatures) });
  const reportChanges = getListChanges({ before: getReports(car), after: getFiles(reports) });
  return {
    // Ids from the form can be numbers or texts, so all are sent as texts. Removed ids stay as the server wrote them.
    ...toParamUnlessEmpty('addCarFeatures', featureChanges.added.map(String)),
    ...toParamUnlessEmpty('removeCarFeatures', featureChanges.removed),
    ...toParamUnlessEmpty('removeReports', reportChanges.removed),
    ...toRemovedImagesParam(form, car),
  };
}

export const createFormToCarConverter = (context: AdConverterContext, car?: VehicleDetail): FormToAdConverter => ({
  values: car && getCarInitialValues(car),
  toPayload(form) {
    // To delete a phone number, the server needs null. Numbers that are still in the form replace the null below.
    const previousNumbers = MUST_SET_SELLER_FIELD_KEYS.filter((name) => car?.[name]);
    const cleared = Object.fromEntries(previousNumbers.map((name) => [name, null]));
    const payload = omitEmptyValues({ ...cleared, ...toFormPayload(form) }, (name) =>
      SENT_EVEN_IF_EMPTY.some((field) => field === name),
    );
    return {
      ...payload,
      ...createBasePayload(context),
      images: getFormImages(form),
      ...(car && toListChangeParams(form, car)),
    };
  },
  toPreview(form) {
    const { text, selectedName, isTicked, selectedOptions } = createFormReader<CarField>(form);
    const { user } = context;
    return {
      ...createBasePreview(context),
      zelNextCategory: 'vehicles',
      isZelNext: true,
      adId: car?.adId ?? 0,
      title: text('title'),
      customTitle: [selectedName('makeId'), selectedName('modelId'), selectedName('trimId'), selectedName('yearId')]
        .filter(Boolean)
        .join(' '),
      price: text('price'),
      description: text('description'),
      details: getPreviewRows(form),
      featureArray: selectedOptions('carFeatures'),
      location: { locationName: selectedName('locationId') },
      isComputerChecked: isTicked('isComputerChecked'),
      warrantyExpireDate: getWarrantyEndMonth(form.state),
      contactMobile_1: text('contactMobile'),
      contactWhatsapp_1: text('contactWhatsapp'),
      user: { name: user?.name, username: user?.name, mobile: user?.phone, picture: user?.picture },
      images: getPreviewImages(form),
    };
  },
});
